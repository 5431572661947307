using MemoryPack;

namespace Game.Offers;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PackBuilderData
{
    [MemoryPackOrder(0)] public List<PackBuilderRewardsGroup>? rewardsGroups;

    [MemoryPackIgnore] public List<PackBuilderRewardsGroup> RewardsGroups => rewardsGroups ??= [];
}
