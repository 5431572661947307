using Game.Rewards;
using Game.Rewards.Chances;

namespace Game.Completion;

/// The way of a gift: resolved, given and saved at once, chests opened on the way; only then shown.
public interface ISimpleRewardsHandler
{
    /// Returns what the player has really got. What came out of a chest remembers it.
    IReadOnlyList<PlayerReward> HandleRewards(
        IEnumerable<PlayerReward> rewards, string source, TabBarBehavior tabBarBehavior = TabBarBehavior.ViewStateDependent, bool shouldShowCompletionScreen = true,
        string? sourceDetails = null);

    /// Returns the chests with what they held. Gear for which the bag has no room is sold, unless it may exceed the limit.
    IReadOnlyList<ResolvedContainerReward> HandleChanceRewards(
        IEnumerable<ChanceReward> chanceRewards, string source, bool shouldShowCompletionScreen = true, string? sourceDetailsPrefix = null, bool allowArtifactsToExceedLimit = false);

    /// These two only show, and only if there is anything.
    void ShowRewardsCompletionScreen(IReadOnlyList<PlayerReward>? rewards, TabBarBehavior tabBarBehavior = TabBarBehavior.ViewStateDependent);
    void ShowContainerRewardsCompletionScreen(IReadOnlyList<ResolvedContainerReward>? resolvedContainerRewards);
}
