/*
 * Numbers the souls so that a rank minus one gives its soul.
 */
namespace Game.Altars;

public enum HeroSoulType { Rank1 = 0, Rank2 = 1, Rank3 = 2, Rank4 = 3, Rank5 = 4, Mega = 5 }
