/*
 * Saves the player's weekly arena cycles by event id, along with uncollected rewards and the state
 * of pending work. The IArenaSaveData members give access to the cycles through interfaces, so
 * callers needn't know the saved types. Since the highest key counts as the latest cycle, event
 * ids must rise over time.
 */
using Game.Characters;
using Game.Saves;
using MemoryPack;

namespace Game.Arena;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class RuzOriSaveData : IArenaSaveData
{
    [MemoryPackOrder(0)] public int trophyCliff { get; set; }
    [MemoryPackOrder(1)] public Dictionary<int, RuzOriCycleSDO> perCycleData { get => field ??= []; set; }
    [MemoryPackOrder(2)] public UncollectedRuzOriRewards? rewardsToCollect { get; set; }
    [MemoryPackOrder(3)] public bool didMigrateScoreToServer { get; set; }
    [MemoryPackOrder(4)] public string? defensePartyBuildNumber { get; set; }
    [MemoryPackOrder(5)] public long lastManualRefreshTimestamp { get; set; }
    [MemoryPackOrder(6)] public EndedCycleDataSDO? cycleToFinalize { get; set; }
    [MemoryPackOrder(7)] public bool pendingDefensePartyUpload { get; set; }

    [MemoryPackIgnore] public IEndedCycle? EndedCycle => cycleToFinalize;
    [MemoryPackIgnore]
    public IEnumerable<(int Id, IArenaCycleRecord Record)> Cycles
        => perCycleData.Select(cycle => (cycle.Key, (IArenaCycleRecord)cycle.Value));

    /// The player's score in the last weekly arena cycle in which he took part. 0 if there is none.
    public int GetLastPersistedScore() => perCycleData.Count == 0 ? 0 : perCycleData[perCycleData.Keys.Max()].trophies;

    /// <summary>
    /// The last event id lives in the player's progress data, not in this object, so both must be
    /// saved to stay consistent.
    /// </summary>
    public int LastEventId(PlayerData player) => player.ruzOriProgressData.lastEventId;
    public void SetLastEventId(PlayerData player, int eventId) => player.ruzOriProgressData.lastEventId = eventId;
    public void ForgetEndedCycle() => cycleToFinalize = null;
    /// <summary>
    /// Gives null for an unknown event and doesn't create a cycle.
    /// </summary>
    public IArenaCycleRecord? Cycle(int eventId) => perCycleData.GetValueOrDefault(eventId);
    /// <summary>
    /// Replaces a cycle that already has this id, including its battles. The active class has no
    /// effect here.
    /// </summary>
    public IArenaCycleRecord CreateCycle(int eventId, int trophies, CharacterClasses activeClass)
        => perCycleData[eventId] = RuzOriCycleSDO.CreateNewProgress(trophies);
    public bool RemoveCycle(int eventId) => perCycleData.Remove(eventId);
}
