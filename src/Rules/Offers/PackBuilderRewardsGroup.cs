using Game.Rewards;
using MemoryPack;

namespace Game.Offers;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PackBuilderRewardsGroup
{
    [MemoryPackOrder(0)] public List<PlayerReward>? possibleRewards;

    /// The index of the reward that the player has selected in this group. Not saved.
    [MemoryPackIgnore] public int? SelectedRewardIndex;

    [MemoryPackIgnore] public List<PlayerReward> PossibleRewards => possibleRewards ??= [];
    [MemoryPackIgnore] public bool HasValidSelection => !TryGetSelectedReward().IsNullOrEmpty();

    public PlayerReward? TryGetSelectedReward() => SelectedRewardIndex is { } index ? PossibleRewards.ElementAtOrDefault(index) : null;
}
