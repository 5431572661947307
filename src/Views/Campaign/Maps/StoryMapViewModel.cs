using Engine;
using Game.Campaign.Episodes;
using Game.Campaign.Lands;
using Game.Campaign.Prizes;
using Game.Campaign.Stories;
using Infrastructure.Signals;

namespace Game.Campaign.Maps;

/// Which lands are open, and into which of them the player goes.
public sealed class StoryMapViewModel(
    ISceneContextSignalBus signals, IGameProgressManager progress, ISagaProgressManager saga, IEpisodeMapLookupService episodes,
    ISagaDifficultyHolder shown, BlitzChestCollector blitz, EpisodeStoryPresenter stories)
{
    int? divesInto;

    /// With the place on the episode's map where the camera is to end, and whether it is to be seen travelling.
    public event Action<int, ISceneElement, bool>? OnChangeFocusRequired;

    public event Action<bool>? OnLoseFocusRequired;

    public bool IsDisplayingEpisode { get; private set; }

    /// 0 on a difficulty that is locked.
    public int CurrentEpisode => progress.GetCurrentEpisodeNumber(EpisodeType.Story);

    public EpisodeMapEntry EntryOf(int episode)
    {
        var (data, record) = (episodes.GetEpisodeData(EpisodeType.Story, episode), blitz.RecordOf(episode, shown.Difficulty));
        var state = data is not { IsAvailable: true } ? StoryMapNode.EpisodeState.ComingSoon
            : episode <= CurrentEpisode ? StoryMapNode.EpisodeState.Unlocked
            : StoryMapNode.EpisodeState.Locked;
        return new(data, state, record, IsCurrent: episode == CurrentEpisode && shown.Difficulty == saga.GetMaxUnlockedDifficulty());
    }

    /// False for a land that stays closed. Who has won them all once may look at any.
    public bool TryEnter(int episode)
    {
        var mayLook = shown.Difficulty != SagaDifficulty.Normal && saga.IsDifficultyUnlocked(SagaDifficulty.Hard);
        if (episode > CurrentEpisode && !mayLook) return false;
        DisplayEpisode(episode, shouldAnimate: true);
        return true;
    }

    public void DisplayEpisode(int episode, bool shouldAnimate = false)
    {
        if (!EpisodeLandConfig.Exists(episode) || episodes.GetEpisodeData(EpisodeType.Story, episode) is not { IsAvailable: true }) return;
        var isTold = shown.Difficulty == SagaDifficulty.Normal && stories.IsDue(episode);
        if (shouldAnimate && !isTold) divesInto ??= episode;
        signals.TryFire(new InternalRequestLoadEpisodeSignal(episode));
        if (isTold) stories.ShowCutsceneIfFirstTime(new(episodeIdToShow: episode));         // last: its music goes over that of the land
    }

    /// The camera follows the map that has come, whatever was asked for meanwhile.
    public void MapReady(int episode, ISceneElement lastIsland)
    {
        var shouldAnimate = divesInto == episode && !IsDisplayingEpisode;
        (divesInto, IsDisplayingEpisode) = (null, true);
        OnChangeFocusRequired?.Invoke(episode, lastIsland, shouldAnimate);
    }

    public void LeaveEpisode(bool shouldAnimate)
    {
        divesInto = null;
        if (!IsDisplayingEpisode) return;
        IsDisplayingEpisode = false;
        OnLoseFocusRequired?.Invoke(shouldAnimate);
    }

    /// True where the screen may close.
    public bool HandleBackButtonPressed()
    {
        var mayClose = !IsDisplayingEpisode;
        LeaveEpisode(shouldAnimate: true);
        return mayClose;
    }
}

/// A land of the chart as the player finds it. It has no episode as long as none is written for it.
public sealed record EpisodeMapEntry(EpisodeData? Episode, StoryMapNode.EpisodeState State, EpisodeStarProgress Record, bool IsCurrent);
