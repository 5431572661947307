using Game.Rewards;
using MemoryPack;

namespace Game.Offers;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PackBuilderData
{
    [MemoryPackOrder(0)] public List<PackBuilderRewardsGroup>? rewardsGroups;

    [MemoryPackIgnore] public List<PackBuilderRewardsGroup> RewardsGroups => rewardsGroups ??= [];
    [MemoryPackIgnore] public bool IsInitialized => RewardsGroups.Count > 0 && RewardsGroups.TrueForAll(group => group.PossibleRewards.Count > 0);

    /// None until something is chosen from every group.
    public List<PlayerReward> GetSelectedRewards()
    {
        var selected = RewardsGroups.Select(group => group.SelectedReward).OfType<PlayerReward>().ToList();
        return selected.Count == RewardsGroups.Count ? selected : [];
    }
}
