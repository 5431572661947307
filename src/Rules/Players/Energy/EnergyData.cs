using MemoryPack;

namespace Game.Players.Energy;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class EnergyData
{
    [MemoryPackOrder(0)] public int energyRemaining;
    [MemoryPackOrder(1)] public long lastUpdatedRoundedTimestamp;
    [MemoryPackOrder(2)] public int dailyEnergyPurchases;
    [MemoryPackOrder(3)] public int explicitCapDelta;
}
