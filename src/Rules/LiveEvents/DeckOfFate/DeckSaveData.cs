using MemoryPack;

namespace Game.LiveEvents.DeckOfFate;

/// The saved state of a Deck of Fate, an event in which the player turns cards: his coins, the number of turned cards, and the reward behind each card.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class DeckSaveData
{
    [MemoryPackOrder(0)] public int currencyOwned;
    [MemoryPackOrder(1)] public int cardsCollected;
    [MemoryPackOrder(2)] public List<int>? orderedRewardIndexes;
    [MemoryPackOrder(3)] public Dictionary<int, int>? collectedCardIndexToRewardIndex;
}
