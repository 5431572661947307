using Game.Characters;

namespace Game.Battles.States;

/// Counts how often actions, strategies, filters, conditions, triggers and modifiers had an effect in battles. Whether a modifier changed the result can only
/// be seen by repeating the battle without it.
public sealed class BattleRuleUsageStatistics
{
    public Dictionary<Type, int> Kinds { get; } = [];
    public Dictionary<ModifierType, int> Modifiers { get; } = [];

    /// A type of stat modifier that has no effect in this battle, to find out whether it changes the battle's result.
    public ModifierType? SwitchedOff { get; init; }

    public void Count(params ReadOnlySpan<object?> things)
    {
        foreach (var thing in things) if (thing != null) Kinds[thing.GetType()] = Kinds.GetValueOrDefault(thing.GetType()) + 1;
    }

    public void Count(ModifierType modifier) => Modifiers[modifier] = Modifiers.GetValueOrDefault(modifier) + 1;
}
