using MemoryPack;

namespace Game.LiveEvents.DeckOfFate;

/// The cards of one deck: which reward lies where, and how many are turned.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class DeckSaveData
{
    [MemoryPackOrder(0)] public int currencyOwned;
    [MemoryPackOrder(1)] public int cardsCollected;
    [MemoryPackOrder(2)] public List<int>? orderedRewardIndexes;
    [MemoryPackOrder(3)] public Dictionary<int, int>? collectedCardIndexToRewardIndex;
}
