namespace Game.Rewards.Personalized;

/// The choices that are remembered when personalized rewards are determined, so that rewards of the same group fit together, for example a hero and potions
/// for his class.
public enum CacheKey
{
    Hero = 0,
    ChestFactionAndLevel = 1,
    HeroFaction = 2,
    Artifact = 3,
    HeroClass = 4,
    ChestRarity = 6,
    PotionItemId = 7,
}
