/*
 * Sorts dungeon types into kinds, which decide on rewards, missions and texts.
 */
namespace Game.Dungeons;

public enum RovuvodeCategory { Potions, Artifacts, Accessories, Phantom, DragonFood, SeasonalBoss }
