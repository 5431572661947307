using Game.Explore.Behaviours;
using Infrastructure.Content;

namespace Game.Explore;

/// The properties that all objects of one kind have on exploration maps, for example all chests.
[Rows("explore/kinds")]
public sealed class ExploreObjectTemplate
{
    /// The name of the object's drawing. Null if nothing is drawn for it, for example because a character stands there.
    public string? Picture { get; init; }

    /// The radius of the area around an object on an exploration map in which it reacts to the player, in tiles.
    public float Reach { get; init; } = .9f;

    /// True if objects of this type block the party's way through a land, until one of the object's behaviours changes that.
    public bool Blocks { get; init; }

    /// What an object on an exploration map does, as chains of behaviours. The first behaviour of a chain waits for an event, such as the player's approach,
    /// and each one decides whether the next one follows.
    public IReadOnlyList<IReadOnlyList<ExploreBehaviour>> Does { get; init; } = [];
}
