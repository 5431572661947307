/*
 * Holds the saved purchase record of one offer, whose members are identified by their order
 * numbers when it is read back.
 */
using MemoryPack;

namespace Game.Offers;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PurchasedOfferAndCount
{
    [MemoryPackOrder(0)] public string? id;
    [MemoryPackOrder(1)] public int count;
    [MemoryPackOrder(2)] public long lastPurchasedTimestamp;
    [MemoryPackOrder(3)] public int countBeforeCurrentRun;

    /// <summary>
    /// Calculated, not saved: count 5 with countBeforeCurrentRun 3 gives 2.
    /// </summary>
    [MemoryPackIgnore] public int CountThisRun => count - countBeforeCurrentRun;
}
