/*
 * The property that a filter restricts; heroes and potion classes each support only some of these.
 */
namespace Game.Rewards.Personalized;

public enum SelectionStrategyFilter
{
    Rarity = 0,
    HeroFaction = 1,
    HeroId = 2,
    HeroClass = 3,
    ArtifactType = 4,
    ArtifactId = 5,
    ChestFaction = 6,
    PotionClass = 7,
    ArtifactStars = 8,
}
