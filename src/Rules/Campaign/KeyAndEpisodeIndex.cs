/*
 * Pairs an episode type with an index, compared by value.
 */
namespace Game.Campaign;

public record struct KeyAndEpisodeIndex(EpisodeType EpisodeType, int EpisodeIndex);
