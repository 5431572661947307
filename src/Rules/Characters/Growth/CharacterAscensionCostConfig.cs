using Game.Rewards.Items;

namespace Game.Characters.Growth;

/// The price of ascending a hero, which improves one of his stars: potions of his own class, and potions of courage.
public sealed class CharacterAscensionCostConfig
{
    public PotionType classedPotionType { get; init; }
    public int classedPotionsNeeded { get; init; }
    public PotionType couragePotionType { get; init; }
    public int couragePotionsNeeded { get; init; }
}
