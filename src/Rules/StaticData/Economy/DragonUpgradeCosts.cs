using Game.Characters;
using static Game.Wording.GameConsts.Characters;

namespace Game.StaticData.Economy;

/// The shards and gold needed for each rank of a dragon. The first rank is the price of the dragon itself.
public sealed record DragonUpgradeCosts
{
    public sealed record CostPerRank(int shardsCost, int goldCost);

    public static int MaxRank => MAX_RANK;

    public CostPerRarity GetCostPerRarity(ObjectRarity rarity) => new(rarity);

    public readonly record struct CostPerRarity(ObjectRarity Rarity)
    {
        public CostPerRank GetCostPerRank(int rank) => rank < 1 || rank > MaxRank
            ? throw new ArgumentOutOfRangeException(nameof(rank), rank - 1, "Rank out of range")
            : new(shardsCost: (10 + 10 * Rarity.RarityIndex()) * rank, goldCost: rank == 1 ? 0 : 5000 * rank * rank * (1 + Rarity.RarityIndex()));
    }
}
