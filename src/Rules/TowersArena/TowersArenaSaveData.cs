/*
 * Forms the root of the arena's saved data: uploads of defense parties that are still pending, the
 * progress of each cycle, and the result and rewards of an ended one. Ids start at -1 where none
 * is known yet, and the collections are never null when read.
 */
using Game.Arena;
using MemoryPack;

namespace Game.TowersArena;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class TowersArenaSaveData
{
    /// <summary>
    /// A set, so marking the same party twice leaves one pending upload.
    /// </summary>
    [MemoryPackOrder(0)] public HashSet<int> pendingDefensePartyUploads { get => field ??= []; set; }
    [MemoryPackOrder(1)] public Dictionary<int, long> pendingUploadTimestamps { get => field ??= []; set; }
    [MemoryPackOrder(2)] public bool hasSeededInitialDefenseParties;
    [MemoryPackOrder(3)] public int lastEventId = -1;
    [MemoryPackOrder(4)] public int lastPersistedScore;
    [MemoryPackOrder(5)] public int lastSeenActiveClass = -1;
    /// <summary>
    /// -1 while no cycle waits to be finalized, since 0 could be an id.
    /// </summary>
    [MemoryPackOrder(6)] public int cycleIdToFinalize = -1;
    [MemoryPackOrder(7)] public Dictionary<int, TowersArenaCycleSDO> perCycleData { get => field ??= []; set; }
    [MemoryPackOrder(8)] public int trophyCliff;
    /// <summary>
    /// Null if there is no ended cycle to keep.
    /// </summary>
    [MemoryPackOrder(9)] public TowersArenaEndedCycleDataSDO? endedCycleData;
    [MemoryPackOrder(10)] public long lastManualRefreshTimestamp;
    [MemoryPackOrder(11)] public UncollectedRuzOriRewards? rewardsToCollect;
}
