using MemoryPack;

namespace Game.Campaign;

/// The rewards for campaign stars that the player has collected on one difficulty.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class StarsCollectionData
{
    [MemoryPackOrder(0)] public SagaDifficulty difficulty;
    [MemoryPackOrder(1)] public int starsCollected;
    [MemoryPackOrder(3)] public List<bool> starsRewardsCollectionState { get => field ??= []; set; }
    [MemoryPackOrder(4)] public int tier;

    /// Tells for each star reward whether the player has collected it. The list is extended to this number of rewards.
    public List<bool> MarksFor(int prizes)
    {
        while (starsRewardsCollectionState.Count < prizes) starsRewardsCollectionState.Add(false);
        return starsRewardsCollectionState;
    }
}
