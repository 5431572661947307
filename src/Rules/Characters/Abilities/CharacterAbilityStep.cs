using Game.Battles.Actions;
using Game.Battles.Conditions;

namespace Game.Characters.Abilities;

public sealed class CharacterAbilityStep
{
    public IReadOnlyList<BattleStepCondition> Conditions { get; init; } = [];
    public IReadOnlyList<BattleAtomicAction> Actions { get; init; } = [];
    public AbilityVfxBaseData? VfxData { get; init; }

    public bool HasConditions => Conditions.Count > 0;
}
