using Game.Players.Energy;
using Game.Rewards.Items;
using Game.Shop;

namespace Game.Players;

public partial interface IPlayer
{
    event Action? onPlayerGoldChanged;
    event Action? onPlayerDiamondsChanged;
    event Action? onPlayerInventoryChanged;
    event Action<string>? onDeckCurrencyChanged;

    long gold { get; }
    long diamonds { get; }

    /// Subtracts the price. False if the player has too little, unless he may go into debt. `sink` names the purpose for analytics. If the price is paid with
    /// items, consumableCurrencyId is their id.
    bool TrySpend(PurchaseCurrency currency, int amount, string sink, int consumableCurrencyId = 0, bool allowDebt = false);

    void AddGold(int goldToAdd);
    void AddDiamonds(int diamondsToAdd);

    /// The player's stock of an item. Added with an amount of 0 if it is missing. The instance stays the same as long as the player exists.
    PlayerConsumableItem GetInventoryReference(int itemID, PurchaseableItemTypes itemType);

    PlayerConsumableItem AddItemToInventory(PurchaseableItemTypes type, int itemId, int amount, bool isSilent = false);

    /// Takes items from the player. If he has fewer, the amount becomes 0. With isSilent, listeners aren't notified that the inventory has changed.
    void SubtractItemFromInventory(PurchaseableItemTypes type, int itemId, int amount, bool isSilent = false);

    void AddHeroShards(int characterId, int amount);
    void ReduceHeroShards(int characterId, int amount);

    void SetDeckCurrency(string eventId, int amount);

    void UseRefillEnergyItem(IPlayerEnergyManager.EnergyType energyType);
}
