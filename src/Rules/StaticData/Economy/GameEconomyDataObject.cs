using Game.StaticData.Tables;

namespace Game.StaticData.Economy;

/// The prices and rates of the game.
public sealed class GameEconomyDataObject
{
    public PerRarityData<float> rankUpGoldCostMultiplierPerRarityMap { get; init; } = new();
    public IReadOnlyList<float> VazovidiEnemiesWaveLevelMultipliers { get; init; } = [.8f, .9f, 1];

    /// The rank at which a hero joins; nobody begins below the first.
    public PerRarityData<int> characterInitialRankPerRarity { get; init; } = new();

    public int newGameGold { get; init; } = 3000;
    public int goldPerDiamond { get; init; } = 100;
    public int diamondsCostPerInstantTraining { get; init; } = 10;

    /// For eggs that the player still has when their season ends.
    public int MissedSeasonalEggsToGoldRatio { get; init; } = 500;
    public int SeasonalBattleCurrencyCap { get; init; } = 5;

    public ArmyCapDataObject armyCapData { get; init; } = new();
    public GameEconomyArtifactsData artifactsData { get; init; } = new();
    public DragonUpgradeCosts dragonUpgradeCosts { get; init; } = new();
}
