using Game.Characters.Definitions;
using Game.Explore.Behaviours;
using Game.Rewards;

namespace Game.Explore;

/// One thing or person of a land.
public sealed class ExploreObjectData
{
    static readonly ExploreObjectKind plain = new();

    /// Its sign on the map.
    public required string At { get; init; }

    public ExploreObjectKind Kind { get; init; } = plain;
    public string? Picture { get => field ?? Kind.Picture; init; }

    /// Isn't there until somebody enables it.
    public bool IsHidden { get; init; }

    /// Who stands there, if it is a person.
    public CharacterBaseData? Character { get; init; }
    public bool shouldLookRight { get; init; } = true;

    /// The battle that is fought there.
    public string? stageId { get; init; }

    public PlayerReward? Reward { get; init; }
    public bool randomizeAmount { get; init; }

    /// Beside what all of its kind do.
    public IReadOnlyList<IReadOnlyList<ExploreBehaviour>> Does { get; init; } = [];

    public IEnumerable<IReadOnlyList<ExploreBehaviour>> Chains => Kind.Does.Concat(Does);
}
