using MemoryPack;

namespace Game.Campaign;

/// The milestones for stars on one difficulty.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class StarsCollectionData
{
    [MemoryPackOrder(0)] public SagaDifficulty difficulty;
    [MemoryPackOrder(1)] public int starsCollected;
    [MemoryPackOrder(3)] public List<bool> starsRewardsCollectionState { get => field ??= []; set; }
    [MemoryPackOrder(4)] public int tier;

    /// Which prizes are taken. The list is filled up to this number of prizes.
    public List<bool> MarksFor(int prizes)
    {
        while (starsRewardsCollectionState.Count < prizes) starsRewardsCollectionState.Add(false);
        return starsRewardsCollectionState;
    }
}
