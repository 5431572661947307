using Game.Rewards;
using MemoryPack;

namespace Game.Offers;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PackBuilderRewardsGroup
{
    [MemoryPackOrder(0)] public List<PlayerReward>? possibleRewards;

    /// The index in PossibleRewards of the reward that the player has selected for this slot of a pack. Null if he hasn't selected one. Not saved.
    [MemoryPackIgnore] public int? SelectedRewardIndex;

    [MemoryPackIgnore] public List<PlayerReward> PossibleRewards => possibleRewards ??= [];
    [MemoryPackIgnore] public bool HasValidSelection => !TryGetSelectedReward().IsNullOrEmpty();

    public PlayerReward? TryGetSelectedReward() => SelectedRewardIndex is { } index ? PossibleRewards.ElementAtOrDefault(index) : null;
}
