namespace Game.Rewards.Personalized;

/// How a personalized reward is chosen for the player, for example a random hero whom he doesn't have yet.
public enum SelectionStrategy
{
    None = 0,
    RandomHero = 1,
    RandomArtifact = 3,
    RandomMissingHero = 4,
    RandomOwnedHero = 5,
    OwnedStrongestHero = 6,
    OwnedMostUsedHero = 7,
    PotionHeroClassMatch = 8,
    PotionClassByStrongestHero = 9,
    RandomPotionClass = 10,
}
