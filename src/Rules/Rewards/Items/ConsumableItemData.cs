using Game.Characters;
using Game.Shop;
using Infrastructure.Content;
using Infrastructure.Formatting;

namespace Game.Rewards.Items;

/// An item before anybody owns it. The same number, kind, worth and rarity make it the same item.
public sealed record ConsumableItemData : IPurchaseableItem
{
    public int itemID { get; init; }
    public PurchaseableItemTypes type { get; init; }
    public ObjectRarity rarity { get; init; }
    public int value { get; init; }

    /// For those who build the game. Players read the text under the key.
    public string itemName { get; init; } = "";
    public string localizationKey { get; init; } = "";

    /// Where name or description don't stand under the key with ".Name" and ".Desc".
    public string? nameKey { get; init; }
    public string? descriptionKey { get; init; }

    /// The icon that shows it.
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
