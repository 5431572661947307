/*
 * Takes a single status of the configured type from a target. The base class rolls the chance and
 * then calls Remove, and it turns the value from GetPowerOfRemoved into the prediction score.
 */
using Game.Battles.Execution;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Actions.Statuses;

/// Removes one random status from each target: a buff or a debuff, depending on statusEffectType.
public sealed class BattleAtomicActionRemoveRandomStatus : BattleAtomicActionRemoveStatusesBase
{
    public override float GetActionPower(CharacterData characterData, CharacterAbilityBaseData abilityBaseData) => 0.2f;

    /// <summary>
    /// Checks the target afresh, since one hit takes only one status and others of the type may
    /// remain.
    /// </summary>
    protected override bool IsTargetStillRelevantAfterHit(CharacterAbilityExecutionDTO dto, ICharacter? potentialTarget)
        => IsTargetRelevant(dto, potentialTarget);

    protected override void Remove(CharacterAbilityExecutionDTO dto, ICharacter target) =>
        dto.Utils.AtomicActionUtils.RemoveRandomStatusByTypeFromCharacter(target, statusEffectType);

    /// <summary>
    /// Which status goes is random, so the prediction counts on the one with the lowest value, or 0
    /// if there is none.
    /// </summary>
    protected override float GetPowerOfRemoved(ICharacter target)
        => target.ContextData.GetCharacterMinimumValuedStatusByType(statusEffectType)?.BaseData.StatusPowerCalcValue ?? 0;
}
