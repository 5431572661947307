using Game.Campaign.Episodes;
using Game.Campaign.Lands;
using Game.Campaign.Prizes;
using Game.Campaign.Stories;
using Infrastructure.Signals;

namespace Game.Campaign.Maps;

/// The state of the story map: which episodes are unlocked, and which one is opened.
public sealed class StoryMapViewModel(
    ISceneContextSignalBus signals, IGameProgressManager progress, ISagaProgressManager saga, IEpisodeMapLookupService episodes,
    ISagaDifficultyHolder shown, QuickVictoryChestCollector quickVictoryChests, EpisodeStoryPresenter stories)
{
    int? openingEpisode;

    /// Raised to move the camera into an episode. Passes its number and whether the movement is animated.
    public event Action<int, bool>? OnChangeFocusRequired;

    public event Action<bool>? OnLoseFocusRequired;

    public bool IsDisplayingEpisode { get; private set; }

    /// The number of the current episode. 0 if the current difficulty is locked.
    public int CurrentEpisode => progress.GetCurrentEpisodeNumber(EpisodeType.Story);

    public StoryMapEpisode EntryOf(int episode)
    {
        var (data, record) = (episodes.GetEpisodeData(EpisodeType.Story, episode), quickVictoryChests.RecordOf(episode, shown.Difficulty));
        var state = data is not { IsAvailable: true } ? StoryMapNode.EpisodeState.ComingSoon
            : episode <= CurrentEpisode ? StoryMapNode.EpisodeState.Unlocked
            : StoryMapNode.EpisodeState.Locked;
        return new(data, state, record, IsCurrent: episode == CurrentEpisode && shown.Difficulty == saga.GetMaxUnlockedDifficulty());
    }

    /// Opens an episode's map. False if it is locked. When the player has selected a difficulty above Normal and unlocked Hard, he can also look at episodes
    /// that he hasn't reached yet.
    public bool TryEnter(int episode)
    {
        var canPreview = shown.Difficulty != SagaDifficulty.Normal && saga.IsDifficultyUnlocked(SagaDifficulty.Hard);
        if (episode > CurrentEpisode && !canPreview) return false;
        DisplayEpisode(episode, shouldAnimate: true);
        return true;
    }

    public void DisplayEpisode(int episode, bool shouldAnimate = false)
    {
        if (!EpisodeLandConfig.Exists(episode) || episodes.GetEpisodeData(EpisodeType.Story, episode) is not { IsAvailable: true }) return;
        var isReported = shown.Difficulty == SagaDifficulty.Normal && stories.IsDue(episode);
        if (shouldAnimate && !isReported) openingEpisode ??= episode;
        signals.TryFire(new InternalRequestLoadEpisodeSignal(episode));
        // after the map, so that the story's music replaces that of the map
        if (isReported) stories.ShowCutsceneIfFirstTime(new(episodeIdToShow: episode));
    }

    /// Called when an episode's map is loaded. Moves the camera from the story map into this episode, even if another one was requested meanwhile.
    public void MapReady(int episode)
    {
        var shouldAnimate = openingEpisode == episode && !IsDisplayingEpisode;
        (openingEpisode, IsDisplayingEpisode) = (null, true);
        OnChangeFocusRequired?.Invoke(episode, shouldAnimate);
    }

    public void LeaveEpisode(bool shouldAnimate)
    {
        openingEpisode = null;
        if (!IsDisplayingEpisode) return;
        IsDisplayingEpisode = false;
        OnLoseFocusRequired?.Invoke(shouldAnimate);
    }

    /// Returns from an episode to the story map with all episodes. True if that map was already shown, so that the screen can close.
    public bool HandleBackButtonPressed()
    {
        var mayClose = !IsDisplayingEpisode;
        LeaveEpisode(shouldAnimate: true);
        return mayClose;
    }
}

/// An episode on the story map. `Episode` is null if its content doesn't exist yet.
public sealed record StoryMapEpisode(EpisodeData? Episode, StoryMapNode.EpisodeState State, EpisodeStarProgress Record, bool IsCurrent);
