using Game.Characters;

namespace Game.Summons.List;

/// What the panel of one character tells, and what a tap on it does.
public sealed record CharacterPanelData(ICharacter Character, Action Open)
{
    public enum Sign { None, Exclamation, New }

    public Sign Badge { get; init; }

    /// How many there are, and how many he needs to come.
    public bool ShowsShards { get; init; }

    /// None where it stays.
    public Func<long>? SecondsLeft { get; init; }
    public Action? Expired { get; init; }
}
