/*
 * Runs the quest screen: it shows the quests of the chosen tab, a header with the prize or the
 * track's sections, and badges on the tabs. Tab changes, gained focus and quest events lead to
 * Refresh, which copies the quests into shown, from which SmartScroll then fills its rows through
 * FillItem. A claim instead keeps the list as it is: the row fades, RemoveClaimed waits for a
 * pause, SlideUp closes the gaps, and only then is the list refreshed. Settle cancels that
 * sequence, so it must come before a refresh that is meant to interrupt it.
 */
using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Typography;
using Game.Bars;
using Game.Heroes.Card;
using Game.Kit;
using Game.Rewards;
using Game.Saves;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Tutorials.Tags;
using Game.Widgets.Badges;
using Game.Widgets.Lists;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Missions.List;

/// The quest screen: daily, weekly and monthly quests, and the progression track.
public sealed class MissionsListView : PresentableScreen, IUIControllerView<ShowMissionsListSignal>, ISmartScrollDataProvider
{
    /// <summary>
    /// The index is the number of the tab, used for TabIndex, the badges and the chosen tab. The
    /// order must match the tabs built in MissionsListScene.
    /// </summary>
    internal static readonly SideQuestType[] Types =
        [SideQuestType.DailyTemplate, SideQuestType.WeeklyTemplate, SideQuestType.MonthlyTemplate, SideQuestType.ProgressionTemplate];

    const string ClaimTag = "claim-quest";
    /// <summary>
    /// ClaimSeconds must not be shorter than the .5 s of the row's "Claim" animation, or rows would
    /// be replaced while still fading.
    /// </summary>
    const float ClaimSeconds = .6f, SlideSeconds = .3f, SlideDelay = .08f;

    [Inject] readonly MissionsListViewModel viewModel = null!;
    [Inject] readonly IPlayerSideQuestManager quests = null!;
    [Inject] readonly HeroCardViewModel.Factory cards = null!;
    [Inject] readonly ISaveGameService saves = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;

    /// <summary>
    /// visibleItems is a buffer that is refilled before each use. claimedItems holds the rows whose
    /// claim is being animated; while it isn't empty, quest events don't refresh the list.
    /// </summary>
    readonly List<MissionsListItem> visibleItems = [], claimedItems = [];
    IReadOnlyList<SideQuest> shown = [];
    /// <summary>
    /// Counts the calls of Settle. A running RemoveClaimed or SlideUp remembers the value and stops
    /// when it has changed.
    /// </summary>
    int settled;

    public required Tabs tabs { get; init; }
    public required PanelNotificationController[] tabBadges { get; init; }
    public required SmartScroll smartScroll { get; init; }
    public required CompleteAllMissionsListItem completeAllMissionsListItem { get; init; }
    public required ProgressionSliderView progressionSliderView { get; init; }
    public required SceneObject progressionCompletedContainer { get; init; }
    public required Label progressionCompletedText { get; init; }
    public required ActionButton advancedMissionsButton { get; init; }
    public required TopPanelController currencyPanel { get; init; }

    public override bool ShouldHideMainTabBar => false;

    public int ItemCount => shown.Count;

    public int PoolSizeForTemplateIndex(int templateIndex) => 8;

    public float GetHeight(int index) => MissionsListItem.HeightOf(shown[index]);

    /// True for the current step of the progression track, which is wider than the others.
    public bool TakesWholeLine(int index) => GetHeight(index) > MissionsListItem.Height;

    public void FillItem(int index, SceneObject item, int templateIndex)
    {
        // The index refers to shown, which only changes in Refresh, so it stays valid while the
        // quests themselves change.
        var (quest, row) = (shown[index], item.Get<MissionsListItem>()!);
        var (name, description) = quests.GetLocalizedNameAndDescription(quest);
        row.Init(quest, quests.GetMissionCurrentProgress(quest), name, description);
        row.actionButton.Tagged(ClaimTag, index == 0 && quest.status == QuestStatus.Completed);
        // Assigned rather than added with +=, because the same row is filled again and again and
        // would otherwise call the handler several times per click.
        row.OnActionButtonClicked = viewModel.OnListItemActionButtonClicked;
        row.OnInfoButtonClicked = viewModel.HandleOnInfoButtonClicked;
    }

