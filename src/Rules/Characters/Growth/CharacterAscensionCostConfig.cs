using Game.Rewards.Items;

namespace Game.Characters.Growth;

/// The price of an ascension: potions of the character's own class, and potions of courage.
public sealed class CharacterAscensionCostConfig
{
    public PotionType classedPotionType { get; init; }
    public int classedPotionsNeeded { get; init; }
    public PotionType couragePotionType { get; init; }
    public int couragePotionsNeeded { get; init; }
}
