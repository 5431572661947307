using Game.Rewards;
using Game.Rewards.Progressive;

namespace Game.Completion;

/// An opened chest with its contents.
public sealed record ResolvedContainerReward(IContainerReward ContainerReward, IReadOnlyList<PlayerReward> Rewards)
{
    public IReadOnlyList<PlayerReward> Rewards { get; } = [.. Rewards];

    /// Groups rewards by the chests they came from. Two identical chests stay separate.
    public static List<ResolvedContainerReward> Group(IEnumerable<ContainerResolvedPlayerReward> rewards) =>
    [
        .. rewards.GroupBy(reward => reward.ContainerReward, ReferenceEqualityComparer.Instance)
            .Select(group => new ResolvedContainerReward(group.First().ContainerDefinition, [.. group])),
    ];
}
