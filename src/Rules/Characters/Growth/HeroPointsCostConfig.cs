using Game.Rewards.Items;
using Game.StaticData.Tables;

namespace Game.Characters.Growth;

/// The potions that a hero's points cost, the first point first.
public sealed class HeroPointsCostConfig
{
    public PerRarityData<IReadOnlyList<HeroPointCost>?> HeroPointCosts { get; init; } = new();

    /// Points count from 1. None for a point that potions can't buy.
    public HeroPointCost? GetPotionsCostFor(ObjectRarity characterRarity, int point) => HeroPointCosts[characterRarity]?.ElementAtOrDefault(point - 1);
}

public sealed record HeroPointCost(int Cost, PotionType PotionType);
