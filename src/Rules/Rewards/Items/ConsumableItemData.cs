using Game.Characters;
using Game.Shop;
using Infrastructure.Content;
using Infrastructure.Formatting;

namespace Game.Rewards.Items;

/// The definition of an item. Two definitions are equal if their id, type, value and rarity are.
public sealed record ConsumableItemData : IPurchaseableItem
{
    public int itemID { get; init; }
    public PurchaseableItemTypes type { get; init; }
    public ObjectRarity rarity { get; init; }
    public int value { get; init; }

    /// The internal name, for developers and analytics. Players see the localized text.
    public string itemName { get; init; } = "";
    public string localizationKey { get; init; } = "";

    /// The localization key of the item's name. Only needed if it isn't the item's localization key followed by ".Name".
    public string? nameKey { get; init; }
    public string? descriptionKey { get; init; }

    [FileReference("drawings/icons")] public string iconRef { get; init; } = "";
    public string rewardBackgroundColorKey { get; init; } = "";

    public string purchaseId => $"{itemID}";
    public string purchaseDisplayName => itemName;
    public string purchaseAnalyticsName => itemName;
    public int price => GoldSystem.CostPerItem(this);
    public string priceString => price.ToGameString();
    public PurchaseCurrency currency
        => type is PurchaseableItemTypes.ConvertDiamonds or PurchaseableItemTypes.InstantItem ? PurchaseCurrency.Diamonds : PurchaseCurrency.Gold;
    public int itemValue => value;
    public int originalValue => value;
    public PurchaseableItemTypes itemType => type;

    public bool Equals(ConsumableItemData? other) =>
        other != null && (itemID, type, value, rarity) == (other.itemID, other.type, other.value, other.rarity);

    public override int GetHashCode() => itemID;
}
