using Game.Rewards.Items;
using Game.Shop;
using Game.Summons;

namespace Game.Players;

public partial interface IPlayer
{
    event Action? onPlayerGoldChanged;
    event Action? onPlayerDiamondsChanged;
    event Action? onPlayerInventoryChanged;
    event Action<string>? onDeckCurrencyChanged;

    long gold { get; }
    long diamonds { get; }
    int DragonCoins { get; }
    int GuildCoins { get; }

    /// Pays, or changes nothing and returns false where the player has too little.
    bool TrySpend(PurchaseCurrency currency, int amount, string sink, int consumableCurrencyId = 0);

    void AddGold(int goldToAdd, string? description = null);
    void AddDiamonds(int diamondsToAdd, string? description = null);
    void PurchasedDiamonds(int diamondsToAdd);
    bool HasPurchasedAnythingBefore();
    void AwardProducingResourceSilently(int woodAmount, int oreAmount, int goldAmount);

    int itemAmount(PurchaseableItemTypes type, int id);

    void AddHeroShards(int characterId, int amount);
    void ReduceHeroShards(int characterId, int amount);

    int GetDeckCurrency(string eventId);
    void SetDeckCurrency(string eventId, int amount);
    void AddDeckCurrency(string eventId, int amount);

    void UpdateSummonCounter(SummonCurrency currency, int tokenDelta, int summonDelta);
    void ResetSummonCounter(SummonCurrency currency);
}
