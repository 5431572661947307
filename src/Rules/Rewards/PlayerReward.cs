using Game.Rewards.Items;
using MemoryPack;

namespace Game.Rewards;

/// Any reward of the game. The meaning of amount, itemId and var1 depends on the type: see RewardPropertyExtensions.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PlayerReward : IEquatable<PlayerReward>
{
    [MemoryPackOrder(0)] public RewardType rewardType;
    [MemoryPackOrder(1)] public int amount;
    [MemoryPackOrder(2)] public int itemId;
    [MemoryPackOrder(3)] public int var1;

    /// Compares rewards without their amounts, to group them.
    public static TypeEqualityComparer SimilarityComparerInstance { get; } = new();

    [MemoryPackConstructor]
    public PlayerReward() { }

    public PlayerReward(RewardType rewardType, int amount, int itemId, int var1) =>
        (this.rewardType, this.amount, this.itemId, this.var1) = (rewardType, amount, itemId, var1);

    /// Creates a reward. If the type of an item isn't given, it is looked up by its id.
    public PlayerReward(RewardType rewardType, int amount, int itemId = 0, PurchaseableItemTypes? itemType = null, bool deservesOwnScreen = false)
        : this(rewardType, amount, itemId, (int)(itemType ?? 0))
    {
        DeservesOwnScreen = deservesOwnScreen;
        if (itemType == null && this.IsItem && itemId != 0) var1 = (int)this.itemType;
    }

    public PlayerReward(PlayerReward copy) => CopyFrom(copy);

    /// Distinguishes this reward from equal ones. Only created when needed, since some calculations create thousands of rewards.
    [MemoryPackIgnore] public Guid InstanceId => field == default ? field = Guid.NewGuid() : field;

    /// For a reward of a random artifact, the highest rank that it can have.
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

    /// Copies the reward so that it can be given again: a new artifact will be created for it.
    public PlayerReward CopyWithNewArtifact() => new(this) { persistedArtifact = null };

    public void CopyFrom(PlayerReward copy)
    {
        (rewardType, amount, itemId, var1) = (copy.rewardType, copy.amount, copy.itemId, copy.var1);
        (maxAmount, maxVar1, persistedArtifact) = (copy.maxAmount, copy.maxVar1, copy.persistedArtifact);
        (overrideArtifactRewardMutationData, shouldSkipEarningCoins) = (copy.overrideArtifactRewardMutationData, copy.shouldSkipEarningCoins);
    }

    /// True if both rewards are the same except for the amount. For artifacts, the amount is their rank, so it must be equal. Also handles items whose type
    /// wasn't looked up yet.
    public bool IsSimilarReward(PlayerReward other) =>
        rewardType == other.rewardType && itemId == other.itemId && (var1 == other.var1 || this.IsItem && (var1 == 0 || other.var1 == 0))
        && isGuaranteed == other.isGuaranteed && (rewardType != RewardType.Artifact || amount == other.amount);

    public bool Equals(PlayerReward? other) => other != null && amount == other.amount && IsSimilarReward(other);
    public override bool Equals(object? other) => Equals(other as PlayerReward);
    public override int GetHashCode() => HashCode.Combine(rewardType, itemId, amount);
    public override string ToString() => $"{rewardType} {itemId} x {amount}";
}
