/*
 * Remembers the legendary dragon of the day, the end of its offer and how many shards were bought.
 */
using MemoryPack;

namespace Game.Dragons;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class DragonsShopSaveData
{
    [MemoryPackOrder(0)] public long legendaryShardExpiryTimestamp;
    [MemoryPackOrder(1)] public string? selectedLegendaryShardBundleId;
    [MemoryPackOrder(2)] public int selectedLegendaryShardPurchaseCount;
}