    public void UpdatePayload(ShowMissionsListSignal payload)
    {
        // A missing or invalid index keeps the previous tab.
        if (payload.TabIndex is not { } tab || tab < 0 || tab >= Types.Length) return;
        viewModel.QuestType = Types[tab];
        // Without focus, storing the type is enough: OnGainedFocus chooses the tab from it.
        if (IsFocused) tabs.Chosen = tab;
    }

    protected override void OnCreate()
    {
        tabs.Changed += tab =>
        {
            // Must come first, since Refresh reads the quests of this type. Settle then drops a
            // claim animation that belongs to the tab just left.
            viewModel.QuestType = Types[tab];
            Settle();
            Refresh(shouldResetScroll: true);
        };
        completeAllMissionsListItem.OnActionButtonClicked += () => viewModel.OnCompleteAllMissionsButtonClicked();
        completeAllMissionsListItem.timerVisuals.OnTimerCompleted += viewModel.OnTimerCompleted;
        advancedMissionsButton.Clicked += () =>
        {
            if (!viewModel.TrySwitchToNextProgressionBatch())
                CharacterAlertDialog.LoadDialog("Quests.Progress.AdvancedMissionsLockedBody".Translate(),
                    "Quests.Progress.AdvancedMissionsLockedTitle".Translate());
        };
    }

    protected override void OnEnable()
    {
        viewModel.HandleOnEnable();
        // The rows aren't filled here but by the Refresh in OnGainedFocus.
        smartScroll.Init(this, shouldRefresh: false);
        ListenWhileOn(() => viewModel.OnQuestsUpdated += HandleQuestsUpdated, () => viewModel.OnQuestsUpdated -= HandleQuestsUpdated);
        ListenWhileOn(() => viewModel.OnQuestClaimed += OnQuestClaimed, () => viewModel.OnQuestClaimed -= OnQuestClaimed);
        ListenWhileOn(() => viewModel.OnAllQuestsClaimed += completeAllMissionsListItem.AnimateClaimRewards,
            () => viewModel.OnAllQuestsClaimed -= completeAllMissionsListItem.AnimateClaimRewards);
        ListenWhileOn(() => viewModel.OnSelectDefaultTab += SelectDefaultTab, () => viewModel.OnSelectDefaultTab -= SelectDefaultTab);
        ListenWhileOn(() => quests.OnSideQuestListUpdated += OnQuestListUpdated, () => quests.OnSideQuestListUpdated -= OnQuestListUpdated);
        ListenWhileOn(() => quests.OnSideQuestComplete += RefreshSoon, () => quests.OnSideQuestComplete -= RefreshSoon);
        ListenWhileOn(() => quests.OnSideQuestProgressed += OnQuestProgressed, () => quests.OnSideQuestProgressed -= OnQuestProgressed);
    }

    /// <summary>
    /// A claim sequence must not go on for a hidden screen, and leftover claimedItems would block
    /// updates after it is shown again.
    /// </summary>
    protected override void OnDisable() => Settle();

    protected override void OnGainedFocus()
    {
        tabs.Chosen = Array.IndexOf(Types, viewModel.QuestType);
        Settle();
        Refresh(shouldResetScroll: true);
    }

    /// Ends the animation of claimed quests.
    void Settle()
    {
        // Clearing the rows allows updates again, and raising the counter stops the running tasks.
        // The list itself isn't refreshed; callers do that if they need it.
        claimedItems.Clear();
        smartScroll.displayBuffer = SmartScroll.UsualBuffer;
        settled++;
    }

