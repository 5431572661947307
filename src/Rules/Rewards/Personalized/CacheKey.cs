namespace Game.Rewards.Personalized;

/// What kind of thing a remembered choice was.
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
