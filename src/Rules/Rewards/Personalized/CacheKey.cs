namespace Game.Rewards.Personalized;

/// The kinds of choices that are remembered for personalized rewards.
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
