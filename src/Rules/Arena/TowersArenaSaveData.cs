/*
 * Saves the player's state in the raids arena across cycles, which ArenaRules code reaches through
 * IArenaSaveData. Each cycle has its record in perCycleData under its event id; the other members
 * hold what outlasts a cycle, such as its result, uncollected rewards and pending uploads of
 * defense parties. Collections are created on first read, so a null from a save doesn't reach
 * callers.
 */
using Game.Characters;
using Game.Saves;
using MemoryPack;

namespace Game.Arena;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class TowersArenaSaveData : IArenaSaveData
{
    [MemoryPackOrder(0)] public HashSet<int> pendingDefensePartyUploads { get => field ??= []; set; }
    [MemoryPackOrder(1)] public Dictionary<int, long> pendingUploadTimestamps { get => field ??= []; set; }
    [MemoryPackOrder(2)] public bool hasSeededInitialDefenseParties { get; set; }
    [MemoryPackOrder(3)] public int lastEventId { get; set; } = -1;
    /// <summary>
    /// Only counts while perCycleData is empty. With cycles 7 and 8 saved, GetLastPersistedScore
    /// returns the trophies of 8 instead.
    /// </summary>
    [MemoryPackOrder(4)] public int lastPersistedScore { get; set; }
    [MemoryPackOrder(5)] public int lastSeenActiveClass { get; set; } = -1;
    [MemoryPackOrder(6)] public int cycleIdToFinalize { get; set; } = -1;
    [MemoryPackOrder(7)] public Dictionary<int, TowersArenaCycleSDO> perCycleData { get => field ??= []; set; }
    [MemoryPackOrder(8)] public int trophyCliff { get; set; }
    [MemoryPackOrder(9)] public TowersArenaEndedCycleDataSDO? endedCycleData { get; set; }
    [MemoryPackOrder(10)] public long lastManualRefreshTimestamp { get; set; }
    [MemoryPackOrder(11)] public UncollectedRuzOriRewards? rewardsToCollect { get; set; }

    [MemoryPackIgnore] public IEndedCycle? EndedCycle => endedCycleData;
    /// <summary>
    /// Reads the dictionary lazily, so adding a cycle while looping over this throws an
    /// InvalidOperationException.
    /// </summary>
    [MemoryPackIgnore]
    public IEnumerable<(int Id, IArenaCycleRecord Record)> Cycles
        => perCycleData.Select(cycle => (cycle.Key, (IArenaCycleRecord)cycle.Value));

    /// The player's score in the latest cycle of the raids arena, where only heroes of one class may fight each day.
    public int GetLastPersistedScore() => perCycleData.Count == 0 ? lastPersistedScore : perCycleData[perCycleData.Keys.Max()].trophies;

    public void RememberScore(int score) => lastPersistedScore = score;
    /// <summary>
    /// The player is ignored here and in SetLastEventId, since the id is kept in this object.
    /// </summary>
    public int LastEventId(PlayerData player) => lastEventId;
    public void SetLastEventId(PlayerData player, int eventId) => lastEventId = eventId;
    public void ForgetEndedCycle() => endedCycleData = null;
    public IArenaCycleRecord? Cycle(int eventId) => perCycleData.GetValueOrDefault(eventId);
    /// <summary>
    /// Returns the stored record itself, so changes to it are saved. An existing cycle with the
    /// same id is replaced and its progress lost.
    /// </summary>
    public IArenaCycleRecord CreateCycle(int eventId, int trophies, CharacterClasses activeClass)
        => perCycleData[eventId] = TowersArenaCycleSDO.CreateNewProgress(trophies, (int)activeClass);
    public bool RemoveCycle(int eventId) => perCycleData.Remove(eventId);
}
