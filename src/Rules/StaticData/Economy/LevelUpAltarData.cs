using Game.StaticData.Tables;

namespace Game.StaticData.Economy;

/// The experience that heroes gain at the altar from tomes and from sacrificed heroes, and its price.
public sealed class GameEconomyLevelUpAltarData
{
    public float xpMultiplier { get; init; } = 1;
    public int xpPerTomeNormal { get; init; }
    public int xpPerTomeSameClass { get; init; }
    public int goldCostPerXpTome { get; init; }
    public int goldCostForMegaTome { get; init; }
    public IReadOnlyList<int> goldCostForSacrificedRank { get; init; } = [];
    public IReadOnlyList<int> xpGainForSacrificedRank { get; init; } = [];
}

/// The price of sacrificing dragons and the experience that another dragon gains from it, and the price of feeding.
public sealed class GameEconomyDragonLevelUpAltarData
{
    public IReadOnlyList<int> goldCostForSacrificedRank { get; init; } = [];
    public IReadOnlyList<int> xpGainForSacrificedRank { get; init; } = [];

    public PerDragonFoodSizeData<int> goldCostPerDragonFoodSize { get; init; } = new();
}
