using Game.Rewards;
using MemoryPack;

namespace Game.Workshops;

/// The result of a job in the recruitment center or the dragon pit, until it is collected.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PendingSummonRewards
{
    [MemoryPackOrder(0)] public PlayerReward? reward;
    [MemoryPackOrder(1)] public PlayerReward? extraReward;
}
