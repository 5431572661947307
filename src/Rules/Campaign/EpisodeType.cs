/*
 * Forms lookup keys with the episode number; Story is the default.
 */
namespace Game.Campaign;

public enum EpisodeType { Story }
