using Game.Rewards;
using MemoryPack;

namespace Game.Offers;

/// A pack with selectable contents: the player chooses one reward from each group.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PackBuilderData
{
    [MemoryPackOrder(0)] public List<PackBuilderRewardsGroup>? rewardsGroups;

    [MemoryPackIgnore] public List<PackBuilderRewardsGroup> RewardsGroups => rewardsGroups ??= [];
    [MemoryPackIgnore] public bool IsInitialized => RewardsGroups.Count > 0;
    [MemoryPackIgnore] public bool IsFullySelected => RewardsGroups.TrueForAll(group => group.HasValidSelection);
    [MemoryPackIgnore] public bool IsAnySlotSelected => RewardsGroups.Exists(group => group.HasValidSelection);

    /// The rewards that the player has selected for a pack whose contents he can choose. Empty until he has selected one in every group.
    public List<PlayerReward> GetSelectedRewards() => IsFullySelected ? [.. RewardsGroups.Select(group => group.TryGetSelectedReward()!)] : [];

    public void ResetSelections() => RewardsGroups.ForEach(group => group.SelectedRewardIndex = null);
}
