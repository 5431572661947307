namespace Game.StaticData.Economy;

/// The maximum number of heroes, and the price for increasing it.
public sealed record ArmyCapDataObject
{
    public int initialArmyCap { get; init; } = 60;
    public int upgradeIncreaseCap { get; init; } = 5;

    /// The price in diamonds of each upgrade of the army's maximum size. The last price is used for all further upgrades.
    public IReadOnlyList<int> upgradeCostsInDiamonds { get; init; } = [20, 40, 60, 80, 100];
    public IReadOnlyList<int> upgradeCostsInGold { get; init; } = [10_000, 25_000, 50_000, 100_000, 200_000];
}
