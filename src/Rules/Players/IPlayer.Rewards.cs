using Game.Rewards;

namespace Game.Players;

public partial interface IPlayer
{
    event Action? OnCollectedRewards;
    event Action<string>? onPlayerDailyPackUpdated;
    event Action<string>? OnPlayerDailyPackAdded;

    /// Every reward of the game takes this road.
    void CollectReward(PlayerReward reward, GameSource source, bool shouldSave = false, string? sourceDetails = null);

    /// Saves once, and forgets what a battle had kept for the player.
    void CollectRewards(IReadOnlyList<PlayerReward> rewards, GameSource source, string? sourceDetails = null);

    /// Takes back what was given, as far as it is still there.
    void RefundReward(PlayerReward rewardToTake);

    void AddRewardsPack(PlayerRewardsPackData rewardsPack);

    /// Marks the next day of the pack as claimed and returns it, with its number; giving its rewards is the caller's part.
    (PlayerRewardsTier? tier, int day) CollectRewardPack(PlayerRewardsPackData pack);
}
