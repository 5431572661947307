using Game.StaticData.Tables;

namespace Game.StaticData.Economy;

/// The gold needed to fuse heroes, or to fuse their shards.
public sealed class FusionEconomy
{
    public PerRarityData<int> goldCostPerRarity { get; init; } = new();
    public PerRarityData<int> goldCostPerShardPerRarity { get; init; } = new();
}

/// The capacity, speed and price of each level of the diamond mine.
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

/// The price for opening a chest immediately if its remaining waiting time is at most upToSeconds.
public sealed record ChestDiamondCostPerSecond(int upToSeconds, int diamondsCost);

/// The dragon shop's coins that the player gets for each summoned shard of a dragon: BaseCoins while the dragon can still gain ranks, MaxedCoins afterwards.
public sealed record CoinsPerRarity(int BaseCoins, int MaxedCoins);
