/*
 * Lists the main tabs; their numbers serve as indices into the bar's tabs and badges.
 */
namespace Game.Screens;

public enum MainTabBarButtonType { Shop = 0, Heroes = 1, Home = 2, Quests = 3, Guild = 4 }
