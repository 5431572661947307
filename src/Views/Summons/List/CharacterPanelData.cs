using Game.Characters;

namespace Game.Summons.List;

/// The data of the panel that shows a character in the tavern or the dragons' nest, and the action for a click.
public sealed record CharacterPanelData(ICharacter Character, Action Open)
{
    public enum Sign { None, Exclamation, New }

    public Sign Badge { get; init; }

    /// True to show how many shards of the character the player has and how many he needs.
    public bool ShowsShards { get; init; }

    /// The remaining time in seconds. Null if the offer doesn't end.
    public Func<long>? SecondsLeft { get; init; }
    public Action? Expired { get; init; }
}
