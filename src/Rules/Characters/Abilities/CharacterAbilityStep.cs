using System.Runtime.CompilerServices;
using Game.Battles.Actions;
using Game.Battles.Conditions;

namespace Game.Characters.Abilities;

public sealed class CharacterAbilityStep
{
    StrongBox<AbilityVfxBaseData?>? look;

    public IReadOnlyList<BattleStepCondition> Conditions { get; init; } = [];
    public IReadOnlyList<BattleAtomicAction> Actions { get; init; } = [];
    public AbilityVfxBaseData? VfxData { get; init; }

    public bool HasConditions => Conditions.Count > 0;
    public bool Strikes => Actions.Any(static action => action is BattleAtomicActionAttack);

    /// The visual effects of the step. If none are defined, DefaultAbilityVfxSelector chooses them. Null if the step has no visible actor, such as the damage
    /// of a poison.
    public AbilityVfxBaseData? GetVfx(CharacterAbilityBase ability) => (look ??= new(DefaultAbilityVfxSelector.Of(this, ability))).Value;
}
