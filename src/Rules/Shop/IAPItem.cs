using Game.Rewards.Items;

namespace Game.Shop;

/// Base class for items without a price of their own. They cost the diamonds that their product in the shop's catalogue defines.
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
