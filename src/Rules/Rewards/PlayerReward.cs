using Game.Rewards.Items;
using MemoryPack;

namespace Game.Rewards;

/// Everything that the game gives. What the three numbers mean depends on the type: RewardFieldExtensions tells.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PlayerReward : IEquatable<PlayerReward>
{
    [MemoryPackOrder(0)] public RewardType rewardType;
    [MemoryPackOrder(1)] public int amount;
    [MemoryPackOrder(2)] public int itemId;
    [MemoryPackOrder(3)] public int var1;

    /// For whoever groups rewards by what they are, however much of it.
    public static TypeEqualityComparer SimilarityComparerInstance { get; } = new();

    [MemoryPackConstructor]
    public PlayerReward() { }

    public PlayerReward(RewardType rewardType, int amount, int itemId, int var1) =>
        (this.rewardType, this.amount, this.itemId, this.var1) = (rewardType, amount, itemId, var1);

    /// An item tells its kind itself where none is given.
    public PlayerReward(RewardType rewardType, int amount, int itemId = 0, PurchaseableItemTypes? itemType = null, bool deservesOwnScreen = false)
        : this(rewardType, amount, itemId, (int)(itemType ?? 0))
    {
        DeservesOwnScreen = deservesOwnScreen;
        if (itemType == null && this.IsItem && itemId != 0) var1 = (int)this.itemType;
    }

    public PlayerReward(PlayerReward copy) => CopyFrom(copy);

    /// Made when somebody asks: a search looks at thousands of rewards.
    [MemoryPackIgnore] public Guid InstanceId => field == default ? field = Guid.NewGuid() : field;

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

    public PlayerReward GetCopy() => new(this);

    /// The same reward to be given once more: an artifact is made anew, and isn't the one that was given before.
    public PlayerReward CopyWithNewArtifact() => new(this) { persistedArtifact = null };

    public void CopyFrom(PlayerReward copy)
    {
        (rewardType, amount, itemId, var1) = (copy.rewardType, copy.amount, copy.itemId, copy.var1);
        (maxAmount, maxVar1, persistedArtifact) = (copy.maxAmount, copy.maxVar1, copy.persistedArtifact);
        (overrideArtifactRewardMutationData, shouldSkipEarningCoins) = (copy.overrideArtifactRewardMutationData, copy.shouldSkipEarningCoins);
    }

    /// The same thing, however much of it; artifacts of another rank are other things. An item may not have looked up its type yet.
    public bool IsSimilarReward(PlayerReward other) =>
        rewardType == other.rewardType && itemId == other.itemId && (var1 == other.var1 || this.IsItem && (var1 == 0 || other.var1 == 0))
        && isGuaranteed == other.isGuaranteed && (rewardType != RewardType.Artifact || amount == other.amount);

    public bool Equals(PlayerReward? other) => other != null && amount == other.amount && IsSimilarReward(other);
    public override bool Equals(object? other) => Equals(other as PlayerReward);
    public override int GetHashCode() => HashCode.Combine(rewardType, itemId, amount);
    public override string ToString() => $"{rewardType} {itemId} x {amount}";
}
