using Game.Rewards.Items;

namespace Game.Shop;

/// A product of the shop, with its price and the currency in which the player pays it.
public interface IPurchaseable
{
    string purchaseId { get; }
    string purchaseDisplayName { get; }
    PurchaseCurrency currency { get; }
    int price { get; }
    string priceString { get; }
    string purchaseAnalyticsName { get; }
}

public interface IPurchaseableItem : IPurchaseable
{
    int originalValue { get; }
    int itemValue { get; }
    PurchaseableItemTypes itemType { get; }
}

/// Something that is paid with an item from the player's inventory, if ConsumableItemId is set.
public interface IConsumableCurrency
{
    PurchaseableItemTypes PurchasableType { get; }
    int ConsumableItemId { get; }
}
