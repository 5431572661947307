using Game.Rewards.Items;

namespace Game.Campaign;

/// Asks the campaign's map to open the dialog of a stage. The given booster, which multiplies the battle's energy cost and rewards, is already selected
/// there.
public readonly record struct RequestOpenStagePopupInfoSignal(EpisodeType episodeType,
    int episodeNumber, string stageId, RewardsBoosterType rewardsBoosterType);

/// Asks the campaign's map to show an episode.
public readonly record struct InternalRequestLoadEpisodeSignal(int requestedEpisodeNumber);

/// Asks the campaign's map to move to an episode.
public readonly record struct RequestMapFocusOnEpisode(InternalRequestLoadEpisodeSignal loadEpisodeRequest);

/// Asks the campaign's map to leave the episode and show the overview of all lands, centered on this one.
public readonly record struct RequestFocusOnEpisodeNodeSignal(int episodeNumber);
