using Game.Players;
using Game.Rewards;

namespace Game.Shop;

/// Base class for everything that can be purchased, such as shop items, offers and packs. Sold by PurchaseService.
public abstract class IAPBase
{
    DiamondPricedProduct? product;

    /// The item's entry in the catalogue of products, which determines its price. Null for items that aren't in the catalogue.
    public DiamondPricedProduct? Product { get => product; init => product = value; }
    public bool HasProduct => product != null;

    public virtual string DisplayName => Product?.Title ?? "";
    public virtual string BundleId => Product?.BundleId ?? "";

    /// The id by which purchases of this item are recorded: its own id or, if it has none, that of its store product.
    public virtual string UniqueIdWithFallback => BundleId;
    public virtual string AnalyticsIdWithFallback => BundleId;

    public virtual PurchaseCurrency currency => PurchaseCurrency.Fiat;

    /// The price in the item's currency. 0 if the item is free or sold for a store product or an advertisement.
    public virtual int inappCurrencyPrice => 0;
    public virtual string localizedPrice => currency == PurchaseCurrency.Fiat ? Product?.LocalizedPriceString ?? "" : $"{inappCurrencyPrice}";

    /// The id of the item with which the price is paid. Only used with PurchaseCurrency.ConsumableItem.
    public virtual int ConsumableItemId => 0;

    public virtual decimal USDPriceForAnalytics => 0;
    public virtual bool ShouldExcludeFromShop => false;

    /// The rewards that the purchase gives immediately.
    public abstract IReadOnlyList<PlayerReward> Rewards { get; }

    /// The rewards to show before the purchase. Can contain more than Rewards, such as all days of a pack.
    public virtual IReadOnlyList<PlayerReward> allRewards => Rewards;
    public virtual IReadOnlyList<PlayerReward> HeroRewards => [.. Rewards.Where(reward => reward.rewardType == RewardType.hero)];

    /// Tells for how many days the rewards are given. Empty if everything is given at once.
    public virtual string DeliveryText => "";

    /// True if the item can currently be bought in this quantity, considering stock, time and limits.
    public virtual bool IsOnSale(int quantity) => true;

    /// Called when the item is paid. Counts and reports the purchase. The rewards are given by the caller.
    public abstract void ActivateIAP(IPlayer localPlayer, int quantity);

    /// Sets the product of an offer that was registered before its product was known. False if the offer already has a product.
    public bool TryAttachLateProduct(DiamondPricedProduct? lateProduct)
    {
        if (HasProduct || lateProduct == null) return false;
        product = lateProduct;
        return true;
    }

    public override string ToString() => DisplayName;
}
