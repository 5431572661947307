/*
 * Answers questions about pillars from a record that is set once by Init and kept by reference, so
 * later changes to that record show through.
 */
using Game.Characters;
using Game.Pillars;

/// Pillars with a fixed level. They can't be upgraded.
sealed class StageBalancePillarsOfPowerManager : IPillarsOfPowerManager
{
    PillarsPlayerData pillarsPlayerData = new();

    public void Init(PillarsPlayerData playerPillarsData) => pillarsPlayerData = playerPillarsData;

    /// <summary>
    /// A stone without an entry has level 0.
    /// </summary>
    public int GetItemLevel(CharacterClasses characterClass, int itemId) => pillarsPlayerData.GetItemData(characterClass, itemId)?.level ?? 0;
    public IReadOnlyList<PillarsItemPlayerData> GetItemsForClass(CharacterClasses characterClass) => pillarsPlayerData.GetClassData(characterClass);
}
