/*
 * Answers level and item queries straight from the data object passed to Init, while upgrades,
 * currency requests and resets do nothing.
 */
using Game.Characters;
using Game.Rewards.Items;

namespace Game.Pillars;

/// Pillars that never change, for trying a stage with a made-up player.
public sealed class StageBalancePillarsOfPowerManager : IPillarsOfPowerManager
{
    /// <summary>
    /// Empty until Init replaces it, so earlier queries find no stones and give level 0.
    /// </summary>
    PillarsPlayerData pillarsPlayerData = new();

    /// <summary>
    /// Handlers are dropped, because nothing in this class would ever raise the event.
    /// </summary>
    public event Action? OnPillarsDataChanged { add { } remove { } }

    public void Init(PillarsPlayerData playerPillarsData) => pillarsPlayerData = playerPillarsData;

    public int GetItemLevel(CharacterClasses characterClass, int itemId) => pillarsPlayerData.GetItemData(characterClass, itemId)?.level ?? 0;
    public IReadOnlyList<PillarsItemPlayerData> GetItemsForClass(CharacterClasses characterClass) => pillarsPlayerData.GetClassData(characterClass);

    public void IncreaseItemLevel(CharacterClasses characterClass, int itemId) { }
    public void PopulateAvailableCurrenciesCache(IDictionary<PillarsCurrencyType, int> availableCurrencies) { }
    public void ResetPillarsData() { }
}
