/*
 * Holds the price, rewards, limits and locks of a shop item, and is saved inside
 * ShopItemInstanceData. The order numbers identify the members in saved data, so each must stay
 * with its member.
 */
using Game.Ads;
using Game.Rewards;
using MemoryPack;

namespace Game.Shop;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class ShopItemConfig
{
    [MemoryPackOrder(0)] public string? uniqueId;
    [MemoryPackOrder(1)] public string? bundleId;
    [MemoryPackOrder(3)] public List<PlayerReward>? rewards;
    [MemoryPackOrder(4)] public string? analyticsId;
    [MemoryPackOrder(5)] public PurchaseCurrency currency;
    [MemoryPackOrder(6)] public int gameResourceCost;
    [MemoryPackOrder(7)] public ShopItemLimitType limitType;
    [MemoryPackOrder(8)] public int limitCount;
    [MemoryPackOrder(9)] public bool hasInitialLock;
    [MemoryPackOrder(10)] public long initialLockTimeMs;
    [MemoryPackOrder(11)] public ShopItemPushNotificationType pushNotificationType;
    [MemoryPackOrder(12)] public int consumableCurrencyItemId = -1;
    [MemoryPackOrder(13)] public DoubleRewardAdPlacement doubleRewardAdPlacement;
    [MemoryPackOrder(14)] public string? rewardedAdPlacement;

    /// <summary>
    /// Not saved, so it is 0 after loading until GetOrCreateShopItemInstanceData replaces the whole
    /// config with the one from the content.
    /// </summary>
    [MemoryPackIgnore] public int maxBatchPurchaseLimit;
    [MemoryPackIgnore] public DateTime? overrideNextUnlockTime;
}
