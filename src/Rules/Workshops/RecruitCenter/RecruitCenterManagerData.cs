/*
 * Saves the recruitment center's running jobs and uncollected summons by job level; the properties
 * create a dictionary that is missing in the save and keep it in the serialized field, so
 * additions aren't lost.
 */
using Game.Players;
using MemoryPack;

namespace Game.Workshops.RecruitCenter;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class RecruitCenterManagerData
{
    [MemoryPackOrder(0)] public Dictionary<int, TimeRange>? recruitTimesPerLevel;
    [MemoryPackOrder(1)] public Dictionary<int, PendingSummonRewards>? pendingSummonRewardsPerLevel;

    [MemoryPackIgnore] public Dictionary<int, TimeRange> RecruitTimesPerLevel => recruitTimesPerLevel ??= [];
    [MemoryPackIgnore] public Dictionary<int, PendingSummonRewards> PendingSummonRewardsPerLevel => pendingSummonRewardsPerLevel ??= [];
}
