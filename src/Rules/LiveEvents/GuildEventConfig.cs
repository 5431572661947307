using Game.Missions;
using MemoryPack;

namespace Game.LiveEvents;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class GuildEventConfig
{
    [MemoryPackOrder(0)] public MissionGoal[]? goals;
    [MemoryPackOrder(1)] public int minContribution;
}
