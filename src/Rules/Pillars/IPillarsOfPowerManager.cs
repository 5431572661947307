using Game.Characters;
using Game.Rewards.Items;

namespace Game.Pillars;

public interface IPillarsOfPowerManager
{
    event Action? OnPillarsDataChanged;

    int GetItemLevel(CharacterClasses characterClass, int itemId);
    IReadOnlyList<PillarsItemPlayerData> GetItemsForClass(CharacterClasses characterClass);
    void IncreaseItemLevel(CharacterClasses characterClass, int itemId);

    /// How much can be paid with each kind of medal and all larger ones, counted in bronze.
    void PopulateAvailableCurrenciesCache(IDictionary<PillarsCurrencyType, int> availableCurrencies);
    void ResetPillarsData();
}
