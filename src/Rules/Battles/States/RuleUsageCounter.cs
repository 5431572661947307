using Game.Characters;

namespace Game.Battles.States;

/// How often each kind of thing took part in battles: actions that found somebody to act on, strategies and filters that let
/// somebody through, conditions that held, triggers that fired, and modifiers that the rules asked for and found. Whether such a
/// modifier changed anything shows only when the same battle is fought without it.
public sealed class RuleUsageCounter
{
    public Dictionary<Type, int> Kinds { get; } = [];
    public Dictionary<ModifierType, int> Modifiers { get; } = [];

    /// A modifier that is switched off for this battle, to see what it changes.
    public ModifierType? SwitchedOff { get; init; }

    public void Count(params ReadOnlySpan<object?> things)
    {
        foreach (var thing in things) if (thing != null) Kinds[thing.GetType()] = Kinds.GetValueOrDefault(thing.GetType()) + 1;
    }

    public void Count(ModifierType modifier) => Modifiers[modifier] = Modifiers.GetValueOrDefault(modifier) + 1;
}
