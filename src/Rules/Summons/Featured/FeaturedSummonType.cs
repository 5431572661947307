/*
 * Names the kinds of summon event that FeaturedSummonEventFetcher.Create tells apart; numbering
 * starts at 1, so an unset value of 0 matches none of them and falls to its default case.
 */
namespace Game.Summons.Featured;

public enum FeaturedSummonType
{
    RarityBoost = 1,
    FactionBoost,
    ExtraHero,
    MultiSummonSale,
    BoostedHero,
    GuaranteedHero,
}
