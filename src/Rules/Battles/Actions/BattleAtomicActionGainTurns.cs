/*
 * Lets characters of the acting side act again within the current turn. Target selection asks
 * IsTargetRelevant, the base class then calls PerformActionOnTarget for each living target, and
 * CharacterGainTurn makes the change. The prediction values the extra turn by the target's attack.
 */
using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Actions;

public sealed class BattleAtomicActionGainTurns : BattleAtomicActionSimpleActionBase
{
    /// True if the targets get only an additional action, without movement.
    public bool gainActionOnly { get; init; }

    public override float GetActionPower(CharacterData characterData, CharacterAbilityBaseData abilityBaseData) => 1;

    protected override BattleTileHighlightType GetHighlightType(CharacterAbilityExecutionDTO dto) => BattleTileHighlightType.ActionHighlightPositive;

    protected override bool IsTargetRelevant(CharacterAbilityExecutionDTO dto, ICharacter? potentialTarget)
    {
        // A block on extra turns counts on both sides: neither the target nor the actor may have
        // it. The target must also be enabled and belong to ActingCharacters.
        if (!base.IsTargetRelevant(dto, potentialTarget)
            || potentialTarget is not { ContextData: { IsCharacterDisabled: false, AreExtraTurnsBlocked: false } } target
            || dto.Character.ContextData.AreExtraTurnsBlocked || !dto.Utils.BattleState.ActingCharacters.Contains(target)) return false;

        var state = dto.Utils.BattleState;
        // The actor always passes at this point, and so does a character that is no longer in
        // ActingTeamTurnCharacters. One that is still listed has an action left, so it gains
        // something only if movement is included and its entry in HasMovementPerCharacter is
        // false. A missing entry counts as no gain.
        return target == dto.Character || !state.ActingTeamTurnCharacters.Contains(target)
            || !gainActionOnly && state.HasMovementPerCharacter.TryGetValue(target, out var hasMovement) && !hasMovement;
    }

    protected override bool IsTargetStillRelevantAfterHit(CharacterAbilityExecutionDTO dto, ICharacter? potentialTarget) => false;

    protected override void PerformActionOnTarget(CharacterAbilityExecutionDTO dto, ICharacter target) =>
        dto.Utils.AtomicActionUtils.CharacterGainTurn(dto, dto.Character, target, gainActionOnly, dto.VFXBaseData?.TargetCharacterEffectRef);

    protected override void UpdateSingleTargetPredictionResult(CharacterAbilityExecutionDTO dto,
        ICharacter target, ActionPredictionResultPerTarget targetResult, bool isActionGuaranteed) =>
        targetResult.AddScore(dto.Character, AutomationSchemaFactorType.AddTurn, isActionGuaranteed, target.Attack);
}
