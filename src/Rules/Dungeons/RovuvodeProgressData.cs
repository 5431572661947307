/*
 * Keeps the player's saved dungeon state: progress by difficulty and type, custom timeframes, and
 * which tabs and difficulties were visited. The getters replace null with an empty or default
 * value, so a save that lacks a member can still be read. RovuvodeProgressManager works on this
 * object and decides when to save it.
 */
using Game.Campaign;
using Game.Saves;
using Game.StaticData.Tables;
using MemoryPack;

namespace Game.Dungeons;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class RovuvodeProgressData
{
    // only read from saves of versions without difficulties
    [MemoryPackOrder(0)] public List<SingleRovuvodeProgressData> progressData { get => field ??= []; set; }
    [MemoryPackOrder(1)] public List<RovuvodeCycle> accessoriesCycles { get => field ??= []; set; }

    /// The dungeon categories whose tab the player has opened. The first two never count as new.
    [MemoryPackOrder(2)] public List<RovuvodeCategory> visitedCategories { get => field ??= [RovuvodeCategory.Artifacts, RovuvodeCategory.Potions]; set; }
    [MemoryPackOrder(3)] public PerDifficultyData<PerRovuvodeTypeData<SingleRovuvodeProgressData?>?> progressByDifficulty { get => field ??= new(); set; }
    [MemoryPackOrder(4)] public PerRovuvodeTypeData<Timeframe?> customTimeframes { get => field ??= new(); set; }
    [MemoryPackOrder(5)] public PerRovuvodeTypeData<PerDifficultyData<bool>?> visitedDifficulties { get => field ??= new(); set; }
    [MemoryPackOrder(6)] public PerRovuvodeTypeData<SagaDifficulty> lastVisitedDifficultyPerRovuvodeType { get => field ??= new(); set; }

    /// <summary>
    /// Creates the missing entries on the way, so even a mere query can add an empty record, and
    /// callers may change the result in place.
    /// </summary>
    public SingleRovuvodeProgressData GetRovuvodeProgressData(RovuvodeType type, SagaDifficulty difficulty) =>
        progressByDifficulty.CreateIfMissing(difficulty).CreateIfMissing(type);

    public bool DidVisitCategory(RovuvodeCategory category) => visitedCategories.Contains(category);

    /// Marks the category of dungeons as visited. True if this is the first visit.
    public bool MarkVisitedCategory(RovuvodeCategory category)
    {
        if (DidVisitCategory(category)) return false;
        visitedCategories.Add(category);
        return true;
    }

    /// <summary>
    /// A type without an entry yields null, which counts as not visited.
    /// </summary>
    public bool DidVisitDifficulty(RovuvodeType type, SagaDifficulty difficulty) => visitedDifficulties[type]?[difficulty] == true;

    public void MarkDifficultyVisited(RovuvodeType type, SagaDifficulty difficulty)
    {
        // Two facts are kept: the difficulty to preselect next time, which is overwritten, and the
        // set of visited ones, which only grows until Forget.
        lastVisitedDifficultyPerRovuvodeType.SettableInstance[type] = difficulty;
        visitedDifficulties.CreateIfMissing(type).SettableInstance[difficulty] = true;
    }

    /// Deletes all progress in this dungeon.
    public void Forget(RovuvodeType type)
    {
        // Difficulties without any data are skipped rather than created. Custom timeframes and
        // visited categories are left as they are.
        foreach (var difficulty in SagaDifficultyExtensions.SortedDifficulties) progressByDifficulty[difficulty]?.SettableInstance[type] = null;
        visitedDifficulties.SettableInstance[type] = null;
        lastVisitedDifficultyPerRovuvodeType.SettableInstance[type] = default;
    }
}
