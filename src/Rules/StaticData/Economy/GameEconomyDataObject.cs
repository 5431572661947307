using Game.StaticData.Tables;

namespace Game.StaticData.Economy;

/// The prices and rates of the game.
public sealed class GameEconomyDataObject
{
    public PerRarityData<float> rankUpGoldCostMultiplierPerRarityMap { get; init; } = new();
    public IReadOnlyList<float> VazovidiEnemiesWaveLevelMultipliers { get; init; } = [.8f, .9f, 1];
}
