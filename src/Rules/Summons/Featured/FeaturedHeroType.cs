/*
 * Tells apart the kinds of featured hero. Keep the explicit numbers, since FeaturedHeroData stores
 * them.
 */
namespace Game.Summons.Featured;

public enum FeaturedHeroType
{
    Random = 0,
    ExplicitHero = 1,
    MissingHero = 3,
}
