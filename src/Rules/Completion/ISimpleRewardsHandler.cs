using Game.Rewards;
using Game.Rewards.Chances;

namespace Game.Completion;

/// Resolves rewards, opens chests, gives everything and saves it at once. Only then are they shown.
public interface ISimpleRewardsHandler
{
    /// Returns what the player has really got. Rewards from a chest remember it.
    IReadOnlyList<PlayerReward> HandleRewards(
        IEnumerable<PlayerReward> rewards, string source, TabBarBehavior tabBarBehavior = TabBarBehavior.ViewStateDependent, bool shouldShowCompletionScreen = true,
        string? sourceDetails = null);

    /// Returns the chests with their contents. Artifacts for which the bag has no room are sold, unless they may exceed its limit.
    IReadOnlyList<ResolvedContainerReward> HandleChanceRewards(
        IEnumerable<ChanceReward> chanceRewards, string source, bool shouldShowCompletionScreen = true, string? sourceDetailsPrefix = null, bool allowArtifactsToExceedLimit = false);

    /// These two only show rewards that have already been given. With an empty list they do nothing.
    void ShowRewardsCompletionScreen(IReadOnlyList<PlayerReward>? rewards, TabBarBehavior tabBarBehavior = TabBarBehavior.ViewStateDependent);
    void ShowContainerRewardsCompletionScreen(IReadOnlyList<ResolvedContainerReward>? resolvedContainerRewards);
}
