using Game.Rewards.Items;
using Game.StaticData.Tables;

namespace Game.Characters.Growth;

/// The potions that each hero point costs, in order.
public sealed class HeroPointsCostConfig
{
    public PerRarityData<IReadOnlyList<HeroPointCost>?> HeroPointCosts { get; init; } = new();

    /// The price of a hero point, counted from 1. Null if it can't be bought with potions.
    public HeroPointCost? GetPotionsCostFor(ObjectRarity characterRarity, int point) => HeroPointCosts[characterRarity]?.ElementAtOrDefault(point - 1);
}

public sealed record HeroPointCost(int Cost, PotionType PotionType);
