/*
 * Manages consumable items and hero shards in the player's saved data. Adding an item goes through
 * GetInventoryReference, which creates missing entries, while subtracting requires an existing
 * one. Listeners are notified after the amounts change, unless the caller asks for silence.
 */
using Game.Rewards;
using Game.Rewards.Items;
using Game.Summons;
using Infrastructure.Logging;

namespace Game.Players;

public partial class Player
{
    /// <summary>
    /// Never returns null: a missing item is added to the save with amount 0. The caller gets the
    /// stored object, so changing its amount changes the inventory.
    /// </summary>
    public PlayerConsumableItem GetInventoryReference(int itemID, PurchaseableItemTypes itemType)
    {
        if (data.consumableItems.FindItem(itemID, itemType) is { } item) return item;
        item = new(itemType, itemID, 0);
        data.consumableItems.Add(item);
        data.consumableItems.Sort((one, other) => one.itemID.CompareTo(other.itemID));
        return item;
    }

    public PlayerConsumableItem AddItemToInventory(PurchaseableItemTypes type, int itemId, int amount, bool isSilent = false)
    {
        var item = GetInventoryReference(itemId, type);
        item.itemAmount += amount;
        // Received summon tokens are also counted for their currency, with no summons added.
        // Subtracting items leaves this counter alone.
        if (SummonCurrencyHelper.ConvertToSummonCurrency(itemId) is { } currency) data.UpdateSummonCounter(currency, amount, 0);
        if (!isSilent) Notify(onPlayerInventoryChanged);
        return item;
    }

    public void SubtractItemFromInventory(PurchaseableItemTypes type, int itemId, int amount, bool isSilent = false)
    {
        if (data.consumableItems.FindItem(itemId, type) is not { } item)
        {
            VududuzLogger.LogError("Could not subrtract item from inventory - player doesn't have this item");
            return;
        }
        if (!item.isEndless) item.itemAmount -= amount;
        // Using 5 of 3 items gives -2, which is reported once per item id and set to 0. The
        // depleted signal below then fires as well.
        if (item.itemAmount < 0)
        {
            VududuzLogger.LogReportedErrorOnce(
                $"Tried to use more items than we have in inventory (itemId: {itemId}) - Setting to zero", $"{nameof(SubtractItemFromInventory)}.{itemId}");
            item.itemAmount = 0;
        }
        if (item.itemAmount == 0) FireSignal(new InventoryItemDepletedSignal(RewardType.item, type, itemId));
        if (!isSilent) Notify(onPlayerInventoryChanged);
    }

    public void AddHeroShards(int characterId, int amount)
    {
        data.ShardsPerCharacterId[characterId] = data.ShardsPerCharacterId.GetValueOrDefault(characterId) + amount;
        Notify(onPlayerInventoryChanged);
    }

    public void ReduceHeroShards(int characterId, int amount)
    {
        // A character without an entry has no shards to lose, so listeners aren't notified.
        // Otherwise the count stops at zero: 10 minus 15 leaves 0.
        if (!data.ShardsPerCharacterId.TryGetValue(characterId, out var count)) return;
        data.ShardsPerCharacterId[characterId] = Math.Max(0, count - amount);
        Notify(onPlayerInventoryChanged);
    }
}
