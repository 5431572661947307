/*
 * Displays the stage that an IBattleStageInfoViewModel describes and passes the player's clicks
 * back to it. UpdatePayload has to run before the screen is enabled, since it stores the view
 * model that the rest of the code reads. It then redraws the dialog through Refresh, which handles
 * header, enemies, records, rewards and start area in turn. While the dialog is on, the view model
 * can request another Refresh or the closing of the dialog, and a BattleStartingSignal closes it
 * as well. Buttons are connected once and look up the current view model on each click, so the
 * open dialog can switch to another stage.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Typography;
using Game.Bars;
using Game.Battles;
using Game.Campaign;
using Game.Dungeons;
using Game.Guides;
using Game.Kit;
using Game.Leaderboards;
using Game.Rewards;
using Game.Rewards.Probabilities;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Screens.Routing;
using Game.Screens.Tooltips;
using Game.StaticData.Icons;
using Game.Tutorials;
using Game.Widgets.Timers;
using Game.Wording;
using Infrastructure.Waiting;
using Infrastructure.Wiring;
using static Game.Stages.IBlitzVictoryCounterViewModel;

namespace Game.Stages;

/// The dialog of a stage, from which the battle is started. Independent of the mode; the view model provides everything.
public sealed class BattleStageInfoDialogView : PresentableScreen, IUIControllerView<ShowBattleStageInfoSignal>, IUpdate
{
    static readonly RewardsPanelOptions preview = new() { hideAmount = true, shouldSortRewards = true, allowProgressBar = true };

    [Inject] readonly IInfoTooltipManager tooltips = null!;
    [Inject] readonly IRewardsProbabilitiesDialogUIController probabilities = null!;
    [Inject] readonly IStageLeaderboardDialogUIController leaderboards = null!;
    [Inject] readonly MapScreensManager router = null!;
    [Inject] readonly SagaDifficultiesConfigObject difficulties = null!;
    [Inject] readonly Keyboard keyboard = null!;
    IBattleStageInfoViewModel viewModel = null!;
    /// <summary>
    /// Holds the listeners on the current view model. Subscribe disposes it before making the next
    /// one.
    /// </summary>
    IDisposable? subscription;

    public required TopPanelController currencyPanel { get; init; }
    public required SceneObject titlePlace { get; init; }
    public required Label placeText { get; init; }
    public required SimpleBadgeView subtitleTag { get; init; }
    public required Label descriptionText { get; init; }
    public required TextTimerVisuals timerText { get; init; }
    public required CharacterPreviewsContainerView enemiesContainerView { get; init; }
    public required SceneObject starsPlate { get; init; }
    public required StarsController starsController { get; init; }
    public required SceneObject bestTime { get; init; }
    public required Label bestTimeText { get; init; }
    public required BlitzVictoryCounterView blitzVictoryCounter { get; init; }
    public required WavesCounterView wavesCounter { get; init; }
    public required Label rewardsTitle { get; init; }
    public required RewardsPanel rewardsPanel { get; init; }
    public required PartyLimitationInfoView partyLimitationInfoView { get; init; }
    public required Label stageDisclaimerText { get; init; }
    public required SceneObject blockedPlace { get; init; }
    public required SceneObject tutorialHand { get; init; }
    public required ActionButton startButton { get; init; }
    public required Button guideButton { get; init; }
    public required Button infoButton { get; init; }
    public required Button leaderboardButton { get; init; }
    public required Button prevButton { get; init; }
    public required Button nextButton { get; init; }
    public required ActionButton rewardProbabilitiesButton { get; init; }

    public override bool IsFullScreen => false;
    public override TutorialScreenType? TutorialScreenType => Tutorials.TutorialScreenType.StageInfo;

    StageLeaderboardKey? LeaderboardKey => StageLeaderboardKey.TryCreate(viewModel.StageData, viewModel.Difficulty);
    /// <summary>
    /// Null if the stage has no guide. A new signal is created on each read, so RefreshStart and
    /// the click handler use separate instances.
    /// </summary>
    ShowGuideSignal? GuideRequest => viewModel.GuideData is { } guide ? new(guide, Source: "StagEnemiesPanel") : null;

    public Task PreloadBackground(IBattleStageData stage) => enemiesContainerView.PreloadBackground(stage);

    public void UpdatePayload(ShowBattleStageInfoSignal payload)
    {
        viewModel = payload.Payload;
        tutorialHand.SetActive(payload.ShouldShowBattleButtonGuidance);
        // OnEnable doesn't run again for a screen that is already on, so the listeners move to the
        // new view model here. Otherwise, OnEnable attaches them later.
        if (IsOn) Subscribe();
        Refresh();
    }

    /// <summary>
    /// Can run repeatedly, also at the view model's request. Its parts therefore hide what the
    /// current stage lacks, or else elements of the previous stage would remain.
    /// </summary>
    public void Refresh()
    {
        RefreshHeader();
        enemiesContainerView.LoadCharacters(viewModel.EnemiesToDisplay, viewModel.StageData);
        RefreshRecords();
        RefreshRewards();
        RefreshStart();
        currencyPanel.SetState(viewModel.TopPanelState);
    }

    public void Update()
    {
        if (!IsFocused) return;
        // The keys bypass the buttons, so their visibility conditions are checked again here. If
        // both keys go down in the same frame, left wins.
        if (keyboard.WentDown(Key.Left) && viewModel.ShouldShowPrevButton) HideHandAndRun(viewModel.OnPrevButtonClicked);
        else if (keyboard.WentDown(Key.Right) && viewModel.ShouldShowNextButton) HideHandAndRun(viewModel.OnNextButtonClicked);
    }

    protected override void OnCreate()
    {
        // The lambda reads viewModel when clicked. A method group would stay bound to the view
        // model that was set when the handler was added.
        startButton.Clicked += () => viewModel.OnStartButtonClicked();
        prevButton.Clicked += () => HideHandAndRun(viewModel.OnPrevButtonClicked);
        nextButton.Clicked += () => HideHandAndRun(viewModel.OnNextButtonClicked);
        // TooltipProperties can't be null for a visible button, since RefreshHeader hides it
        // otherwise. The guide and leaderboard handlers below rely on the same rule.
        infoButton.Clicked += () => HideHandAndRun(() => tooltips.ShowTooltipUsingPayload(new(infoButton.Object, viewModel.TooltipProperties!)));
        guideButton.Clicked += () => HideHandAndRun(() => router.Open(GuideRequest!));
        rewardProbabilitiesButton.Clicked += () => HideHandAndRun(ShowProbabilities);
        leaderboardButton.Clicked += () => HideHandAndRun(() =>
            leaderboards.Show(default, state: new StageLeaderboardView.State(LeaderboardKey!.Value)).Forget());
    }

    protected override void OnEnable()
    {
        Subscribe();
        // Belongs to the screen and not to a view model, so it stays outside Subscribe, which also
        // runs when the stage changes.
        ListenWhileOn<BattleStartingSignal>(CloseIfShowing);
    }

    /// <summary>
    /// The next UpdatePayload fills the panel again through RefreshRewards.
    /// </summary>
    protected override void OnScreenClosing() => rewardsPanel.Clear();

    void Subscribe()
    {
        subscription?.Dispose();
        // When the subscription is disposed, UpdatePayload has already replaced the field. The
        // local variable makes sure that the handlers are removed from the view model they were
        // added to.
        var shown = viewModel;
        subscription = ListenWhileOn(
            begin: () =>
            {
                shown.OnRefreshRequired += Refresh;
                shown.OnCloseRequested += CloseIfShowing;
                // Called after the handlers are attached, so that a refresh or closing requested
                // during this call reaches the dialog. For the same reason, the end calls
                // OnViewDisabled before detaching them.
                shown.OnViewEnabled();
            },
            end: () =>
            {
                shown.OnViewDisabled();
                shown.OnRefreshRequired -= Refresh;
                shown.OnCloseRequested -= CloseIfShowing;
            });
    }

    /// Hides the tutorial hand and runs the action. Used for everything that the player does in this dialog other than starting the battle.
    void HideHandAndRun(Action action)
    {
        tutorialHand.SetActive(false);
        action();
    }

    void ShowProbabilities()
    {
        // Without a view model for the probabilities, the click only hides the hand.
        if (viewModel.GetRewardProbabilitiesViewModel() is { } chances) probabilities.ShowWithViewModel(chances);
    }

    void RefreshHeader()
    {
        // Cleared first, since each refresh adds a new ribbon.
        titlePlace.Clear().Ribbon(viewModel.TitleText, textSize: 44).Fill();
        Write(placeText, viewModel.PlaceText);
        Write(descriptionText, viewModel.DescriptionText);
        subtitleTag.Object.SetActive(!string.IsNullOrEmpty(viewModel.SubtitleText));
        subtitleTag.Init(viewModel.SubtitleText ?? "", difficulties.UI[viewModel.Difficulty].buttonColor.ToRgbColor());
        infoButton.Object.SetActive(viewModel.TooltipProperties != null);
        leaderboardButton.Object.SetActive(LeaderboardKey != null);
        prevButton.Object.SetActive(viewModel.ShouldShowPrevButton);
        nextButton.Object.SetActive(viewModel.ShouldShowNextButton);
        timerText.Object.SetActive(viewModel.RemainingSeconds > 0);
        // Reads the field on each call, so the timer follows a later change of the view model.
        timerText.SetRefreshMethod(() => viewModel.RemainingSeconds);
    }

    void RefreshRecords()
    {
        starsPlate.SetActive(viewModel is { ShouldShowStars: true, Stars: not null });
        // Runs even while the plate is hidden, so missing stars are replaced by None.
        starsController.UpdateStars(viewModel.Stars ?? StageStars.None, viewModel.Difficulty);
        bestTime.SetActive(viewModel.ShouldShowBestTime);
        bestTimeText.Text = viewModel.BestTimeText;
        wavesCounter.Init(viewModel.StageData as RovuvodeStageData, viewModel.Difficulty);
        // A limit of 5 turns shows a counter for 5, either completed or active. Null or 0 passes
        // null instead.
        blitzVictoryCounter.Init(viewModel.BlitzMaxTurns is > 0 and var turns
            ? new StageInfoBlitzVictoryCounterViewModel(turns, viewModel.IsBlitzCompleted ? State.Completed : State.Active,
                IsTurnsOnlyBlitz: viewModel.StageData is RovuvodeStageData { IsPortalStage: true, RovuvodeCategory: RovuvodeCategory.Phantom })
            : null);
    }

    void RefreshRewards()
    {
        var (regular, firstTimeOnly, blitz) = viewModel.PossibleRewards;
        // The pattern matches only a list with at least one reward, so null and an empty list both
        // give no extra group.
        LabeledRewardsGroup[] groups = blitz is [_, ..]
            ? [new(blitz, ShouldShowFirst: true, ILabeledData.LabelType.FloatingBadge, LabelColorName: null, GameConsts.Blitz.BLITZ_REWARD_BADGE)]
            : [];
        // Label and button get the same text because only one of them is visible, depending on
        // ShouldShowProbabilitiesButton.
        rewardsTitle.Text = rewardProbabilitiesButton.Text = viewModel.RewardsTitle;
        rewardsTitle.Object.SetActive(!viewModel.ShouldShowProbabilitiesButton);
        rewardsPanel.ShowRewards(regular, firstTimeOnly, groups, preview);
        rewardProbabilitiesButton.Object.SetActive(viewModel.ShouldShowProbabilitiesButton);
    }

    void RefreshStart()
    {
        partyLimitationInfoView.Init(viewModel.PartyLimitationViewModel);
        Write(stageDisclaimerText, viewModel.StageDisclaimerText);
        guideButton.Object.SetActive(GuideRequest is { } guide && router.HasRoute(guide));
        startButton.Text = viewModel.StartButtonLeftText;
        startButton.ShowPrice(
            viewModel.ShouldShowBattleCurrencyIcon ? BattleCurrencySpriteIcons.GetBattleCurrencySprite(viewModel.BattleCurrency) : null,
            viewModel.StartButtonRightText);
        // TryBuildBlockedView both fills the emptied place and reports whether the stage is
        // blocked. The start button is visible only if it returns false.
        startButton.Object.SetActive(!viewModel.TryBuildBlockedView(blockedPlace.Clear()));
    }

    /// <summary>
    /// Hides the label for null or empty text, so optional texts need no check by the caller.
    /// </summary>
    static void Write(Label label, string? text)
    {
        label.Text = text ?? "";
        label.Object.SetActive(!string.IsNullOrEmpty(text));
    }
}