    void SelectDefaultTab() => tabs.Chosen = 0;

    void OnQuestListUpdated() => HandleQuestsUpdated(true);

    /// Updates the quest screen when a quest has made progress. Waits for the next frame, since reading the list of quests can itself complete a quest.
    void RefreshSoon(SideQuest quest, string? subdivisionId, int increment) => Loop.Later(0, () =>
    {
        // The screen can be turned off during the frame of waiting.
        if (IsOn) HandleQuestsUpdated(false);
    }, unscaled: true, DestroyToken);

    void OnQuestProgressed(SideQuest quest, string? subdivisionId, int increment, int count, int target) => RefreshSoon(quest, subdivisionId, increment);

    void HandleQuestsUpdated(bool shouldResetScroll)
    {
        // Refreshing now would refill rows that are still fading or sliding. Skipped updates
        // aren't lost, since RemoveClaimed refreshes at its end.
        if (claimedItems.Count == 0) Refresh(shouldResetScroll);
    }

    void Refresh(bool shouldResetScroll)
    {
        shown = [.. viewModel.Quests];
        ShowHeader();
        // The opposite of the condition in FillItem: the tag is on the first row's button if that
        // quest is completed, else on the first tab.
        tabs[0].Tagged(ClaimTag, isMatch: shown is not [{ status: QuestStatus.Completed }, ..]);      // the tutorial needs something to point at
        smartScroll.Refresh(shouldResetScroll);
    }

    void ShowHeader()
    {
        foreach (var (index, type) in Types.Index())
        {
            // All tabs are updated, not only the chosen one. A reward to claim takes precedence
            // over the exclamation mark for a next batch.
            if (viewModel.HasCompletedQuests(type)) tabBadges[index].ShowRewardNotification(true);
            else tabBadges[index].SetExclamationNotification(quests.CanShowNextBatchButton(type));
        }
        var isTrack = viewModel.QuestType.IsProgressionLikeType();
        progressionSliderView.Object.SetActive(isTrack);
        if (isTrack) ShowTrack();
        else ShowGreatPrize();
    }

    void ShowGreatPrize()
    {
        // Undoes what ShowTrack may have left: a finished track hides the list and shows this
        // panel.
        progressionCompletedContainer.SetActive(false);
        smartScroll.Object.SetActive(true);
        // Without a config there is no prize to show, and the first entry read below wouldn't
        // exist.
        if (!completeAllMissionsListItem.Object.SetActiveState(viewModel.CompleteAllMissionsConfigs is [_, ..])) return;
        var (claimed, total) = viewModel.GetClaimedAndTotalQuestsCount();
        // A claimed prize comes first, because the counts stay equal after the claim. Before it, 5
        // of 5 gives Completed and 4 of 5 InProgress.
        completeAllMissionsListItem.Init(viewModel.CompleteAllMissionsConfigs[0], claimed, total,
            viewModel.DidClaimCompleteAllMissions ? QuestStatus.Claimed : claimed == total ? QuestStatus.Completed : QuestStatus.InProgress);
        completeAllMissionsListItem.SetTimerRefreshMethod(viewModel.GetTimerSeconds);
    }

    void ShowTrack()
    {
        completeAllMissionsListItem.Object.SetActive(false);
        var sections = viewModel.Sections;
        progressionSliderView.Init(viewModel.ProgressionTitleTerm, sections, TakeSectionReward);
        // Only the last section is checked. Without sections the track isn't done, so the list
        // stays visible.
        var isDone = sections is [.., { didFinishAllQuestsInSection: true }];
        smartScroll.Object.SetActive(!isDone);
        progressionCompletedContainer.SetActive(isDone);
        progressionCompletedText.Text = (viewModel.CanShowNextBatchButton ? "Missions.ChapterDone" : "Missions.PathDone").Translate();
        advancedMissionsButton.Object.SetActive(viewModel.CanShowNextBatchButton);
    }

