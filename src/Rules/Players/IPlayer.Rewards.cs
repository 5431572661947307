using Game.Rewards;

namespace Game.Players;

public partial interface IPlayer
{
    event Action? OnCollectedRewards;

    void CollectReward(PlayerReward reward, GameSource source, bool shouldSave = false, string? sourceDetails = null);
    void CollectRewards(IReadOnlyList<PlayerReward> rewards, GameSource source, string? sourceDetails = null);

    /// Takes back what was given, as far as it is still there.
    void RefundReward(PlayerReward rewardToTake);
    void RefundRewards(IReadOnlyList<PlayerReward> rewardsToTake);

    /// Keeps what a battle gave until the player has taken it.
    void SaveEarnedRewards(IReadOnlyList<PlayerReward> rewards, IReadOnlyList<int> rewardedCharactersSerialIds);
    void ClearEarnedRewards();
    bool HasUncollectedRewards { get; }
}
