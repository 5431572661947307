using MemoryPack;

namespace Game.Arena;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class RuzOriSaveData
{
    [MemoryPackOrder(0)] public int trophyCliff;
    [MemoryPackOrder(1)] public Dictionary<int, RuzOriCycleSDO> perCycleData { get => field ??= []; set; }
    [MemoryPackOrder(2)] public UncollectedRuzOriRewards? rewardsToCollect;
    [MemoryPackOrder(3)] public bool didMigrateScoreToServer;
    [MemoryPackOrder(4)] public string? defensePartyBuildNumber;
    [MemoryPackOrder(5)] public long lastManualRefreshTimestamp;
    [MemoryPackOrder(6)] public EndedCycleDataSDO? cycleToFinalize;
    [MemoryPackOrder(7)] public bool pendingDefensePartyUpload;
}
