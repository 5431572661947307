using Game.Rewards;
using MemoryPack;

namespace Game.Missions;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class MissionGoal
{
    [MemoryPackOrder(0)] public int target;
    [MemoryPackOrder(1)] public List<PlayerReward>? rewards;
}
