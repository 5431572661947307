using Game.LiveEvents.DeckOfFate;
using MemoryPack;

namespace Game.LiveEvents;

/// The progress in an event that was removed from the save. If the event is started again because of a wrong system clock, its rewards can't be claimed
/// twice.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PastLiveEventProgress
{
    [MemoryPackOrder(0)] public LiveEventProgress? progress;
    [MemoryPackOrder(1)] public DeckSaveData? deck;
    [MemoryPackOrder(2)] public int points;
}
