namespace Game.StaticData.Economy;

/// How many heroes a player may have, and what room for more costs.
public sealed record ArmyCapDataObject
{
    public int initialArmyCap { get; init; } = 60;
    public int upgradeIncreaseCap { get; init; } = 5;

    /// The last price goes on.
    public IReadOnlyList<int> upgradeCostsInDiamonds { get; init; } = [20, 40, 60, 80, 100];
    public IReadOnlyList<int> upgradeCostsInGold { get; init; } = [10_000, 25_000, 50_000, 100_000, 200_000];
}
