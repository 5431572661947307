using MemoryPack;

namespace Game.Players.Energy;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class EnergyData
{
    [MemoryPackOrder(0)] public int energyRemaining;
    [MemoryPackOrder(1)] public long lastUpdatedRoundedTimestamp;
    [MemoryPackOrder(2)] public int dailyEnergyPurchases;
    [MemoryPackOrder(3)] public int explicitCapDelta;

    /// The time up to which energy has already regenerated while the game could only estimate the time. Prevents energy from being given twice when the exact
    /// time is known again. Otherwise 0.
    [MemoryPackOrder(4)] public long refilledUntilTimestamp;

    /// How many of the remaining energy points have regenerated while the game could only estimate the time. If the estimate was ahead of the exact time, at
    /// most this many are removed again.
    [MemoryPackOrder(5)] public int refilledByGuess;
}
