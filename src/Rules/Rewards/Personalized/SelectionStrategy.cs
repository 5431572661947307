namespace Game.Rewards.Personalized;

/// How a reward chooses what suits the player.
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
