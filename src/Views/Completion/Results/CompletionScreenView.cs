/*
 * Fills the result page of a stage from a `CompletionScreenPayload` and handles its home button.
 * `LoadState` is the way in: it lets the additions create their elements once, stores the payload,
 * then loads title, party, rewards and buttons in this order, and raises `Loaded` at the end.
 * Victory or defeat is derived from the stored payload, so nearly every step depends on it being
 * assigned first. The view can be loaded repeatedly, and the counter `loads` keeps an older reward
 * animation from disturbing a newer one.
 */
using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Art;
using Game.Artifacts;
using Game.Completion.Actions;
using Game.Completion.Pieces;
using Game.Completion.Titles;
using Game.Empire;
using Game.Kit;
using Game.Rewards;
using Game.Screens;
using Game.Shell;
using Game.Shell.Navigation;
using Game.Stages;
using Game.Stages.AfterBattle;
using Game.Tutorials;
using Game.Tutorials.Tags;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Completion.Results;

/// The result of a stage, with the buttons that lead to the next one.
public sealed class CompletionScreenView : BattleOutcomeView
{
    const float LostRise = 212, SideButton = 88, RewardsLead = .2f;

    [Inject] readonly IReadOnlyList<IResultScreenAddition> additions = [];
    [Inject] readonly IProjectContextSignalBus signals = null!;
    [Inject] readonly IGameSceneManager gameScenes = null!;
    [Inject] readonly ISceneNavigationService navigation = null!;
    [Inject] readonly IMultiBattleManager multiBattles = null!;

    /// <summary>
    /// Set by the first load, so that later loads don't add the same buttons again.
    /// </summary>
    bool hasAdditions;
    /// <summary>
    /// The number of the latest reward animation. An animation with a lower number no longer
    /// changes the reward area.
    /// </summary>
    int loads;

    /// Raised when the content is complete, immediately before it becomes visible.
    public event Action<CompletionScreenPayload>? Loaded;

    public required SceneObject Page { get; init; }

    /// The place for additional small buttons beside the close button of a battle's result screen.
    public required SceneObject Corner { get; init; }

    /// The rewards after a defeat, shown above the suggestions for improvement.
    public required CompletionScreenRewardAreaView consolationAreaView { get; init; }

    public required DefeatPopup defeatCards { get; init; }
    public required Label mainContentLabel { get; init; }
    public required Label centeredContentTopLabel { get; init; }
    public required Label centeredContentBottomLabel { get; init; }
    public required CompletionScreenBottomActionsView bottomActionsView { get; init; }
    public required Button homeButton { get; init; }

    public CompletionScreenPayload Payload { get; private set; } = new(CompletionScreenViewState.StageCompletion);

    /// True to celebrate a victory. Features that cover the result with their own screen set it to false when `Loaded` is raised.
    public bool ShouldCelebrate { get; set; }

    protected override CompletionScreenCharactersData? Fighters => Payload.CharactersData;
    protected override bool IsCelebrated => ShouldCelebrate;

    bool IsVictory => Payload.ViewState == CompletionScreenViewState.StageCompletion;

    /// Adds a small button beside the home button of the result screen. It is hidden until the caller shows it.
    public ActionButton AddSideButton(string name, string icon, RgbColor color)
    {
        // The index below is relative to the home button's, so 1 while that is 0, and the new
        // button follows it wherever it stands.
        var button = bottomActionsView.MainRow.IconButton(icon, color, iconSize: 60).Center(SideButton, SideButton).Hidden();
        (button.Object.Name, button.Object.Index) = (name, homeButton.Object.Index + 1);
        return button;
    }

    /// <summary>
    /// Expects a `CompletionScreenPayload`, and the cast throws for another type of payload.
    /// </summary>
    public override void LoadState(ICompletionScreenMinimalPayload state)
    {
        // This comes before the payload is used, so that the additions have subscribed to `Loaded`
        // when it is raised for the first result.
        if (!hasAdditions)
            foreach (var addition in additions) addition.AddTo(this);

        // `IsVictory` reads `Payload`, so the assignment has to precede all that follows.
        // `ShouldCelebrate` is reset for each result before `Loaded` gives its handlers the chance
        // to clear it.
        var payload = Payload = (CompletionScreenPayload)state;
        (hasAdditions, ShouldCelebrate) = (true, IsVictory);
        ShowOutcome(IsVictory);
        // A defeat's title stands higher, at 100 - 212 = -112.
        titleAreaView.Top(y: IsVictory ? 100 : 100 - LostRise);
        // Has to come before `LoadRewards`, which takes the delay of the rewards from the star
        // sequence of this title. A payload without a title gets the standard one for its outcome.
        titleAreaView.Load(payload.TitleAreaViewModel ?? (IsVictory ? ResultTitleFactory.Victory(null) : ResultTitleFactory.Defeat(null)));
        LoadParty(payload);
        LoadRewards(payload);
        TagRewards();
        bottomActionsView.Load(payload.BattleStageFlowBottomActionsViewModel, HandleOnClosed);
        homeButton.Object.SetActive(payload.ShouldShowHomeButton);
        battleStatsButton.Object.SetActive(payload.CharactersData is { StartingCharacters.Count: > 0 });
        // Raised last, so handlers find the elements loaded and can override what was set above,
        // such as the visibility of a button.
        Loaded?.Invoke(payload);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        homeButton.Clicked += GoHome;
    }

