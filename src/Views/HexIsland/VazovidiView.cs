using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Input;
using Engine.Layout;
using Engine.Typography;
using Game.Bars;
using Game.Battles.Map;
using Game.Campaign.Stories;
using Game.Currencies;
using Game.HexIsland.Bosses;
using Game.HexIsland.Map;
using Game.Kit;
using Game.Players;
using Game.PlayModes;
using Game.Rewards;
using Game.Rewards.Chests;
using Game.Rewards.Progressive;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Screens.Tooltips;
using Game.Sounds;
using Game.Stages;
using Game.Tutorials;
using Game.Widgets.Audio;
using Game.Widgets.FloatingLabels;
using Game.Widgets.Maps;
using Game.Widgets.Timers;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.HexIsland;

/// The screen of the Mystery Island. A click on a tile starts its battle, collects its reward, or explains why that isn't possible yet.
public sealed class VazovidiView : PresentableScreen, IUIControllerView<SpecificStageInput>
{
    const float FocusSeconds = .5f, PrizeSeconds = .9f;

    /// The currencies in the top bar of the Mystery Island's screen. Scrolls and keys can't be bought, but a click explains them.
    static readonly TopPanelState currencyPanel = new([TopPanelCurrency.VazovidiMapScrolls, TopPanelCurrency.VazovidiBossKeys], [TopPanelCurrency.Gold])
    {
        LtrShouldHidePlusSign = true,
        LtrShouldForceInteractive = true,
        HasHomeButton = true,
    };

    [Inject] readonly IVazovidiManager island = null!;
    [Inject] readonly IVazovidiDifficultyHolder shown = null!;
    [Inject] readonly IslandRewardCollector rewardCollector = null!;
    [Inject] readonly IProgressiveRewardsManager progressiveRewards = null!;
    [Inject] readonly IVazovidiProgressDataManager stars = null!;
    [Inject] readonly VazovidiStageInfoViewModel.Factory stageInfos = null!;
    [Inject] readonly IIntroTutorialManager intros = null!;
    [Inject] readonly IPlayModesManager playModes = null!;
    [Inject] readonly IUIController<CutscenePresenterSceneMessage> cutscenes = null!;
    [Inject] readonly IQuickLabelPopper labels = null!;
    [Inject] readonly IAudioManager audio = null!;
    [Inject] readonly IInfoTooltipManager tooltips = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;
    [Inject] readonly ISceneContextSignalBus sceneSignals = null!;

    SpecificStageInput stageInput = new();
    IslandVaults? islandVaults;
    long shownCycle;

    public required Button homeButton { get; init; }
    public required Button infoButton { get; init; }
    public required TopPanelController topPanel { get; init; }
    public required SceneObject title { get; init; }
    public required Label voyage { get; init; }
    public required TextTimerVisuals cycleTimer { get; init; }
    public required PinchableScrollRect scroll { get; init; }
    public required VazovidiMap map { get; init; }
    public required VazovidiBubbleView bosses { get; init; }
    public required VazovidiBubbleView vaults { get; init; }

    /// An object that is moved to a tile of the island before a tooltip about this tile is shown, so that the tooltip points there.
    public required SceneObject tooltipLocationHelper { get; init; }

    public override bool IsSingleInstance => true;

    /// Selects the requested difficulty. The requested tile is ignored if a new island has begun.
    public void UpdatePayload(SpecificStageInput payload)
    {
        island.ResetForNextCycleIfNeeded();
        stageInput = island.InitializeCycleIfNeeded() ? payload with { TilePos = null } : payload;
        if (payload.Difficulty is { } difficulty) shown.Difficulty = difficulty;
    }

    public override void OnLeftStackEmptyAfterBackButtonClose() => signals.TryFireEmpty<ShowPlayModesScreenSignal>();

