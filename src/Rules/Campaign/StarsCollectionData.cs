using MemoryPack;

namespace Game.Campaign;

/// The player's collected star rewards on one difficulty.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class StarsCollectionData
{
    [MemoryPackOrder(0)] public SagaDifficulty difficulty;
    [MemoryPackOrder(1)] public int starsCollected;
    [MemoryPackOrder(3)] public List<bool> starsRewardsCollectionState { get => field ??= []; set; }
    [MemoryPackOrder(4)] public int tier;

    /// Tells which rewards are collected. The list is extended to this number of rewards.
    public List<bool> MarksFor(int prizes)
    {
        while (starsRewardsCollectionState.Count < prizes) starsRewardsCollectionState.Add(false);
        return starsRewardsCollectionState;
    }
}
