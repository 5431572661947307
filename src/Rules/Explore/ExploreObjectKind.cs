using Game.Explore.Behaviours;
using Infrastructure.Content;

namespace Game.Explore;

/// What many objects have in common: purses, chests, stages.
[Rows("explore/kinds")]
public sealed class ExploreObjectKind
{
    /// How it is drawn.
    public string? Picture { get; init; }

    /// Whoever comes so near enters its area, in tiles.
    public float Reach { get; init; } = .9f;

    /// Nobody gets past it, unless somebody opens it.
    public bool Blocks { get; init; }

    /// Chains of behaviours. The first of each waits for something to happen; each next one follows if the one before lets it.
    public IReadOnlyList<IReadOnlyList<ExploreBehaviour>> Does { get; init; } = [];
}