    protected override void OnCreate()
    {
        homeButton.Clicked += () => signals.TryFire(new ToggleMainTabBarSignal(MainTabBarButtonType.Home, shouldIgnoreInvisibility: true));
        infoButton.Clicked += () => signals.TryFire(new ShowIslandInfoSignal());
        bosses.Button.Clicked += () => signals.TryFire(new ShowVazovidiBossesScreenSignal());
        vaults.Button.Clicked += AskAboutVaults;
        map.OnTileClicked += HandleTileClicked;
        Listen<VazovidiDifficultyChangedSignal>(() => Refresh(shouldFocus: IsOn));
        Listen<VazovidiShowForceCloseDialogSignal>(ShowForceCloseDialog);
        Listen<VazovidiFocusOnTileSignal>(focus => FocusOnTile(focus.TilePosition));
    }

    protected override void OnEnable()
    {
        ListenWhileOn<BackButtonPressedSignal>(StackManager.HandleBackPressed, sceneSignals);
        topPanel.SetState(currencyPanel);
        cycleTimer.SetRefreshMethod(() => island.IsCycleValid() ? island.CycleSecondsLeft() : 0,
            executeOnSet: false, onTimerFinished: ShowForceCloseDialog, isStrict: true);
        intros.TryPlayTutorial(IntroTutorialType.VazovidiFeature, runWhenDone: TryShowCutscene);
        playModes.MarkAsVisitedIfNeeded(PlayModeType.Vazovidi);
    }

    /// Updates the map of the hex island when the player returns to it, since a battle may have changed it.
    protected override void OnGainedFocus()
    {
        var isNew = shownCycle != island.CurrentCycleEnd;
        shownCycle = island.CurrentCycleEnd;
        if (isNew) Load(island.CurrentMap);
        Refresh(shouldFocus: false);
        if (stageInput.TilePos is { } wanted) scroll.FocusOnChild(ScrollPositionOf(wanted));
        else if (isNew) scroll.FocusOnChild(ScrollPositionOf(island.GetTileToFocus(island.CurrentMap.StartTile)));
    }

    void Load(VazovidiMapData mapData)
    {
        map.Load(mapData);
        islandVaults = new(mapData, progressiveRewards);
    }

    void Refresh(bool shouldFocus)
    {
        island.InitMapDataIfNeeded(island.CurrentMap);
        map.Refresh();
        title.ShowTitle(island.CurrCycleData.LocalizedTitle);
        voyage.Text = $"{"Vazovidi.Cycle".Translate()} {island.CurrCycleData.analyticsName}";
        var color = stars.GetSagaDifficultyColor(shown.Difficulty);
        bosses.Show(island.CurrentMap.Bosses.Select(tile => island.IsTileCompleted(tile.Position)), color);
        vaults.Show(islandVaults?.Tiles.Select(tile => island.IsTileCompleted(tile.Position)) ?? [], color,
            islandVaults?.DefinitionOn(shown.Difficulty)?.bubbleSprite);
        if (shouldFocus) FocusOnTile(island.GetTileToFocus(island.CurrentMap.StartTile));
    }

    void FocusOnTile(GridPosition place) => scroll.SmoothFocusOnChild(ScrollPositionOf(place), FocusSeconds).Forget();

    /// The position to scroll to, so that the tile is in the centre of the area that isn't covered by the controls.
    Vector2 ScrollPositionOf(GridPosition tile) => map.GetTileWorldPosition(tile) + new Vector2(SidePanelLayout.CoveredBy(this) / 2, 0);

    void HandleTileClicked(GridPosition place)
    {
        if (scroll.IsPinching) return;
        if (!island.IsCycleValid())
        {
            ShowForceCloseDialog();
            return;
        }
        if (island.CurrentMap.GetTileData(place) is not { } tile) return;
        if (island.IsTileCompleted(place) && !tile.IsBossStage) Say(place, "Vazovidi.Completed", nameof(Effects.Deselect));
        else if (!tile.IsStageTile) TakeOrExplain(place);
        else if (!island.IsTileAvailable(place, isTileReplayable: tile.IsBossStage)) Say(place, "Vazovidi.Locked", nameof(Effects.Inspect));
        else OpenStage(tile);
    }

