/*
 * Reads and changes the player's currencies. Gold and diamonds are values of the player, while
 * dragon coins, guild coins and similar currencies are inventory items found by type and id. Deck
 * currencies are kept apart from these, per event. Spending goes through TrySpend for all kinds
 * that the Spend methods accept.
 */
using Game.Rewards.Items;
using Game.Shop;
using static Game.Rewards.Items.ConsumableItemSystem;

namespace Game.Players;

public static class PlayerCurrencyExtensions
{
    extension(IPlayer player)
    {
        // Passes on the result of TrySpend, so check it before giving anything in return.
        public bool SpendGold(int goldToSpend, string sink) => player.TrySpend(PurchaseCurrency.Gold, goldToSpend, sink);
        public bool SpendDiamonds(int diamondsToSpend, string sink) => player.TrySpend(PurchaseCurrency.Diamonds, diamondsToSpend, sink);
        public bool SpendCurrency(PurchaseCurrency currency, int toSpend, string sink, int consumableCurrencyId = 0)
            => player.TrySpend(currency, toSpend, sink, consumableCurrencyId);

        /// The player's amount of a currency. -1 for items that aren't a currency.
        public long GetBalance(PurchaseCurrency currency, int consumableCurrencyId = 0) => currency switch
        {
            PurchaseCurrency.Gold => player.gold,
            PurchaseCurrency.Diamonds => player.diamonds,
            PurchaseCurrency.ConsumableItem when ConsumableCurrencyIdToPurchasableItemType(consumableCurrencyId) is { } type =>
                player.itemAmount(type, consumableCurrencyId),
            _ => -1,
        };

        public int DragonCoins => player.itemAmount(PurchaseableItemTypes.DragonShopCurrency, ITEM_ID_DRAGON_SHOP_CURRENCY);
        public int GuildCoins => player.itemAmount(PurchaseableItemTypes.GuildShopCurrency, ITEM_ID_GUILD_SHOP_CURRENCY);

        // No copy is made here, so don't walk this list while adding or removing items.
        public IReadOnlyList<PlayerConsumableItem> consumableItems => player.data.consumableItems;
        // An item that isn't in the inventory counts as 0. FindItem takes the id first, in the
        // reverse order of this method.
        public int itemAmount(PurchaseableItemTypes type, int id) => player.data.consumableItems.FindItem(id, type)?.itemAmount ?? 0;

        public void AddToConsumableCurrency(IConsumableCurrency currency, int amount)
            => player.AddItemToInventory(currency.PurchasableType, currency.ConsumableItemId, amount);

        // An event without saved data gives 0.
        public int GetDeckCurrency(string eventId) => player.data.DeckSaveDataPerEventId.GetValueOrDefault(eventId)?.currencyOwned ?? 0;
        // Sets the new total: with 30 owned, adding 20 stores 50.
        public void AddDeckCurrency(string eventId, int amount) => player.SetDeckCurrency(eventId, player.GetDeckCurrency(eventId) + amount);

        // Raises only the total that HasPurchasedAnythingBefore reads. The diamonds to spend
        // aren't changed here.
        public void PurchasedDiamonds(int diamondsToAdd) => player.data.diamondsPurchased += diamondsToAdd;
        // One of the three records is enough, since a purchase without diamonds shows only in the
        // flags.
        public bool HasPurchasedAnythingBefore() => player.data.diamondsPurchased > 0 || player.data.didPurchaseSummonTokens || player.data.didUseFiat;

        /// Gives the resources that the kingdom has produced, without a reward screen.
        public void AwardProducingResourceSilently(int woodAmount, int oreAmount, int goldAmount)
        {
            // Each amount is checked separately, so zero or less skips just that resource. Ore and
            // wood share an item type and differ by id, with ore stored as iron.
            if (goldAmount > 0) player.AddGold(goldAmount);
            if (oreAmount > 0) player.AddItemToInventory(PurchaseableItemTypes.ConstructionMaterial, IRON_ITEM_ID, oreAmount);
            if (woodAmount > 0) player.AddItemToInventory(PurchaseableItemTypes.ConstructionMaterial, WOOD_ITEM_ID, woodAmount);
        }
    }
}
