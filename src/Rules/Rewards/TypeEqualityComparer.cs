namespace Game.Rewards;

/// Similar, and of the same class: what came out of a container stays apart.
public sealed class TypeEqualityComparer : IEqualityComparer<PlayerReward>
{
    public bool Equals(PlayerReward? x, PlayerReward? y) =>
        ReferenceEquals(x, y) || (x != null && y != null && x.GetType() == y.GetType() && x.IsSimilarReward(y));

    public int GetHashCode(PlayerReward reward) => HashCode.Combine(reward.rewardType, reward.itemId);
}
