using MemoryPack;

namespace Game.Guilds.Activities;

/// What the player did today and the guild doesn't know yet.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class GuildActivitiesUpdateData
{
    [MemoryPackOrder(0)] public bool hasData;
    [MemoryPackOrder(1)] public DateTime dateWithoutTime;
    [MemoryPackOrder(2)] public List<int> completedActivities { get => field ??= []; set; }
}
