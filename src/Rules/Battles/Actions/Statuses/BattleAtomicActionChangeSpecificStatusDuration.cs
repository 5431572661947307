/*
 * Changes the duration of one given status on each target that has it. The base class uses
 * EffectType for the highlight and HasStatusToChange to filter targets.
 */
using Game.Battles.Execution;
using Game.Characters;
using Game.Characters.Statuses;
using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Game.Battles.Actions.Statuses;

public sealed class BattleAtomicActionChangeSpecificStatusDuration : BattleAtomicActionChangeDurationBase
{
    public required CharacterStatusBaseData status { get; init; }

    protected override StatusEffectType EffectType => status.EffectType;

    /// <summary>
    /// Without the status the left side is null, and null &gt;= 1 is false, so such a target is not
    /// relevant.
    /// </summary>
    protected override bool HasStatusToChange(ICharacter target) => target.ContextData.GetStatusByName(status.DisplayName)?.DurationLeft >= 1;

    protected override void PerformActionOnTarget(CharacterAbilityExecutionDTO dto, ICharacter target) =>
        dto.Utils.AtomicActionUtils.ChangeSpecificStatusDuration(target, status, GetChance(dto.Character.Data, dto.AbilityFixedData), turns);
}
