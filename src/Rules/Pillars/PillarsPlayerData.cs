/*
 * Keeps the saved pillar stones in one list per character class, and finds a stone by searching
 * its class's list for the item id.
 */
using Game.Characters;
using Game.StaticData.Tables;
using MemoryPack;

namespace Game.Pillars;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PillarsPlayerData
{
    [MemoryPackOrder(4)] public PerCharacterClassData<List<PillarsItemPlayerData>?> items { get => field ??= new(); set; }

    /// <summary>
    /// Stores an empty list when a class has none, so even a read can change the data.
    /// </summary>
    public List<PillarsItemPlayerData> GetClassData(CharacterClasses characterClass) => items.SettableInstance[characterClass] ??= [];
    public PillarsItemPlayerData? GetItemData(CharacterClasses characterClass, int itemId)
    {
        foreach (var item in GetClassData(characterClass))
            if (item.itemId == itemId) return item;
        return null;
    }
}
