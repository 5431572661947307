using Game.Battles;
using Game.Saves;
using MemoryPack;

namespace Game.Dungeons;

/// The player's progress in one dungeon on one difficulty. Levels are counted from 0.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class SingleRovuvodeProgressData
{
    [MemoryPackOrder(0)] public string? rovuvodeId;
    /// The level of the dungeon that must be won next. After the last one, the number of levels.
    [MemoryPackOrder(1)] public int maxUnlockedLevel;
    [MemoryPackOrder(2)] public List<RovuvodeLevelProgressData> perLevelData { get => field ??= []; set; }
    [MemoryPackOrder(3)] public Timeframe? customTimeframe;

    public void UnlockNextLevel() => maxUnlockedLevel++;
    public void IncreaseAttempts(int level) => RecordOf(level).timesAttempted++;

    public int GetTimesCompleted(int level) => Find(level)?.timesCompleted ?? 0;
    public int GetTimesCompletedUsingAutoBattle(int level) => Find(level)?.timesCompletedUsingAutoBattle ?? 0;
    public int GetTimesAttempted(int level) => Find(level)?.timesAttempted ?? 0;
    public BattleCompletionStats GetTopCompletionStats(int level) => Find(level)?.topCompletionStats ?? default;

    /// Records a victory in a level of a dungeon. Quick battles, which are simulated without being shown, don't count for the best time and number of turns.
    public void CompletedLevel(int level, BattleCompletionStats completionStats, bool didUseAutoBattle, bool isQuickBattle)
    {
        var record = RecordOf(level);
        record.timesCompleted++;
        if (didUseAutoBattle) record.timesCompletedUsingAutoBattle++;
        if (!isQuickBattle) record.topCompletionStats = BattleCompletionStats.GetBest(record.topCompletionStats, completionStats);
    }

    RovuvodeLevelProgressData? Find(int level) => perLevelData.Find(record => record.levelNumber == level);

    RovuvodeLevelProgressData RecordOf(int level)
    {
        if (Find(level) is { } known) return known;
        perLevelData.Add(new() { levelNumber = level });
        return perLevelData[^1];
    }
}
