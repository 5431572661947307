using MemoryPack;

namespace Game.Stages;

/// The settings of repeated battles: when to stop, and what may be spent.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class MultiBattleConfig
{
    [MemoryPackOrder(0)] public bool shouldStopWhenAllReachMaxLevel;
    [MemoryPackOrder(1)] public bool shouldStopOnLose;
    [MemoryPackOrder(2)] public bool shouldUseRefill;
    [MemoryPackOrder(3)] public bool shouldUseDiamonds;
    [MemoryPackOrder(4)] public bool is2XRewardsBoostEnabled;
    [MemoryPackOrder(5)] public bool is5XRewardsBoostEnabled;
}
