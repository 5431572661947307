using Game.Rewards.Items;

namespace Game.Players;

public static class InventoryLookup
{
    /// Finds an item by type and id. Null if there is none. Called very often by the UI, so it doesn't allocate.
    public static PlayerConsumableItem? FindItem(this IReadOnlyList<PlayerConsumableItem?> items, int itemId, PurchaseableItemTypes itemType)
    {
        for (var i = 0; i < items.Count; i++)
            if (items[i] is { } item && item.itemID == itemId && item.type == itemType) return item;
        return null;
    }
}
