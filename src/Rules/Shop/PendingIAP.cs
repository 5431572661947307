/*
 * Keeps what is needed to deliver a paid purchase, even in a later session.
 * DiamondPaymentProcessor creates it in the same transaction that takes the diamonds, and
 * IAPCollector gives its rewards and removes it by iapId and bundleId.
 */
using Game.Rewards;
using MemoryPack;

namespace Game.Shop;

/// A purchase that is paid but not delivered yet.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PendingIAP
{
    /// The state of a paid purchase. The values 1 to 3 were used in the past.
    public enum State { Pending = 0, Cancelled = 4 }

    /// <summary>
    /// The order numbers identify the fields in saved data, so existing ones must stay and a new
    /// field needs an unused number.
    /// </summary>
    [MemoryPackOrder(0)] public string? iapId;
    [MemoryPackOrder(1)] public string? bundleId;
    [MemoryPackOrder(2)] public List<PlayerReward>? rewards;
    [MemoryPackOrder(3)] public List<PlayerReward>? heroRewards;
    [MemoryPackOrder(4)] public long creationTimestamp;
    [MemoryPackOrder(5)] public string? analyticsId;
    [MemoryPackOrder(6)] public int saleItemType = -1000;
    [MemoryPackOrder(7)] public string? displayName;
    [MemoryPackOrder(8)] public decimal usdPriceForAnalytics;
    [MemoryPackOrder(9)] public State state;

    [MemoryPackConstructor]
    public PendingIAP() { }

    public PendingIAP(IAPBase item, long now)
    {
        (iapId, bundleId, analyticsId, displayName) = (item.UniqueIdWithFallback, item.BundleId, item.AnalyticsIdWithFallback, item.DisplayName);
        (creationTimestamp, usdPriceForAnalytics) = (now, item.USDPriceForAnalytics);
        // Copies keep the order's rewards separate from the item's own.
        rewards = [.. item.Rewards.Select(reward => reward.GetCopy())];
        heroRewards = [.. item.HeroRewards.Select(reward => reward.GetCopy())];
    }

    public override string ToString() => $"{iapId} ({bundleId})";
}
