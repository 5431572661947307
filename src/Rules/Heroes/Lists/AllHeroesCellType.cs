/*
 * Tells which kind of cell a hero list shows.
 */
namespace Game.Heroes.Lists;

public enum AllHeroesCellType { Default = 0, GetMoreHeroes = 1, HeroSoul = 2, Xp = 3, SkillScroll = 4, DragonFood = 5 }
