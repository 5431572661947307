using Engine;
using Engine.Building;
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

/// A stage's end, and where to go from here.
public sealed class CompletionScreenView : BattleOutcomeView
{
    const float LostRise = 212, SideButton = 88;

    [Inject] readonly IReadOnlyList<IResultScreenAddition> additions = [];
    [Inject] readonly IProjectContextSignalBus signals = null!;
    [Inject] readonly IGameSceneManager gameScenes = null!;
    [Inject] readonly ISceneNavigationService navigation = null!;
    [Inject] readonly IMultiBattleManager multiBattles = null!;

    bool hasAdditions;

    /// All is in place, and about to be seen.
    public event Action<CompletionScreenPayload>? Loaded;

    public required SceneObject Page { get; init; }

    /// Beside the button that closes it, for small buttons of others.
    public required SceneObject Corner { get; init; }

    /// What a defeat brings stands above the ways to grow.
    public required CompletionScreenRewardAreaView consolationAreaView { get; init; }

    public required DefeatPopup defeatCards { get; init; }
    public required Label mainContentLabel { get; init; }
    public required Label centeredContentTopLabel { get; init; }
    public required Label centeredContentBottomLabel { get; init; }
    public required CompletionScreenBottomActionsView bottomActionsView { get; init; }
    public required Button homeButton { get; init; }

    public CompletionScreenPayload Payload { get; private set; } = new(CompletionScreenViewState.StageCompletion);

    /// Whoever covers a victory with something of his own turns it off, when it is loaded.
    public bool ShouldCelebrate { get; set; }

    protected override CompletionScreenCharactersData? Fighters => Payload.CharactersData;
    protected override bool IsCelebrated => ShouldCelebrate;

    bool IsVictory => Payload.ViewState == CompletionScreenViewState.StageCompletion;

    /// After the way home, and so narrow that the words beside it stay large; out of sight until its owner shows it.
    public ActionButton AddSideButton(string name, string icon, Tone tone)
    {
        var button = bottomActionsView.MainRow.IconButton(icon, tone, iconSize: 60).Center(SideButton, SideButton).Hidden();
        (button.Object.Name, button.Object.Index) = (name, homeButton.Object.Index + 1);
        return button;
    }

    public override void LoadState(ICompletionScreenMinimalPayload state)
    {
        if (!hasAdditions)
            foreach (var addition in additions) addition.AddTo(this);

        var payload = Payload = (CompletionScreenPayload)state;
        (hasAdditions, ShouldCelebrate) = (true, IsVictory);
        ShowOutcome(IsVictory);
        titleAreaView.Top(y: IsVictory ? 100 : 100 - LostRise);
        titleAreaView.Load(payload.TitleAreaViewModel ?? (IsVictory ? ResultTitleFactory.Victory(null) : ResultTitleFactory.Defeat(null)));
        LoadParty(payload);
        LoadRewards(payload);
        TagSpoils();
        bottomActionsView.Load(payload.BattleStageFlowBottomActionsViewModel, HandleOnClosed);
        homeButton.Object.SetActive(payload.ShouldShowHomeButton);
        battleStatsButton.Object.SetActive(payload.CharactersData is { StartingCharacters.Count: > 0 });
        Loaded?.Invoke(payload);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        homeButton.Clicked += GoHome;
    }

    static bool Tell(Label label, string? text)
    {
        label.RichText = text ?? "";
        label.Object.SetActive(!string.IsNullOrEmpty(text));
        return label.Object.ActiveSelf;
    }

    void LoadParty(CompletionScreenPayload payload)
    {
        heroContainer.Top(y: IsVictory ? 590 : 400);
        heroContainer.LoadCharacters(
            payload.CharactersData, IsVictory, shouldClearAvatars: multiBattles.IsMultiBattleRunning, payload.ShouldShowUpgradeButtonIfNeeded,
            payload.ShouldShowHeroUpgradeTooltip);

        var givesAdvice = !IsVictory && payload.CharactersData is { StartingCharacters.Count: > 0 };
        if (givesAdvice) defeatCards.Init(payload.ShouldShowUpgradeButtonIfNeeded ? payload.CharactersData!.StartingCharacters : [], payload.Battle);
        defeatCards.Object.SetActive(givesAdvice);
    }

    void LoadRewards(CompletionScreenPayload payload)
    {
        var hasCenteredText = Tell(centeredContentTopLabel, payload.CenteredContentTopLabelText)
            | Tell(centeredContentBottomLabel, payload.CenteredContentBottomLabelText);
        var (area, other) = IsVictory ? (rewardAreaView, consolationAreaView) : (consolationAreaView, rewardAreaView);
        other.Hidden();
        area.Load(payload.MainRewards, payload.FirstTimeOnlyRewards, payload.LabeledRewards,
            new() { shouldSortRewards = true, delay = titleAreaView.LastStarsSequenceDurationSeconds });
        var isSilent = IsVictory || area.Object.ActiveSelf;
        Tell(mainContentLabel, isSilent ? null : payload.MainContentLabelText ?? "Completion.DefeatMessage".Translate());
        if (hasCenteredText) area.Hidden();
    }

    /// The first weapon deserves a word.
    void TagSpoils()
    {
        var cells = rewardAreaView.RewardsPanel.Cells;
        this.StartsLesson("spoils", isMeant: IsVictory && cells.Any(cell => cell.Reward is { IsArtifactReward: true, ArtifactType: ArtifactType.Weapon }));
        foreach (var cell in cells.Where(cell => cell.Object.Get<TutorialRewardTag>() is null))
            cell.Object.Add(new TutorialRewardTag
            {
                TagId = "won-piece",
                tutorialType = TutorialType.StageRewardsArtifact,
                rewardType = RewardType.Artifact,
                artifactType = ArtifactType.Weapon,
            });
    }

    void GoHome()
    {
        if (navigation.GetMainSceneName() != IGameSceneManager.EMPIRE_SCENE) gameScenes.LoadKingdomScene().Forget();
        else signals.TryFire(new ToggleMainTabBarSignal(MainTabBarButtonType.Home, shouldIgnoreInvisibility: true));
    }
}
