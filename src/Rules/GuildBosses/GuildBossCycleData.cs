using Game.Characters;
using MemoryPack;

namespace Game.GuildBosses;

/// A cycle of a guild boss as provided by the server: when the boss can be fought, and how long its chests can be opened.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class GuildBossCycleData
{
    [MemoryPackOrder(0)] public string? id;
    [MemoryPackOrder(1)] public long startTime;
    [MemoryPackOrder(2)] public long endTime;
    [MemoryPackOrder(3)] public GuildBossType bossType;
    [MemoryPackOrder(4)] public bool hasFactionGroup;
    [MemoryPackOrder(5)] public FactionGroup factionGroup;
    [MemoryPackOrder(6)] public long removalTime;

    [MemoryPackIgnore] public long ActualRemovalTime => removalTime != 0 ? removalTime : endTime;
    [MemoryPackIgnore] public FactionGroup? Group => hasFactionGroup ? factionGroup : null;
}
