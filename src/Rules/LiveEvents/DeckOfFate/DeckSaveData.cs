using MemoryPack;

namespace Game.LiveEvents.DeckOfFate;

/// The saved state of a deck: the position of each reward, and the number of revealed cards.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class DeckSaveData
{
    [MemoryPackOrder(0)] public int currencyOwned;
    [MemoryPackOrder(1)] public int cardsCollected;
    [MemoryPackOrder(2)] public List<int>? orderedRewardIndexes;
    [MemoryPackOrder(3)] public Dictionary<int, int>? collectedCardIndexToRewardIndex;
}
