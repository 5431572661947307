using Game.Characters.Definitions;
using Game.Explore.Behaviours;
using Game.Rewards;

namespace Game.Explore;

/// One thing or person of a land.
public sealed class ExploreObjectData
{
    static readonly ExploreObjectTemplate plain = new();

    /// The sign that marks its place on the map.
    public required string At { get; init; }

    public ExploreObjectTemplate Kind { get; init; } = plain;
    public string? Picture { get => field ?? Kind.Picture; init; }

    /// True if the object appears only when another one enables it.
    public bool IsHidden { get; init; }

    /// Who stands there, if it is a person.
    public CharacterBaseData? Character { get; init; }
    public bool shouldLookRight { get; init; } = true;

    /// The battle that is fought there.
    public string? stageId { get; init; }

    public PlayerReward? Reward { get; init; }
    public bool randomizeAmount { get; init; }

    /// The chains that only this object has, in addition to those of its kind.
    public IReadOnlyList<IReadOnlyList<ExploreBehaviour>> Does { get; init; } = [];

    public IEnumerable<IReadOnlyList<ExploreBehaviour>> Chains => Kind.Does.Concat(Does);

    /// True for a gate, a cart or a door through which one comes home.
    public bool LeadsHome => Chains.Any(chain => chain.Any(link => link is ExploreExitBehaviour { shouldOpenCampaign: false }));
}
