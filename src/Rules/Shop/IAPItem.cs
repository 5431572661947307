using Game.Rewards.Items;

namespace Game.Shop;

/// Base class for items that are only sold by the store.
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
