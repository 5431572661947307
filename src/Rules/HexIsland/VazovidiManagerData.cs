/*
 * Holds the saved state of the island: the cycle, the chosen difficulty and the progress per
 * difficulty. MemoryPack stores the fields by their order numbers, so a number must not be reused
 * for another field. The properties create missing containers on first use and are excluded from
 * the save.
 */
using Game.Battles.Map;
using Game.Campaign;
using Game.StaticData.Tables;
using MemoryPack;

namespace Game.HexIsland;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class VazovidiManagerData
{
    [MemoryPackOrder(0)] public Dictionary<GridPosition, VazovidiMapTileProgress>? tileProgresses; // only read from saves of versions without difficulties
    [MemoryPackOrder(1)] public PerDifficultyData<Dictionary<GridPosition, VazovidiMapTileProgress>?>? tileProgressesPerDifficulty;
    [MemoryPackOrder(2)] public SagaDifficulty activeDifficulty;
    [MemoryPackOrder(3)] public PerDifficultyData<GridPosition?>? latestTilePositionPerDifficulty;
    [MemoryPackOrder(4)] public long cycleStart;
    /// <summary>
    /// Stays 0 until a first cycle is set.
    /// </summary>
    [MemoryPackOrder(5)] public long cycleEnd;
    [MemoryPackOrder(6)] public long cycleIndex;
    [MemoryPackOrder(7)] public bool isCycleInitialized;
    [MemoryPackOrder(8)] public bool didShowAnnouncement;
    /// <summary>
    /// Survives Reset, so an island's cutscene isn't attempted again when its index returns.
    /// </summary>
    [MemoryPackOrder(9)] public List<long>? shownCutsceneIndexes;

    /// <summary>
    /// The new container is assigned to the field, so entries added through the property are saved.
    /// </summary>
    [MemoryPackIgnore]
    public PerDifficultyData<Dictionary<GridPosition, VazovidiMapTileProgress>?> TileProgressesPerDifficulty
        => tileProgressesPerDifficulty ??= new();
    [MemoryPackIgnore] public PerDifficultyData<GridPosition?> LatestTilePositionPerDifficulty => latestTilePositionPerDifficulty ??= new();
    [MemoryPackIgnore] public List<long> ShownCutsceneIndexes => shownCutsceneIndexes ??= [];

    /// Deletes the player's progress on the Mystery Island, but keeps the current cycle, which determines the island's map.
    public void Reset() => (tileProgressesPerDifficulty, latestTilePositionPerDifficulty, didShowAnnouncement) = (null, null, false);
}
