using Game.Rewards.Items;

namespace Game.Campaign;

/// Asks the campaign's map to open the dialog of a stage, with a booster already selected.
public readonly record struct RequestOpenStagePopupInfoSignal(EpisodeType episodeType,
    int episodeNumber, string stageId, RewardsBoosterType rewardsBoosterType);

/// Asks the campaign's map to show an episode.
public readonly record struct InternalRequestLoadEpisodeSignal(int requestedEpisodeNumber);

/// Asks the campaign's map to move to an episode.
public readonly record struct RequestMapFocusOnEpisode(InternalRequestLoadEpisodeSignal loadEpisodeRequest);

/// Asks the campaign's map to leave the episode and show the overview of all lands, centered on this one.
public readonly record struct RequestFocusOnEpisodeNodeSignal(int episodeNumber);