    /// <summary>
    /// Hides the label if the text is null or empty. Returns whether the label itself is active,
    /// regardless of its parents.
    /// </summary>
    static bool ShowText(Label label, string? text)
    {
        label.RichText = text ?? "";
        label.Object.SetActive(!string.IsNullOrEmpty(text));
        return label.Object.ActiveSelf;
    }

    /// <summary>
    /// Places and fills the party, and shows the cards with advice after a defeat in which someone
    /// fought.
    /// </summary>
    void LoadParty(CompletionScreenPayload payload)
    {
        heroContainer.Top(y: IsVictory ? 590 : 400);
        heroContainer.LoadCharacters(
            payload.CharactersData, IsVictory, shouldClearAvatars: multiBattles.IsMultiBattleRunning, payload.ShouldShowUpgradeButtonIfNeeded,
            payload.ShouldShowHeroUpgradeTooltip);

        // The pattern also rules out a missing party, which is why the next line may use
        // `CharactersData!`. Without permission for upgrade buttons the cards get an empty list of
        // heroes, but they are still shown.
        var givesAdvice = !IsVictory && payload.CharactersData is { StartingCharacters.Count: > 0 };
        if (givesAdvice) defeatCards.Init(payload.ShouldShowUpgradeButtonIfNeeded ? payload.CharactersData!.StartingCharacters : [], payload.Battle);
        defeatCards.Object.SetActive(givesAdvice);
    }

    /// <summary>
    /// Chooses the reward area for the outcome, fills it, and decides which texts accompany it.
    /// </summary>
    void LoadRewards(CompletionScreenPayload payload)
    {
        // The single `|` is needed: with `||`, a visible top label would skip the second call and
        // leave the lower label with the text of an earlier result.
        var hasCenteredText = ShowText(centeredContentTopLabel, payload.CenteredContentTopLabelText)
            | ShowText(centeredContentBottomLabel, payload.CenteredContentBottomLabelText);
        // Only one of the two areas serves a result. The other is hidden, since an earlier result
        // may have filled it.
        var (area, other) = IsVictory ? (rewardAreaView, consolationAreaView) : (consolationAreaView, rewardAreaView);
        other.Hidden();
        area.Load(payload.MainRewards, payload.FirstTimeOnlyRewards, payload.LabeledRewards,
            new() { shouldSortRewards = true, delay = titleAreaView.LastStarsSequenceDurationSeconds });
        // The number is raised when the animation starts, which makes those of earlier loads
        // outdated.
        _ = Run(token => PopUp(area, ++loads, token));
        // Read after `Load` and before the centred text can hide the area. A defeat whose area is
        // active therefore shows no message, even if the area is hidden two lines later.
        var isSilent = IsVictory || area.Object.ActiveSelf;
        ShowText(mainContentLabel, isSilent ? null : payload.MainContentLabelText ?? "Completion.DefeatMessage".Translate());
        // Centred text takes the place of the rewards, so this has to follow `Load`.
        if (hasCenteredText) area.Hidden();
    }

    /// Lets the empty reward area appear together with the last star, shortly before its first reward.
    async Task PopUp(CompletionScreenRewardAreaView area, int load, CancellationToken token)
    {
        // The group is reused on later loads, so that an area doesn't collect several of them.
        var group = area.Object.Get<Group>() ?? area.Object.Add(new Group());
        Show(share: 0);
        try
        {
            // With stars that take 2 seconds, the area starts to appear after 1.8 and is complete
            // at 2, when the first reward is due.
            await Loop.Delay(titleAreaView.LastStarsSequenceDurationSeconds - RewardsLead, unscaled: true, token);
            await AnimationUtils.Over(RewardsLead, Show, token, unscaled: true);
        }
        finally { Show(share: 1); }

        void Show(float share)
        {
            // The check covers the `finally` as well: an outdated animation must not make the area
            // opaque while a newer one is still waiting.
            if (load == loads) (group.Alpha, area.Object.Scale) = (share, new(.9f + .1f * Curve.Soft.At(share)));
        }
    }

    /// Marks the rewards for the tutorial that explains the first weapon.
    void TagRewards()
    {
        // Cells that already carry a tag are skipped below, because a later load may meet the same
        // cells again. The tutorial itself needs a victory with at least one weapon among the
        // rewards.
        var cells = rewardAreaView.RewardsPanel.Cells;
        this.StartsTutorial("spoils", isMatch: IsVictory && cells.Any(cell => cell.Reward is { IsArtifactReward: true, ArtifactType: ArtifactType.Weapon }));
        foreach (var cell in cells.Where(cell => cell.Object.Get<TutorialRewardTag>() is null))
            cell.Object.Add(new TutorialRewardTag
            {
                TagId = "won-piece",
                tutorialType = TutorialType.StageRewardsArtifact,
                rewardType = RewardType.Artifact,
                artifactType = ArtifactType.Weapon,
            });
    }

    /// <summary>
    /// If the main scene is not the empire scene, the kingdom scene is loaded. Otherwise a signal
    /// asks the main tab bar to switch to its home tab.
    /// </summary>
    void GoHome()
    {
        if (navigation.GetMainSceneName() != IGameSceneManager.EMPIRE_SCENE) gameScenes.LoadKingdomScene().Forget();
        else signals.TryFire(new ToggleMainTabBarSignal(MainTabBarButtonType.Home, shouldIgnoreInvisibility: true));
    }
}
