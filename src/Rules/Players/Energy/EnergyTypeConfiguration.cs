namespace Game.Players.Energy;

public sealed record EnergyTypeConfiguration
{
    public int baseCap { get; init; }

    /// 0 for none.
    public int maxPossibleCap { get; init; }
    public bool canOverrideMaxCap { get; init; }
    public int startingEnergy { get; init; }
    public int secondsToGain { get; init; }

    public EnergyPopupConfiguration popup { get; init; } = new();
    public int maxRefillsPerDay { get; init; } = 10;

    /// What each refill of a day costs more than the first; the last number goes on.
    public IReadOnlyList<int> refillRepeatedMultiplier { get; init; } = [1];
    public int watchAdEnergyGain { get; init; }
}
