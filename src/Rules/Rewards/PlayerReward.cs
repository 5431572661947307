using MemoryPack;

namespace Game.Rewards;

/// Everything that the game gives. What the three numbers mean depends on the type: see RewardViews.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PlayerReward : IEquatable<PlayerReward>
{
    [MemoryPackOrder(0)] public RewardType rewardType;
    [MemoryPackOrder(1)] public int amount;
    [MemoryPackOrder(2)] public int itemId;
    [MemoryPackOrder(3)] public int var1;

    [MemoryPackConstructor]
    public PlayerReward() { }

    public PlayerReward(RewardType rewardType, int amount, int itemId, int var1)
    {
        this.rewardType = rewardType;
        this.amount = amount;
        this.itemId = itemId;
        this.var1 = var1;
    }

    [MemoryPackIgnore] public Guid InstanceId { get; } = Guid.NewGuid();

    /// The highest rank and number of extra attributes of an artifact that isn't drawn yet.
    [MemoryPackIgnore] public int? maxAmount;
    [MemoryPackIgnore] public int? maxVar1;

    [MemoryPackIgnore] public int? sellForGold;
    [MemoryPackIgnore] public bool soldForGoldIsBuyBackEligible;
    [MemoryPackIgnore] public int? coinsEarned;
    [MemoryPackIgnore] public bool shouldSkipEarningCoins;
    [MemoryPackIgnore] public bool DeservesOwnScreen;
    [MemoryPackIgnore] public bool isGuaranteed;
    [MemoryPackIgnore] public IntRange? amountRange;

    /// The same thing, however much of it; artifacts of another rank are other things.
    public bool IsSimilarReward(PlayerReward other) =>
        rewardType == other.rewardType && itemId == other.itemId && var1 == other.var1
        && isGuaranteed == other.isGuaranteed && (rewardType != RewardType.Artifact || amount == other.amount);

    public bool Equals(PlayerReward? other) => other != null && IsSimilarReward(other);
    public override bool Equals(object? other) => Equals(other as PlayerReward);
    public override int GetHashCode() => HashCode.Combine(rewardType, itemId, var1);
}
