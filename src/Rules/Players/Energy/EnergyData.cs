using MemoryPack;

namespace Game.Players.Energy;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class EnergyData
{
    [MemoryPackOrder(0)] public int energyRemaining;
    [MemoryPackOrder(1)] public long lastUpdatedRoundedTimestamp;
    [MemoryPackOrder(2)] public int dailyEnergyPurchases;
    [MemoryPackOrder(3)] public int explicitCapDelta;

    /// While the time is a guess, what came back has used it up to here. Once it is known, nothing comes back before; else 0.
    [MemoryPackOrder(4)] public long refilledUntilTimestamp;

    /// So much of what is left came back by such a guess.
    [MemoryPackOrder(5)] public int refilledByGuess;
}
