namespace Game.Rewards;

/// Compares rewards without their amounts. Rewards that were found in a container, such as a chest, are different from others.
public sealed class TypeEqualityComparer : IEqualityComparer<PlayerReward>
{
    public bool Equals(PlayerReward? x, PlayerReward? y) =>
        ReferenceEquals(x, y) || (x != null && y != null && x.GetType() == y.GetType() && x.IsSimilarReward(y));

    public int GetHashCode(PlayerReward reward) => HashCode.Combine(reward.rewardType, reward.itemId);
}
