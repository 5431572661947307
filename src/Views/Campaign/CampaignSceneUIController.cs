using Game.Campaign.Episodes;
using Game.Campaign.Stories;
using Game.Characters;
using Game.Explore;
using Game.Heroes.Card;
using Game.PartySelection;
using Game.Players;
using Game.PlayModes;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Screens.Routing;
using Game.Stages;
using Infrastructure.Waiting;

namespace Game.Campaign;

/// Opens the campaign. If the player comes to an episode for the first time, its story is shown before.
public sealed class CampaignSceneUIController(
    UIControllerInjectedDependencies deps, IGameProgressManager progress, ISagaProgressManager saga, IEpisodeMapLookupService episodes,
    ISagaDifficultyHolder shown, EpisodeStoryPresenter stories, IExploreZonesManager exploreZones, IExploreOrchestrator explore,
    IScreensStackManager stack, ILocalPlayerProvider players)
    : AbstractUIController<CampaignSceneView, VoidPayload>(deps, CampaignScene.Name), ICampaignSceneUIController, IPriorityPreloadScreen,
        IRoute<ShowCampaignSignal>, IRoute<RequestMapFocusOnEpisode>, IRoute<RequestOpenStagePopupInfoSignal>
{
    /// When a new player reaches this stage of the first episode, the campaign opens with the map of all episodes instead of the episode's own map.
    const int FirstStageFromTheChart = 3;

    bool isOpening;

    public int PreloadOrder => 65;

    protected override bool ShouldClearScreenStackOnOpen => true;
    protected override bool ShouldReleaseUnusedScreens => true;
    protected override IReadOnlyList<string> DependenciesToPreload
        => [HeroCardScene.Name, BattleStageInfoScene.Name, PartySelectionScene.Name, CutscenePresenterScene.Name];

    public override void Initialize()
    {
        base.Initialize();
        Listen<CampaignCutsceneCompletedSignal>(signal => Show(signal.campaignSceneState).Forget());
    }

    public async Task Show(CampaignSceneState? state = null)
    {
        if (isOpening || IsInExplore || TryStartExploreFromCurrentZone()) return;
        state ??= GetDefaultState();
        if ((state.difficulty ?? HardestOpen(state.stageIdToShow)) is { } difficulty) shown.Difficulty = difficulty;
        // this difficulty can be selected before any of its episodes is unlocked
        if (!saga.IsDifficultyUnlocked(shown.Difficulty)) state = GetDefaultState();
        if (!state.ShowStoryMap && stories.ShowCutsceneIfFirstTime(state)) return;
        isOpening = true;
        try { await Show(new VoidPayload(), state: state); }
        finally { isOpening = false; }
    }

    public bool IsInExplore => explore.IsInExplore;

    public Task EndExplore() => IsInExplore ? explore.EndExplore() : Task.CompletedTask;

    public bool TryStartExploreFromCurrentZone()
    {
        if (exploreZones.GetCurrentExploreZoneData() is not { } zone) return false;
        stack.CloseAllScreens();
        if (IsStoryDueBefore(zone) && stories.ShowCutsceneIfFirstTime(new(episodeIdToShow: zone.relatedCampaignEpisode))) return true;
        var key = progress.GetPartyKeyForLand(zone.relatedCampaignEpisode);
        var party = new List<ICharacter>(IPlayer.PARTY_MAX_SIZE);
        key = PlayerPartyKeyProvider.Combine(key, progress.GetLastPickedPartyPreset(key));
        progress.GetParty(key, party, withAssignDefault: true, adjustPositions: true);
        // all heroes of the previous party can be gone
        if (party.Count == 0) party.AddRange(players.LocalPlayer!.AllCharacters.Where(hero => !hero.IsDragon).SortByPower().Take(IPlayer.PARTY_MAX_SIZE));
        // a friend who has joined on the way keeps his place, even if many heroes were summoned since
        party.AddRange(progress.GetNewcomers(key).Where(hero => !hero.IsDragon).Except(party).Take(IPlayer.PARTY_MAX_SIZE - party.Count).ToList());
        explore.StartExplore(new(zone, party));
        return true;
    }

    /// True if the story of the land's episode may be shown before the player explores the land. Not for the first land, or if the player was already
    /// exploring when he closed the game.
    bool IsStoryDueBefore(ExploreZoneData zone) => zone.relatedCampaignEpisode > 1 && !players.LocalPlayer!.data.shouldLoadIntoExplore;

    public Task Open(ShowCampaignSignal signal) => Show();

    public Task Open(RequestMapFocusOnEpisode signal) => Show(new CampaignSceneState(episodeIdToShow: signal.loadEpisodeRequest.requestedEpisodeNumber));

    public Task Open(RequestOpenStagePopupInfoSignal signal) =>
        TryStartExploreFromCurrentZone()
            || episodes.GetDescriptorByStageId(signal.stageId) is { } stage && view?.TryOpenStage(stage, signal.rewardsBoosterType) == true
            ? Task.CompletedTask
            : Show(new CampaignSceneState(CampaignSceneState.ScreenToShow.StagePopup, signal.stageId, signal.episodeNumber));

    /// The highest difficulty at which a stage is unlocked. Null if it is already unlocked at the current one, or at none.
    SagaDifficulty? HardestOpen(string stageId)
    {
        return stageId == "" || IsOpen(shown.Difficulty)
            ? null : SagaDifficultyExtensions.SortedDifficulties.Where(IsOpen).Cast<SagaDifficulty?>().LastOrDefault();

        bool IsOpen(SagaDifficulty difficulty) => saga.GetOrCreateStageProgress(stageId, difficulty).Unlocked;
    }

    /// What the campaign shows if nothing specific is requested: the current episode, or the map of all lands for players who have got further. Also selects
    /// the highest unlocked difficulty.
    CampaignSceneState GetDefaultState()
    {
        var isNewcomer = episodes.GetDescriptorByStageId(
            progress.GetCurrentPartyLocationStageID(EpisodeType.Story)) is { stageNumber: FirstStageFromTheChart } stage
            && progress.GetOrCreateStageProgress(stage.stageId).AttemptsCount == 0;
        shown.Difficulty = saga.GetMaxUnlockedDifficulty();
        var episode = progress.GetCurrentEpisodeNumber(EpisodeType.Story);
        var isAdvanced = episode > 1 || shown.Difficulty != SagaDifficulty.Normal;
        return new(episodeIdToShow: isNewcomer && !isAdvanced ? CampaignSceneState.NoEpisode : episode) { ShowStoryMap = !isNewcomer && isAdvanced };
    }
}
