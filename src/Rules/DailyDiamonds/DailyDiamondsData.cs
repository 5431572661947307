/*
 * Holds the saved state of the diamond mine, whose order numbers identify the fields in existing
 * saves and must not change.
 */
using MemoryPack;

namespace Game.DailyDiamonds;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class DailyDiamondsData
{
    [MemoryPackOrder(0)] public int mineLevel;
    [MemoryPackOrder(1)] public long lastCollectTime;
    [MemoryPackOrder(2)] public int uncollectedDiamonds;
    [MemoryPackOrder(3)] public bool didGetFreeUpgradeOnPurchase;
}
