/*
 * Clears a whole status type from a target in one call. The base class checks the target, rolls
 * the chance and builds the score; this class supplies the removal itself and the summed power of
 * what the target would lose.
 */
using Game.Battles.Execution;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Actions.Statuses;

/// Removes either all buffs or all debuffs from the targets, except for those that can't be removed.
public sealed class BattleAtomicActionRemoveAllStatuses : BattleAtomicActionRemoveStatusesBase
{
    public override float GetActionPower(CharacterData characterData, CharacterAbilityBaseData abilityBaseData) => 0.35f;

    protected override bool IsTargetStillRelevantAfterHit(CharacterAbilityExecutionDTO dto, ICharacter? potentialTarget) => false;

    protected override void Remove(CharacterAbilityExecutionDTO dto, ICharacter target) =>
        dto.Utils.AtomicActionUtils.RemoveRemovableStatusesByTypeFromCharacter(target, statusEffectType);

    protected override float GetPowerOfRemoved(ICharacter target)
    {
        var power = 0f;
        // Statuses with a power of 0.5 and 0.25 give 0.75; a target without a status shown as this
        // type gives 0.
        foreach (var status in target.ContextData.CharacterStatuses) if (status.IsShownAs(statusEffectType)) power += status.BaseData.StatusPowerCalcValue;
        return power;
    }
}
