/*
 * Keeps the saved data of each land by its id, and creates the dictionary and missing entries when
 * they are first asked for, so callers needn't check for null.
 */
using MemoryPack;

namespace Game.Explore;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class ExploreSaveData
{
    [MemoryPackOrder(0)] public Dictionary<string, ExploreMapSaveData>? saveDataPerMap;

    [MemoryPackIgnore] public Dictionary<string, ExploreMapSaveData> SaveDataPerMap => saveDataPerMap ??= [];

    public ExploreMapSaveData GetOrCreateMapSaveData(string mapId) => SaveDataPerMap.TryGetValue(mapId, out var known) ? known : SaveDataPerMap[mapId] = new();

    /// Moves the saved data of a land to its new id.
    public void MigrationRenameMapId(string oldId, string newId)
    {
        // Data under the new id is overwritten. Without the old id nothing happens.
        if (SaveDataPerMap.Remove(oldId, out var kept)) SaveDataPerMap[newId] = kept;
    }
}
