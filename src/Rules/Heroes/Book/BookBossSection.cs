/*
 * Groups the boss pages; BookOfHeroes sorts the sections by these numbers.
 */
namespace Game.Heroes.Book;

public enum BookBossSection { Campaign = 0, Dungeons = 1, Phantoms = 2, MysteryIsland = 3 }
