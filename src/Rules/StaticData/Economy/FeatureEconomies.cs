using Game.StaticData.Tables;

namespace Game.StaticData.Economy;

/// Gold to fuse heroes, whole or in shards.
public sealed class FusionEconomy
{
    public PerRarityData<int> goldCostPerRarity { get; init; } = new();
    public PerRarityData<int> goldCostPerShardPerRarity { get; init; } = new();
}

/// The diamond mine, level by level from 0 on.
public sealed class DailyDiamondsEconomy
{
    public sealed record PerLevelData(int capacity, int minutesPerDiamond, int upgradeCost);

    public IReadOnlyList<PerLevelData> levelDatas { get; init; } = [];
}

public sealed class DeckOfFateEconomy
{
    public int costPerCard { get; init; }
    public int goldPerCurrency { get; init; }
}

/// What it costs to open a chest that would take up to so long.
public sealed record ChestDiamondCostPerSecond(int upToSeconds, int diamondsCost);

/// Coins for a dragon's shard: as long as it still counts, and after that.
public sealed record CoinsPerRarity(int BaseCoins, int MaxedCoins);
