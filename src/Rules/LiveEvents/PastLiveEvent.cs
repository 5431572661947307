using Game.LiveEvents.DeckOfFate;
using MemoryPack;

namespace Game.LiveEvents;

/// What was reached and taken in an event that has left the save. A clock that was set far ahead and back brings the event again, but not its prizes.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PastLiveEvent
{
    [MemoryPackOrder(0)] public LiveEventProgress? progress;
    [MemoryPackOrder(1)] public DeckSaveData? deck;
    [MemoryPackOrder(2)] public int points;
}
