using Game.Rewards.Items;
using Game.StaticData.Tables;

namespace Game.Characters.Growth;

/// The potions that a hero's training costs, for each of his `heroPoints` in order.
public sealed class HeroPointsCostConfig
{
    public PerRarityData<IReadOnlyList<HeroPointCost>?> HeroPointCosts { get; init; } = new();

    /// The potions that it costs to raise a hero's `heroPoints`, which he gains by training, from the previous number to this one. Null if that isn't
    /// possible with potions.
    public HeroPointCost? GetPotionsCostFor(ObjectRarity characterRarity, int point) => HeroPointCosts[characterRarity]?.ElementAtOrDefault(point - 1);
}

public sealed record HeroPointCost(int Cost, PotionType PotionType);
