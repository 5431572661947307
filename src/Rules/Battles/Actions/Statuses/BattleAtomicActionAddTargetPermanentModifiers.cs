using Game.Battles.Execution;
using Game.Characters;
using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Game.Battles.Actions.Statuses;

/// Changes the targets' stats until the end of the battle, without a visible status.
public sealed class BattleAtomicActionAddTargetPermanentModifiers : BattleAtomicActionAddSelfPermanentModifiers
{
    public StatusEffectType effectType { get; init; }

    protected override string StatusName => "AddTargetPermanentModifiers";
    protected override StatusEffectType EffectType => effectType;
    protected override ICharacter? GetTarget(CharacterAbilityExecutionDTO dto) => dto.BattleActionOption.target;
}
