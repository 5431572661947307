using Game.Rewards.Items;

namespace Game.Shop;

/// Sold by the store alone.
public abstract class IAPItem : IAPBase, IPurchaseableItem
{
    public int price => 0;
    public string priceString => localizedPrice;
    public string purchaseId => BundleId;
    public string purchaseDisplayName => DisplayName;
    public string purchaseAnalyticsName => DisplayName;
    public int originalValue => itemValue;
    public abstract int itemValue { get; }
    public abstract PurchaseableItemTypes itemType { get; }
}
