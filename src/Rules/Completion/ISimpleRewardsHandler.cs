using Game.Rewards;
using Game.Rewards.Chances;

namespace Game.Completion;

/// Gives rewards: opens chests, adds everything to the player's data, saves, and then shows the rewards.
public interface ISimpleRewardsHandler
{
    /// Gives the rewards to the player and opens the chests among them. Returns everything that he has received; contents of chests refer to their chest.
    /// `source` tells analytics where the rewards come from.
    IReadOnlyList<PlayerReward> HandleRewards(
        IEnumerable<PlayerReward> rewards, string source,
        TabBarBehavior tabBarBehavior = TabBarBehavior.ViewStateDependent, bool shouldShowCompletionScreen = true,
        string? sourceDetails = null);

    /// Opens the chests, gives their contents to the player and returns them. Artifacts that exceed the inventory's limit are sold, unless
    /// allowArtifactsToExceedLimit is set.
    IReadOnlyList<ResolvedContainerReward> HandleChanceRewards(
        IEnumerable<ChanceReward> chanceRewards, string source, bool shouldShowCompletionScreen = true,
        string? sourceDetailsPrefix = null, bool allowArtifactsToExceedLimit = false);

    /// Shows rewards that have already been given. Does nothing if the list is empty.
    void ShowRewardsCompletionScreen(IReadOnlyList<PlayerReward>? rewards, TabBarBehavior tabBarBehavior = TabBarBehavior.ViewStateDependent);
    void ShowContainerRewardsCompletionScreen(IReadOnlyList<ResolvedContainerReward>? resolvedContainerRewards);
}
