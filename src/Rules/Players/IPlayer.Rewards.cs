using Game.Rewards;

namespace Game.Players;

public partial interface IPlayer
{
    event Action? OnCollectedRewards;
    event Action<string>? onPlayerDailyPackUpdated;
    event Action<string>? OnPlayerDailyPackAdded;

    /// Gives a reward to the player. All rewards are given through this method, which reports them and refuses amounts above the allowed limit.
    void CollectReward(PlayerReward reward, GameSource source, bool shouldSave = false, string? sourceDetails = null);

    /// Gives several rewards with a single save, and deletes the saved rewards of the last battle.
    void CollectRewards(IReadOnlyList<PlayerReward> rewards, GameSource source, string? sourceDetails = null);

    /// Takes a reward back after a refund, as far as the player still has it.
    void RefundReward(PlayerReward rewardToTake);

    void AddRewardsPack(PlayerRewardsPackData rewardsPack);

    /// Marks the next day of a pack with daily rewards as collected, and returns that day's rewards and number. The caller must give the rewards. The tier is
    /// null if all days were already collected.
    (PlayerRewardsTier? tier, int day) CollectRewardPack(PlayerRewardsPackData pack);
}
