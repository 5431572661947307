/*
 * Removes the statuses of a fixed list from each target, with one roll of the chance per target.
 * Targets are relevant only while they have at least one status of the list. The prediction adds
 * up the power of the listed statuses that the target has and scales the score by the chance.
 */
using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Statuses;
using Infrastructure.Content;
using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Game.Battles.Actions.Statuses;

public sealed class BattleAtomicActionRemoveSpecificStatuses : BattleAtomicActionSimpleActionBase
{
    public required IReadOnlyList<CharacterStatusBaseData> statuses { get; init; }
    [AllowedRange(0, 100)] public int chancePerTarget { get; init; } = 100;
    public bool hideRemovalLabel { get; init; }

    public override float GetActionPower(CharacterData characterData, CharacterAbilityBaseData abilityBaseData) => 0.05f;

    /// <summary>
    /// Only the first status of the list decides the highlight; an empty list counts as not being a
    /// debuff.
    /// </summary>
    protected override BattleTileHighlightType GetHighlightType(CharacterAbilityExecutionDTO dto) =>
        BattleTileHighlightTypeExtensions.ActionHighlight(statuses is [{ EffectType: StatusEffectType.Debuff }, ..]);

    /// <summary>
    /// The target is looked into only after the base check has passed, and one match is enough.
    /// With an empty list no target is relevant.
    /// </summary>
    protected override bool IsTargetRelevant(CharacterAbilityExecutionDTO dto, ICharacter? potentialTarget)
    {
        if (!base.IsTargetRelevant(dto, potentialTarget)) return false;
        for (var i = 0; i < statuses.Count; i++) if (potentialTarget!.ContextData.GetStatusByName(statuses[i].DisplayName) != null) return true;
        return false;
    }

    protected override bool IsTargetStillRelevantAfterHit(CharacterAbilityExecutionDTO dto, ICharacter? potentialTarget)
        => IsTargetRelevant(dto, potentialTarget);

    protected override void PerformActionOnTarget(CharacterAbilityExecutionDTO dto, ICharacter target)
    {
        // One roll decides for the whole list: either the removal is called for all its statuses
        // or for none.
        if (dto.Utils.Random.RandomBool(chancePerTarget)) dto.Utils.AtomicActionUtils.RemoveStatusesFromCharacter(target, statuses, hideRemovalLabel);
    }

    protected override void UpdateSingleTargetPredictionResult(CharacterAbilityExecutionDTO dto,
        ICharacter target, ActionPredictionResultPerTarget targetResult, bool isActionGuaranteed)
    {
        // The factor below is taken from the first status, so an empty list must leave before
        // that.
        if (statuses.Count == 0) return;
        // Of three listed statuses with a power of 0.2, 0.3 and 0.4, a target that has the first
        // two gives 0.5.
        var power = 0f;
        for (var i = 0; i < statuses.Count; i++) if (target.ContextData.GetStatusByName(statuses[i].DisplayName) != null)
            power += statuses[i].StatusPowerCalcValue;
        // The chance scales the score, so 50 halves it. The type of the first status picks the
        // factor for the whole list.
        targetResult.AddScore(dto.Character, AutomationSchemaFactorExtensions.RemoveFactor(statuses[0].EffectType), isActionGuaranteed,
            ActionPredictionScoreConsts.GetStatusScore(target, power) * (chancePerTarget / 100f));
    }
}
