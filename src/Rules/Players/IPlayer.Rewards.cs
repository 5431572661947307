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

    /// Marks the pack's next day as collected and returns it with its number. The caller must give its rewards.
    (PlayerRewardsTier? tier, int day) CollectRewardPack(PlayerRewardsPackData pack);
}
