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

    /// Pays, or changes nothing and returns false where the player has too little. The sink tells what for.
    bool TrySpend(PurchaseCurrency currency, int amount, string sink, int consumableCurrencyId = 0, bool mayOwe = false);

    void AddGold(int goldToAdd);
    void AddDiamonds(int diamondsToAdd);

    /// Added when it isn't there yet. It stays the same as long as the player.
    PlayerConsumableItem GetInventoryReference(int itemID, PurchaseableItemTypes itemType);

    PlayerConsumableItem AddItemToInventory(PurchaseableItemTypes type, int itemId, int amount, bool isSilent = false);

    /// Ends at 0 where there are fewer.
    void SubtractItemFromInventory(PurchaseableItemTypes type, int itemId, int amount, bool isSilent = false);

    void AddHeroShards(int characterId, int amount);
    void ReduceHeroShards(int characterId, int amount);

    void SetDeckCurrency(string eventId, int amount);

    void UseRefillEnergyItem(IPlayerEnergyManager.EnergyType energyType);
}
