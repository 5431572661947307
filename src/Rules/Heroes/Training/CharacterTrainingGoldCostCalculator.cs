using Game.StaticData.Economy;
using Game.StaticData.Tables;

namespace Game.Heroes.Training;

/// Calculates the gold for training a hero. Each training point has its own price; points beyond the table cost as much as the last one.
public sealed class CharacterTrainingGoldCostCalculator(GameEconomyDataObject economy)
{
    public int GetGoldCostForUpgradePointsTraining(int existingPoints, int pointsToSpend, float multiplier)
        => Calculate(economy.upgradePointsGoldCosts, existingPoints, pointsToSpend, multiplier);

    public int GetGoldCostForHeroPointsTraining(int existingPoints, int pointsToSpend, float multiplier)
        => Calculate(economy.heroPointsGoldCosts, existingPoints, pointsToSpend, multiplier);

    static int Calculate(IReadOnlyList<int> prices, int existingPoints, int pointsToSpend, float multiplier)
        => (int)MathF.Ceiling(Enumerable.Range(existingPoints, pointsToSpend).Sum(point => prices[Math.Min(point, prices.Count - 1)]) * multiplier);
}
