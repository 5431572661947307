/*
 * Joins a shop item's config and its saved purchase data into the IAPBase that PurchaseService
 * sells. Names, prices and rewards are read from the config at each access, so a replaced config
 * takes effect at once. Limits and locks are calculated by ShopItemInstanceData from the clock. A
 * sale asks IsOnSale first and calls ActivateIAP once the price is taken.
 */
using Game.Ads;
using Game.Analytics;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Items;
using Infrastructure.Clocks;
using Infrastructure.Formatting;

namespace Game.Shop;

/// An item of a shop, with the player's purchases of it.
public sealed class ShopItemInstance(ShopItemInstanceData instanceData, ITimeProvider clock, IAnalyticsManager analytics)
    : IAPBase, IPurchaseable, IConsumableCurrency
{
    public enum ShopTypes { Shop, DragonsShop }

    public ShopItemInstanceData instanceData { get; } = instanceData;
    public ShopItemConfig Config => instanceData.Config;

    public override string DisplayName => instanceData.DisplayName;
    public override string BundleId => Product?.BundleId ?? Config.bundleId ?? "";
    public override string UniqueIdWithFallback => UniqueId;
    public override string AnalyticsIdWithFallback => UniqueId;
    public override PurchaseCurrency currency => Config.currency;
    /// <summary>
    /// Fiat and RewardedAd items give 0 whatever their config says, so PurchaseService spends no
    /// in-game currency for them. A negative cost also becomes 0.
    /// </summary>
    public override int inappCurrencyPrice => currency is PurchaseCurrency.Fiat or PurchaseCurrency.RewardedAd ? 0 : Math.Max(0, Config.gameResourceCost);
    public override int ConsumableItemId => Config.consumableCurrencyItemId;
    public override IReadOnlyList<PlayerReward> Rewards => Config.rewards ?? [];

    public string UniqueId => Config.uniqueId ?? "";
    public string purchaseId => Config.bundleId ?? "";
    public string purchaseDisplayName => DisplayName;
    public string purchaseAnalyticsName => UniqueId;
    public int price => inappCurrencyPrice;
    public string priceString => currency == PurchaseCurrency.Fiat ? localizedPrice : price.ToGameString();
    /// <summary>
    /// An item that isn't paid with a consumable, or whose id has no matching type, gives
    /// InvalidItem instead of null.
    /// </summary>
    public PurchaseableItemTypes PurchasableType => currency == PurchaseCurrency.ConsumableItem
        ? ConsumableItemSystem.ConsumableCurrencyIdToPurchasableItemType(ConsumableItemId) ?? PurchaseableItemTypes.InvalidItem
        : PurchaseableItemTypes.InvalidItem;

    public ShopTypes ShopType => ConsumableItemSystem.IsDragonCoinsCurrency(ConsumableItemId) ? ShopTypes.DragonsShop : ShopTypes.Shop;
    /// <summary>
    /// The currency must be checked too, because price is also 0 for Fiat and RewardedAd items.
    /// </summary>
    public bool IsFree => currency is not (PurchaseCurrency.Fiat or PurchaseCurrency.RewardedAd) && price < 1;

    public ShopItemLimitType PurchaseLimitType => Config.limitType;
    public int PurchaseLimit => Config.limitCount;
    public int MaxBatchPurchaseLimit => Config.maxBatchPurchaseLimit;
    public int CurrentPurchaseCount => instanceData.limitPurchaseCount;
    /// <summary>
    /// Reading this can change the saved data: if the limit's period is over, the count is reset
    /// first.
    /// </summary>
    public bool HasReachedPurchaseLimit => instanceData.WasLimitReached(clock);
    /// <summary>
    /// Whole seconds, rounded towards zero: 1999 ms give 1, and 999 ms give 0 although the period
    /// still runs.
    /// </summary>
    public long LimitTimeRemainingSeconds => instanceData.GetLimitTimeRemainingMS(clock) / 1000;
    public bool IsLocked => instanceData.IsLocked(clock);
    public long LockTimeRemainingSeconds => instanceData.GetLockTimeRemainingMS(clock) / 1000;
    public DateTime? OverrideNextUnlockTime => Config.overrideNextUnlockTime;
    public ShopItemPushNotificationType PushNotificationType => Config.pushNotificationType;
    public DoubleRewardAdPlacement DoubleRewardAdPlacement => Config.doubleRewardAdPlacement;
    public string RewardedAdPlacement => Config.rewardedAdPlacement ?? "";

    /// <summary>
    /// With a limit of 5 and 3 purchases, a quantity of 2 passes and 3 fails.
    /// </summary>
    public override bool IsOnSale(int quantity) => !IsLocked && quantity <= instanceData.GetPurchasesLeft(clock);

    public override void ActivateIAP(IPlayer localPlayer, int quantity)
    {
        // Counts before it raises Purchased, so if a listener throws, the purchase is still
        // counted but the report below is skipped.
        instanceData.IncreasePurchaseCount(clock, quantity);
        if (currency == PurchaseCurrency.Fiat || inappCurrencyPrice > 0) analytics.ReportShopItemPurchased(this, quantity);
    }
}
