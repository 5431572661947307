/*
 * Holds the saved result of one level; the MemoryPack order numbers identify stored members, so
 * keep them.
 */
using MemoryPack;

namespace Game.MiniEvents.Minigames;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class SurvivorLevelProgressData
{
    [MemoryPackOrder(0)] public bool completed;
    [MemoryPackOrder(1)] public int stars;
    [MemoryPackOrder(2)] public bool firstCleared;
}