    void TakeSectionReward(int section, RewardCell cell)
    {
        // Ends here if nothing was collected. Only the first reward is shown.
        if (viewModel.CollectProgressionReward(section) is not [var reward, ..]) return;
        _ = Run(async token =>
        {
            await saves.WhenWritten();
            token.ThrowIfCancellationRequested();
            if (reward.IsCharacterReward) signals.Fire(new HeroCardSignal(cards.CreateForReward(reward)));
            else QuickRewardCell.LoadQuickReward(reward, cell, new(20, 0));
        });
    }

    void OnQuestClaimed(SideQuest quest, IReadOnlyList<PlayerReward> rewards)
    {
        // Counts and badges change at once, while the list waits for the animation. If the quest
        // has no visible row, nothing is animated.
        ShowHeader();
        smartScroll.PopulateWithVisible(visibleItems);
        if (visibleItems.Find(item => item.Quest == quest) is not { } row) return;
        row.AnimateClaimRewards(rewards);
        claimedItems.Add(row);
        smartScroll.displayBuffer += row.Object.Size.Y + smartScroll.itemSpacing;              // creates the rows that will move into view
        // Only the first claim starts the task. Later ones just join claimedItems, where the
        // running task notices them.
        if (claimedItems.Count == 1) _ = Run(RemoveClaimed);
    }

    /// Removes the quests whose reward was claimed from the list. Waits until the player has stopped claiming, so that the other quests don't move meanwhile.
    async Task RemoveClaimed(CancellationToken token)
    {
        var (known, before) = (0, settled);
        for (var pause = 0f; pause < ClaimSeconds; pause += Loop.UnscaledDelta)
        {
            // Each new claim restarts the pause: a second one after .4 s makes the wait 1 s in
            // all. The first pass always enters here, since known starts at 0.
            if (known < claimedItems.Count) (known, pause) = (claimedItems.Count, 0);
            await Loop.Next(token);
            if (settled != before) return;
        }
        var hasMoved = await SlideUp(token);
        // A claim made during the last frame of the pause or during the slide still needs time for
        // its own animation.
        if (known < claimedItems.Count) await Loop.Delay(ClaimSeconds, unscaled: true, token);
        // If the sequence was ended meanwhile, this old task must not clear or refresh the newer
        // state.
        if (settled != before) return;
        Settle();
        // If rows have slid into place, the scroll position is kept, so that they don't jump. If
        // none had to move, the list goes back to its start.
        Refresh(shouldResetScroll: !hasMoved);
    }

    /// Moves the rows that are left after quests were claimed to their new positions, one after another. False if none has to move.
    async Task<bool> SlideUp(CancellationToken token)
    {
        var before = settled;
        // Pairs the remaining rows with the places from the top, which relies on the rows being in
        // list order. With A, B, C, D visible and B claimed, A, C, D meet A, B, C: A stays, C
        // moves to B's place and D to C's.
        smartScroll.PopulateWithVisible(visibleItems);
        (SceneObject Body, Vector2 Way)[] moves = [.. visibleItems.Except(claimedItems).Zip(visibleItems).Where(pair => pair.First != pair.Second)
            .Select(pair => (pair.First.body, pair.First.Object.PlaceOf(pair.Second)))];

        // Long enough for the last row: two moves take .3 + 2 * .08 = .46 s, and the second starts
        // at .08 s and arrives at .38 s.
        for (var time = 0f; settled == before && time < SlideSeconds + SlideDelay * moves.Length; time += Loop.UnscaledDelta)
        {
            // Clamping keeps a row in place until its turn and at its goal afterwards. Only the
            // body moves; Init sets it back when the refresh refills the row.
            foreach (var (index, (body, delta)) in moves.Index()) body.Position =
                delta * Curve.Soft.At(Math.Clamp((time - SlideDelay * index) / SlideSeconds, 0, 1));
            await Loop.Next(token);
        }
        return moves.Length > 0;
    }
}
