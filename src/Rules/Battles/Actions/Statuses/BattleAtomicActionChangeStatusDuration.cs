using Game.Battles.Execution;
using Game.Characters;
using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Game.Battles.Actions.Statuses;

/// Changes the duration of either the buffs or the debuffs that the targets have: of all of them, or of a random one.
public sealed class BattleAtomicActionChangeStatusDuration : BattleAtomicActionChangeDurationBase
{
    public StatusEffectType statusEffectType { get; init; }
    public AtomicActionParamsAbilitySelection abilitySelection { get; init; }

    protected override StatusEffectType EffectType => statusEffectType;

    protected override bool HasStatusToChange(ICharacter target) => target.ContextData.HasStatusWithDuration(statusEffectType);

    protected override void PerformActionOnTarget(CharacterAbilityExecutionDTO dto, ICharacter target)
    {
        var chance = GetChance(dto.Character.Data, dto.AbilityFixedData);
        if (abilitySelection == AtomicActionParamsAbilitySelection.All)
            dto.Utils.AtomicActionUtils.ChangeAllStatusDurations(target, statusEffectType, chance, turns);
        else dto.Utils.AtomicActionUtils.ChangeRandomStatusDuration(target, statusEffectType, chance, turns);
    }
}
