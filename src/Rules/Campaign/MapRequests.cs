using Game.Rewards.Items;

namespace Game.Campaign;

/// Asks the map for the dialog of a stage, with a booster chosen already.
public readonly record struct RequestOpenStagePopupInfoSignal(EpisodeType episodeType,
    int episodeNumber, string stageId, RewardsBoosterType rewardsBoosterType);

/// Asks the map to show an episode.
public readonly record struct InternalRequestLoadEpisodeSignal(int requestedEpisodeNumber);

/// Asks the map to travel there.
public readonly record struct RequestMapFocusOnEpisode(InternalRequestLoadEpisodeSignal loadEpisodeRequest);

/// Asks the map to come up to the chart, above this land.
public readonly record struct RequestFocusOnEpisodeNodeSignal(int episodeNumber);
