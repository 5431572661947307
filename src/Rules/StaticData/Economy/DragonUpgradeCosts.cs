using Game.Characters;

namespace Game.StaticData.Economy;

/// What each rank of a dragon costs. Its first rank is the dragon itself.
public sealed record DragonUpgradeCosts
{
    public sealed record CostPerRank(int shardsCost, int goldCost);

    public static int MaxRank => 6;

    public CostPerRank GetCost(ObjectRarity rarity, int rank) => new(
        shardsCost: (10 + 10 * rarity.RarityIndex()) * rank,
        goldCost: rank == 1 ? 0 : 5000 * rank * rank * (1 + rarity.RarityIndex()));
}
