using Game.Players;
using Game.Rewards;

namespace Game.Shop;

/// Whatever a player can buy anywhere: goods of a shop, offers, packs. PurchaseService sells it.
public abstract class IAPBase
{
    StoreProduct? product;

    /// What the store knows of it, if it is sold there.
    public StoreProduct? Product { get => product; init => product = value; }
    public bool HasProduct => product != null;

    public virtual string DisplayName => Product?.Title ?? "";
    public virtual string BundleId => Product?.BundleId ?? "";

    /// Registries know it by this.
    public virtual string UniqueIdWithFallback => BundleId;
    public virtual string AnalyticsIdWithFallback => BundleId;

    public virtual PurchaseCurrency currency => PurchaseCurrency.Fiat;

    /// In its currency; 0 for what the store or an advertisement pays.
    public virtual int inappCurrencyPrice => 0;
    public virtual string localizedPrice => currency == PurchaseCurrency.Fiat ? Product?.LocalizedPriceString ?? "" : $"{inappCurrencyPrice}";

    /// The item that pays, for ConsumableItem.
    public virtual int ConsumableItemId => 0;

    public virtual decimal USDPriceForAnalytics => 0;
    public virtual bool ShouldExcludeFromShop => false;

    /// What a purchase gives.
    public abstract IReadOnlyList<PlayerReward> Rewards { get; }

    /// What is shown of it: perhaps more, such as all days of a pack.
    public virtual IReadOnlyList<PlayerReward> allRewards => Rewards;
    public virtual IReadOnlyList<PlayerReward> HeroRewards => [.. Rewards.Where(reward => reward.rewardType == RewardType.hero)];

    /// For how many days it brings something, where it doesn't all come at once.
    public virtual string DeliveryText => "";

    /// Whether the stock, the time and the limits allow so many now.
    public virtual bool IsOnSale(int quantity) => true;

    /// It is paid: counts the purchase and reports it. Its rewards are given by whoever sells it.
    public abstract void ActivateIAP(IPlayer localPlayer, int quantity);

    /// For what was on offer before the store had it. What is known stays.
    public bool TryAttachLateProduct(StoreProduct? lateProduct)
    {
        if (HasProduct || lateProduct == null) return false;
        product = lateProduct;
        return true;
    }

    public override string ToString() => DisplayName;
}