    void OpenStage(VazovidiMapTileData tile)
    {
        if (tile.IsRulesStage) intros.TryPlayTutorial(IntroTutorialType.VazovidiTowerStage);
        else if (tile.IsBossStage) intros.TryPlayTutorial(IntroTutorialType.VazovidiBossStage);
        signals.Fire(new ShowBattleStageInfoSignal(stageInfos.Create(tile)));
        audio.PlayEffect(new(nameof(Effects.Select)));
    }

    void TakeOrExplain(GridPosition place)
    {
        var grantedRewards = rewardCollector.Take(place);
        if (grantedRewards is [var one, ..])
        {
            if (!rewardCollector.PrizeAt(place)!.IsProgressiveReward) ShowPopReward(place, one).Forget();
            Refresh(shouldFocus: false);
            return;
        }
        if (rewardCollector.PrizeAt(place) is not { } prize) return;
        audio.PlayEffect(new(nameof(Effects.Deselect)));
        if (prize.IsProgressiveReward) signals.TryFire(new ShowProgressiveRewardDialogSignal(prize.itemId, new(prize.amount, prize.amount)));
        else tooltips.ShowForReward(prize, TooltipAnchor(place), map.GetTileSprite(place), shouldShowAmount: true, subUID: place);
    }

    /// Shows the received reward at its tile on the Mystery Island, then animates it towards the top bar.
    async Task ShowPopReward(GridPosition place, PlayerReward reward)
    {
        var cell = QuickRewardCell.LoadQuickReward(reward, this, this.ToLocal(map.GetTileWorldPosition(place)));
        await Loop.Delay(PrizeSeconds, unscaled: true, cell.DestroyToken);
        var (left, right) = this.PointBounds;
        signals.TryFire(new CompletionRewardsProxySnapshotSignal(
            [RewardSnapshot.Of(cell) with { predefinedTargetScreenPoint = new((left.X + right.X) / 2, ScreenBarElements.CurrencyPanelHeight / 2),
                forceCustomTarget = true }]));
        cell.Object.Destroy();
    }

    /// Shows the possible content of the vaults, the most valuable reward tiles of the island, at this difficulty.
    void AskAboutVaults()
    {
        if (islandVaults?.ContentsOn(shown.Difficulty) is { } contents) signals.TryFire(contents);
    }

    void Say(GridPosition place, string key, string sound)
    {
        audio.PlayEffect(new(sound));
        labels.PopQuickLabel(TooltipAnchor(place), key.Translate(), playSound: false);
    }

    /// Moves the object for tooltips to a tile. It isn't part of the map, so that tooltips aren't scaled with it.
    SceneObject TooltipAnchor(GridPosition place)
    {
        tooltipLocationHelper.WorldPosition = map.GetTileWorldPosition(place);
        return tooltipLocationHelper;
    }

    /// Shows the story of the Mystery Island's current island when the player visits it for the first time. Does nothing if that island has just ended.
    void TryShowCutscene()
    {
        if (island.IsCycleValid() && island.ShouldAttemptCutsceneAndMark() && IslandIntroConfig.Of(island.CurrCycleData) is { } story)
            cutscenes.Show(story).Forget();
    }

    /// Tells the player that the Mystery Island's current island is no longer available, and closes all of its screens.
    void ShowForceCloseDialog()
    {
        cycleTimer.SetRefreshMethod(() => 0, executeOnSet: false);
        PresentableScreen[] open = [.. Enumerable.Range(0, StackManager.ScreenCount).Select(StackManager.GetScreenAt)];
        foreach (var screen in open.Where(screen => screen is VazovidiBossesScreenView or VazovidiInfoPopupView)) screen.CloseIfShowing();
        var dialog = CharacterAlertDialog.LoadOkDialog("Vazovidi.CycleEndedText".Translate(), "Faction.MysteryIsland".Translate());
        dialog.DisableDismissAndClose();
        dialog.onAccept += () => StackManager.CloseAllScreens();
    }
}
