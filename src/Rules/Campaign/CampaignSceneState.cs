namespace Game.Campaign;

/// What the campaign screen shows when it opens. Each part is cleared as soon as it has been shown.
public sealed class CampaignSceneState(
    CampaignSceneState.ScreenToShow screenToShow = CampaignSceneState.ScreenToShow.None, string stageIdToShow = "",
    int episodeIdToShow = CampaignSceneState.NoEpisode, SagaDifficulty? difficulty = null, bool shouldShowStageGuidance = false)
{
    public const int NoEpisode = -1;

    public enum ScreenToShow { None, StagePopup }

    public ScreenToShow screenToShow { get; private set; } = screenToShow;
    public string stageIdToShow { get; } = stageIdToShow;
    public int EpisodeIdToShow { get; private set; } = episodeIdToShow;
    public SagaDifficulty? difficulty { get; } = difficulty;

    /// True if a tutorial hand points at the stage.
    public bool shouldShowStageGuidance { get; } = shouldShowStageGuidance;

    /// True to show the story map with all episodes instead of the map of a single episode.
    public bool ShowStoryMap { get; set; }

    public ScreenToShow PopScreenToShow()
    {
        (var wanted, screenToShow) = (screenToShow, ScreenToShow.None);
        return wanted;
    }

    public int PopEpisodeIndexToShow()
    {
        (var wanted, EpisodeIdToShow) = (EpisodeIdToShow, NoEpisode);
        return wanted;
    }
}
