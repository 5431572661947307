using Game.Explore.Behaviours;
using Infrastructure.Content;

namespace Game.Explore;

/// A template for objects with common properties, such as chests or stages.
[Rows("explore/kinds")]
public sealed class ExploreObjectTemplate
{
    /// The name of the object's drawing.
    public string? Picture { get; init; }

    /// The radius of the object's area, in tiles.
    public float Reach { get; init; } = .9f;

    /// True if the object blocks the way until a behaviour changes that.
    public bool Blocks { get; init; }

    /// Chains of behaviours. The first behaviour of a chain waits for an event, and each one decides whether the next one follows.
    public IReadOnlyList<IReadOnlyList<ExploreBehaviour>> Does { get; init; } = [];
}
