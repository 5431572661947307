/*
 * Adds shields to living characters on the target tiles and scores that gain for the automation.
 * GetShieldsAdded is the single source of the amount: the relevance filter, the animation check,
 * execution and prediction each ask it anew, so they follow the same rule. Nothing is kept between
 * these calls.
 */
using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;
using Infrastructure.Content;

namespace Game.Battles.Actions.Shields;

/// Gives shields, which absorb a part of the damage of an attack, to the targets, up to their limit.
public sealed class BattleAtomicActionAddShields : BattleAtomicActionTargeted
{
    [AllowedRange(0, 99)] public int shieldsToAdd { get; init; } = 1;

    /// The most shields that a target can have. 0 for the default limit.
    [AllowedRange(0, 99)] public int maxShields { get; init; }

    public override float GetActionPower(CharacterData characterData, CharacterAbilityBaseData abilityBaseData) => shieldsToAdd;

    protected override BattleTileHighlightType GetHighlightType(CharacterAbilityExecutionDTO dto) => BattleTileHighlightType.ActionHighlightPositive;
    protected override bool IsTargetRelevant(CharacterAbilityExecutionDTO dto, ICharacter? potentialTarget) =>
        base.IsTargetRelevant(dto, potentialTarget) && GetShieldsAdded(dto, potentialTarget) > 0;
    /// <summary>
    /// One tile whose character would gain shields is enough. A tile without a character gives
    /// null, which GetShieldsAdded turns into 0.
    /// </summary>
    protected override bool ShouldAnimateOnce(CharacterAbilityExecutionDTO dto) =>
        dto.Targets.Exists(tile => GetShieldsAdded(dto, dto.Utils.BattleMapManager.GetCharacterOnTile(tile.Position)) > 0);
    protected override ValueTask AnimateSingleTargetReaction(CharacterAbilityExecutionDTO dto, ICharacter target, CancellationToken cancellationToken)
        => default;

    protected override ValueTask ExecuteSingleTarget(CharacterAbilityExecutionDTO dto, BattleMapTileData targetTileData, CancellationToken cancellationToken)
    {
        var target = dto.Utils.BattleMapManager.GetCharacterOnTile(targetTileData.Position);
        // A count above 0 proves that target is not null, since null yields 0; target! rests on
        // this.
        if (GetShieldsAdded(dto, target) is > 0 and var shields) dto.Utils.AtomicActionUtils.ChangeCharacterShields(dto, dto.Character, target!, shields);
        return default;
    }

    protected override void PredictSingleTargetResult(CharacterAbilityExecutionDTO dto,
        BattleMapTileData targetTileData, ActionPredictionResult result, bool isActionGuaranteed)
    {
        var target = dto.Utils.BattleMapManager.GetCharacterOnTile(targetTileData.Position);
        // Leaving before GetOrCreateTargetResult means that no entry is made here for a target
        // that gains nothing.
        if (GetShieldsAdded(dto, target) is not (> 0 and var shields)) return;
        var targetResult = result.GetOrCreateTargetResult(target!);
        // The predicted shield count moves only if the action is certain, while the score below is
        // added in both cases.
        if (isActionGuaranteed) targetResult.shieldDelta += shields;
        // Scales with the target's health: 2 shields on a character with 100 MaxHealth score 200
        // times the multiplier.
        targetResult.AddScore(dto.Character, AutomationSchemaFactorType.AddShield, isActionGuaranteed,
            shields * target!.MaxHealth * ActionPredictionScoreConsts.AddShieldMultiplier);
    }

    int GetShieldsAdded(CharacterAbilityExecutionDTO dto, ICharacter? target) =>
        target is { IsAlive: true, CanGainShields: true } ? dto.Utils.AtomicActionUtils.CalculateShieldsToAdd(target, shieldsToAdd, maxShields) : 0;
}
