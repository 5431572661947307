/*
 * Stores the counters and best result of one level, found by its levelNumber; the MemoryPackOrder
 * numbers identify the fields in saves, so they must stay unchanged.
 */
using Game.Battles;
using MemoryPack;

namespace Game.Dungeons;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class RovuvodeLevelProgressData
{
    [MemoryPackOrder(0)] public int levelNumber;
    [MemoryPackOrder(1)] public int timesCompleted;
    [MemoryPackOrder(2)] public int timesAttempted;
    [MemoryPackOrder(3)] public BattleCompletionStats topCompletionStats;
    [MemoryPackOrder(4)] public int timesCompletedUsingAutoBattle;
}
