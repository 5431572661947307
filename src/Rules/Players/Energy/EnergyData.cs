using MemoryPack;

namespace Game.Players.Energy;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class EnergyData
{
    [MemoryPackOrder(0)] public int energyRemaining;
    [MemoryPackOrder(1)] public long lastUpdatedRoundedTimestamp;
    [MemoryPackOrder(2)] public int dailyEnergyPurchases;
    [MemoryPackOrder(3)] public int explicitCapDelta;

    /// While the clock only guesses the time: energy has come back for all time up to here, and none comes for it again. Otherwise 0.
    [MemoryPackOrder(4)] public long refilledUntilTimestamp;

    /// How many of the remaining points came back while the time was only guessed.
    [MemoryPackOrder(5)] public int refilledByGuess;
}
