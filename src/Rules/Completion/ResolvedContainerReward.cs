using Game.Rewards;
using Game.Rewards.Progressive;

namespace Game.Completion;

/// A chest, and what has come out of it.
public sealed record ResolvedContainerReward(IContainerReward ContainerReward, IReadOnlyList<PlayerReward> Rewards)
{
    public IReadOnlyList<PlayerReward> Rewards { get; } = [.. Rewards];

    /// Puts rewards back into the containers they came from. Two containers that look alike stay two.
    public static List<ResolvedContainerReward> Group(IEnumerable<ContainerResolvedPlayerReward> rewards) =>
    [
        .. rewards.GroupBy(reward => reward.ContainerReward, ReferenceEqualityComparer.Instance)
            .Select(group => new ResolvedContainerReward(group.First().ContainerDefinition, [.. group])),
    ];
}
