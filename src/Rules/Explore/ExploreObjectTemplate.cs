using Game.Explore.Behaviours;
using Infrastructure.Content;

namespace Game.Explore;

/// What many objects have in common: purses, chests, stages.
[Rows("explore/kinds")]
public sealed class ExploreObjectTemplate
{
    /// How it is drawn.
    public string? Picture { get; init; }

    /// How near the player has to come, in tiles, to enter the object's area.
    public float Reach { get; init; } = .9f;

    /// True if it bars the way until something opens it.
    public bool Blocks { get; init; }

    /// Chains of behaviours. The first one of a chain waits for an event, and each one lets the next follow or not.
    public IReadOnlyList<IReadOnlyList<ExploreBehaviour>> Does { get; init; } = [];
}
