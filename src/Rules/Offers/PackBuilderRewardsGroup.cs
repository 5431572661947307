using Game.Rewards;
using MemoryPack;

namespace Game.Offers;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PackBuilderRewardsGroup
{
    [MemoryPackOrder(0)] public List<PlayerReward>? possibleRewards;

    /// Lasts as long as the game runs.
    [MemoryPackIgnore] public int? SelectedRewardIndex;

    [MemoryPackIgnore] public List<PlayerReward> PossibleRewards => possibleRewards ??= [];
    [MemoryPackIgnore] public bool HasValidSelection => !TryGetSelectedReward().IsNullOrEmpty();

    public PlayerReward? TryGetSelectedReward() => SelectedRewardIndex is { } index ? PossibleRewards.ElementAtOrDefault(index) : null;
}
