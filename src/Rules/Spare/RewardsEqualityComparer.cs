using Game.Rewards;

namespace Game.Spare;

/// Rewards are equal if they have the same class, type, amount, itemId and var1. The meaning of var1 depends on the type of reward.
public sealed class RewardsEqualityComparer : IEqualityComparer<PlayerReward>
{
    public bool Equals(PlayerReward? x, PlayerReward? y) =>
        ReferenceEquals(x, y) || (x != null && y != null && x.GetType() == y.GetType() && KeyOf(x) == KeyOf(y));

    public int GetHashCode(PlayerReward reward) => KeyOf(reward).GetHashCode();

    static (RewardType, int, int, int) KeyOf(PlayerReward reward) => (reward.rewardType, reward.amount, reward.itemId, reward.var1);
}
