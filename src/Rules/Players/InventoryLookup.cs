using Game.Rewards.Items;

namespace Game.Players;

public static class InventoryLookup
{
    public static PlayerConsumableItem? FindItem(this IEnumerable<PlayerConsumableItem?> items, int itemId, PurchaseableItemTypes itemType) =>
        items.FirstOrDefault(item => item != null && item.itemID == itemId && item.type == itemType);
}
