using Game.Campaign.Episodes;
using Game.Campaign.Maps;
using Game.Explore;
using Game.Rewards.Items;
using Game.Screens;
using Game.Stages;
using Infrastructure.Logging;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.Campaign.Hud;

/// Manages the map of the current episode and opens its stages.
public sealed class EpisodeScreenHUDViewModel(
    StoryMapViewModel storyMap, ISceneContextSignalBus sceneSignals, IProjectContextSignalBus signals, IEpisodeMapLookupService episodes,
    ISagaProgressManager saga, ISagaDifficultyHolder shown, IUnlockConditionsManager unlocks, CampaignBattleStageInfoViewModel.Factory stageInfos,
    IExploreOrchestrator explore)
    : SignalListenerBase
{
    EpisodeScreenHUDView view = null!;
    EpisodeMapView? mapView, nextMap;
    string? guidedStageId;

    public event Action? OnRefreshRequired;

    /// The stage or episode for which the campaign screen was opened. Shown when the map is loaded. Null if there is none.
    public CampaignSceneState? State { get; set; }

    public int? ShownEpisode => storyMap.IsDisplayingEpisode ? mapView?.EpisodeNumber : null;

    public bool ShouldShowLeftArrow => MayPageTo(ShownEpisode - 1);
    public bool ShouldShowRightArrow => MayPageTo(ShownEpisode + 1);

    /// True if all main stages of this episode are completed.
    public bool IsLandWon => mapView is { NextIncompleteMainStageNode: null };

    public bool ShouldShowHomeButton => ShownEpisode is not null || unlocks.IsUnlocked(UnlockItemType.Rovuvode);
    public bool ShouldDisplayBlitzSlider => ShownEpisode is not null && unlocks.IsUnlocked(UnlockItemType.BlitzCompletion);

    public void Init(EpisodeScreenHUDView hud) => view = hud;

    public override void Initialize()
    {
        listening.To<InternalRequestLoadEpisodeSignal>(sceneSignals, request => LoadMap(request.requestedEpisodeNumber).Forget());
        listening.To<StageOpenRequestedSignal>(sceneSignals, request => OpenStage(request.Stage));
        listening.To<MapFinishedTransitionOutSignal>(sceneSignals, signal => DropMapAfter(signal.outgoingDisplayType));
        listening.To<MapInstantTransitionSignal>(sceneSignals, signal => DropMapAfter(signal.outgoingDisplayType));
        listening.To<CampaignStageCompletedSignal>(signals, _ => OnRefreshRequired?.Invoke());
        listening.To<SagaDifficultyChangedSignal>(signals, _ =>
        {
            if (guidedStageId is not null) EndGuidance();         // the stage may be locked at the new difficulty
            OnRefreshRequired?.Invoke();
        });
    }

    public void Page(int step)
    {
        if (ShownEpisode + step is { } episode && MayPageTo(episode)) storyMap.DisplayEpisode(episode);
    }

    public void OnHomeButtonClicked() => signals.TryFire(new ToggleMainTabBarSignal(MainTabBarButtonType.Home, shouldIgnoreInvisibility: true));

    public void OpenStage(StageDescriptor stage, RewardsBoosterType booster = RewardsBoosterType.None)
    {
        if (!saga.GetOrCreateStageProgress(stage.stageId, shown.Difficulty).Unlocked) return;
        var isGuided = guidedStageId == stage.stageId;
        EndGuidance();
        signals.TryFire(new ShowBattleStageInfoSignal(stageInfos.Create(stage.stageObject!, booster), isGuided));
    }

    public void EndGuidance()
    {
        guidedStageId = null;
        view.HideTutorialHand();
    }

    /// Discards a map that is still being loaded.
    public void CancelLoading()
    {
        nextMap?.Object.Destroy();
        nextMap = null;
    }

    /// Removes an episode map that was being faded out. Otherwise it would be active again, but invisible, when the screen is reopened.
    public void Close()
    {
        CancelLoading();
        if (!storyMap.IsDisplayingEpisode) DropMap();
    }

    /// Shows the stage for which the campaign screen was opened: its dialog, or a hint at its position. Called when the episode's map is loaded.
    public void HandleInput()
    {
        (var request, State) = (State, null);
        if (request is null) return;
        var wantsDialog = request.PopScreenToShow() == CampaignSceneState.ScreenToShow.StagePopup
            || (request.stageIdToShow != "" && !request.shouldShowStageGuidance);
        if (request.shouldShowStageGuidance) ShowStageGuidance(request.stageIdToShow);
        if (!wantsDialog) return;
        if (episodes.GetDescriptorByStageId(request.stageIdToShow) is { } stage) OpenStage(stage);
        else VududuzLogger.LogError("Tried to show a stage popup which does not have a descriptor.");
    }

    bool MayPageTo(int? episode) => episode is { } number && episodes.GetEpisodeData(EpisodeType.Story, number) is { IsAvailable: true }
        && (shown.Difficulty != SagaDifficulty.Normal
            || saga.GetEpisodeUnlockStateInDifficulty(EpisodeType.Story, number, shown.Difficulty) == SagaProgressManager.EpisodeUnlockState.Unlocked);

    /// Loads the map of an episode. The previous map stays until then, and other requests are ignored.
    async Task LoadMap(int episode)
    {
        if (nextMap is not null || explore.IsInExplore) return;
        if (mapView?.EpisodeNumber != episode)
        {
            var map = nextMap = view.CreateMap(episodes.GetEpisodeData(EpisodeType.Story, episode)!,
                episodes.GetAllStagesInGame()[(EpisodeType.Story, episode)]);
            await view.Prepare(map);
            if (nextMap != map) return;
            DropMap();
            (mapView, nextMap) = (map, null);
            view.Reveal(map);
        }
        storyMap.MapReady(episode);
        sceneSignals.TryFire(new EpisodeLoadedSignal(episode, shown.Difficulty));
        HandleInput();
    }

    void ShowStageGuidance(string stageId)
    {
        var node = mapView?.FindStageNode(stageId) is { } named && mapView.IsUnlocked(named) ? named : mapView?.NextIncompleteMainStageNode;
        if (node is null) return;
        guidedStageId = node.StageDescriptor.stageId;
        mapView!.ScrollTo(node);
        view.ShowTutorialHandOnTransform(node);
    }

    void DropMapAfter(MapDisplayType outgoing)
    {
        if (outgoing == MapDisplayType.EpisodeMap) DropMap();
    }

    void DropMap()
    {
        EndGuidance();
        mapView?.Object.SetActive(false);
        mapView?.Object.Destroy();
        mapView = null;
    }
}
