using MemoryPack;

namespace Game.Players.Energy;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class EnergyData
{
    [MemoryPackOrder(0)] public int energyRemaining;
    [MemoryPackOrder(1)] public long lastUpdatedRoundedTimestamp;
    [MemoryPackOrder(2)] public int dailyEnergyPurchases;
    [MemoryPackOrder(3)] public int explicitCapDelta;

    /// The time up to which energy was already regenerated, so that it isn't given twice. Only used while the exact time is unknown, otherwise 0.
    [MemoryPackOrder(4)] public long refilledUntilTimestamp;

    /// How many of the remaining energy points were regenerated while the exact time was unknown.
    [MemoryPackOrder(5)] public int refilledByGuess;
}
