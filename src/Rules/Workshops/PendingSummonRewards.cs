using Game.Rewards;
using MemoryPack;

namespace Game.Workshops;

/// What a finished job of the recruit center or the dragon pit holds.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PendingSummonRewards
{
    [MemoryPackOrder(0)] public PlayerReward? reward;
    [MemoryPackOrder(1)] public PlayerReward? extraReward;
}
