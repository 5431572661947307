/*
 * Stores the saved progress of one mini event, where version-tolerant saves find each field by its
 * order number, so a number must not be reused for another meaning.
 */
using MemoryPack;

namespace Game.MiniEvents;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class MiniEventSaveData
{
    /// <summary>
    /// The end of the event. Zero while it has never started, for example while it only waits for
    /// other events.
    /// </summary>
    [MemoryPackOrder(0)] public long endtimeStamp;
    [MemoryPackOrder(1)] public bool didInteract;
    [MemoryPackOrder(2)] public bool didClaimCompleteAllMissions;
    [MemoryPackOrder(3)] public bool isWaitingForBlockingEvents;
    [MemoryPackOrder(4)] public bool didFinalize;
    [MemoryPackOrder(5)] public bool didVisitSeasonalBoss;
    [MemoryPackOrder(6)] public long laterEndTimestamp; // see DateTimeUtils.AdjustEndToClock
}
