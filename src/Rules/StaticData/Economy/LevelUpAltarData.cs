using Game.StaticData.Tables;

namespace Game.StaticData.Economy;

/// What heroes learn at the altar from tomes and from those who leave, by their rank.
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

/// The same for dragons, who eat.
public sealed class GameEconomyDragonLevelUpAltarData
{
    public IReadOnlyList<int> goldCostForSacrificedRank { get; init; } = [];
    public IReadOnlyList<int> xpGainForSacrificedRank { get; init; } = [];

    public PerDragonFoodSizeData<int> goldCostPerDragonFoodSize { get; init; } = new();
}
