namespace Game.Players.Energy;

public sealed record EnergyTypeConfiguration
{
    public int baseCap { get; init; }

    /// The highest value that the energy cap can reach. 0 if unlimited.
    public int maxPossibleCap { get; init; }
    public bool canOverrideMaxCap { get; init; }
    public int startingEnergy { get; init; }
    public int secondsToGain { get; init; }

    public EnergyPopupConfiguration popup { get; init; } = new();
    public int maxRefillsPerDay { get; init; } = 10;

    /// The price factors for refilling this energy several times on the same day. The last one is used for all further refills.
    public IReadOnlyList<int> refillRepeatedMultiplier { get; init; } = [1];
    public int watchAdEnergyGain { get; init; }
}
