/*
 * Shows the guild's shared chest with its progress above a scrolling list of daily tasks that ends
 * in a button. Build creates the objects, OnCreate wires the view's own controls, and OnEnable
 * subscribes to the managers and the view model and then fills everything. Two paths keep it
 * current: Refresh redraws the chest's progress, and RefreshActivities takes a new snapshot of the
 * tasks and refreshes the list. The list calls back into this class for the count, height,
 * template and content of its rows, all based on that snapshot.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Typography;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Missions;
using Game.Missions.List;
using Game.Rewards;
using Game.Saves;
using Game.Widgets.Badges;
using Game.Widgets.Lists;
using Game.Widgets.Timers;
using Infrastructure.Cloud;
using Infrastructure.Formatting;
using Infrastructure.Wiring;

namespace Game.Guilds.Activities;

/// The guild's daily tasks, and the chest that all members fill together.
public sealed class GuildActivitiesView : Component, ISmartScrollDataProvider
{
    const float HeadHeight = 155, FootHeight = 84;
    /// <summary>
    /// Template indices, which must follow the order in which Build passes the row builders to
    /// SmartScroll.
    /// </summary>
    const int Tasks = 0, Foot = 1;

    [Inject] readonly GuildActivitiesViewModel viewModel = null!;
    [Inject] readonly IGuildActivitiesManager activities = null!;
    [Inject] readonly GuildChangeMonitor guildChanges = null!;
    [Inject] readonly IPlayerSideQuestManager quests = null!;
    [Inject] readonly IPlayerDailyDataManager day = null!;
    /// <summary>
    /// A buffer reused by AnimateClaim to receive the rows currently on screen.
    /// </summary>
    readonly List<MissionsListItem> visibleItems = [];
    /// <summary>
    /// The tasks as of the last RefreshActivities. Row indices refer to this list, so it may only
    /// be replaced together with a refresh of the scroll list.
    /// </summary>
    IReadOnlyList<SideQuest> shown = [];

    public required SmartScroll smartScroll { get; init; }
    public required ProgressBar pointsSlider { get; init; }
    public required TimerVisuals timeRemainingTimer { get; init; }
    public required SceneObject loadingSpinner { get; init; }
    public required Button chestButton { get; init; }
    public required PanelNotificationController chestNotification { get; init; }
    public required SceneObject chestWiggle { get; init; }

    /// The number of rows in the list of guild tasks: one for each task, and one for the button below them.
    public int ItemCount => shown.Count + 1;

    public static GuildActivitiesView Build(SceneObject container)
    {
        var header = container.Paint(new DarkPanel()).DockTop(HeadHeight, left: 3, right: 3, y: 6);
        var place = header.Child("Chest").Right(150, 150, x: -22);
        var shine = place.Paint(new Glow(0xFFE9A0, .8f)).Center(230, 230).Hidden();
        shine.Pulses(pause: 0);
        var chest = place.Icon("reward-chest-guild", 140);
        chest.Object.Name = "GuildChest";
        // The header starts at 6 and is 155 high, so it ends at 161. The list starts at 173, which
        // leaves a gap of 12.
        var field = container.SunkField().Fill(sides: 0, top: 18 + HeadHeight, bottom: 0);
        var list = field.SmartScroll(spacing: 11, new(MissionsListItem.Build), new(GuildActivitiesFooter.Build)).Fill(sides: 0, ends: 5);
        (list.TopPadding, list.bottomPadding) = (14, 14);
        header.Text("Guilds.Activities.Chest", TextStyles.Title(34)).Aligned(Align.Start).AutoSize(15).TopLeft(240, 48, x: 26, y: 12);
        return container.Add(new GuildActivitiesView
        {
            smartScroll = list,
            pointsSlider = header.ProgressBar(BarColor.Prize, part: 0, textSize: 25).DockBottom(44, left: 26, right: 194, y: 26),
            timeRemainingTimer = header.Timer(TimerVisuals.TextFormatting.ShortText).TopRight(x: -186, y: 16),
            loadingSpinner = header.Spinner(40).BottomRight(40, 40, x: -205, y: 28).Hidden().Object,
            chestButton = chest.Clickable(),
            chestNotification = place.Badges(),
            chestWiggle = shine.Object,
        });
    }

    /// <summary>
    /// With three tasks, indices 0 to 2 are tasks and index 3 is the button. Without tasks, the
    /// button is row 0.
    /// </summary>
    public int TemplateIndexForItemAt(int index) => index < shown.Count ? Tasks : Foot;
    public int PoolSizeForTemplateIndex(int templateIndex) => templateIndex == Tasks ? 6 : 1;
    public float GetHeight(int index) => index < shown.Count ? MissionsListItem.HeightOf(shown[index]) : FootHeight;

    public bool TakesWholeLine(int index) => index == shown.Count;

    public void FillItem(int index, SceneObject item, int templateIndex)
    {
        if (templateIndex == Foot)
        {
            // Assigned, not added, because the list may fill the same row object repeatedly and
            // each press must act once.
            item.Get<GuildActivitiesFooter>()!.Clicked = viewModel.OnBottomTextButtonClicked;
            return;
        }
        var (quest, row) = (shown[index], item.Get<MissionsListItem>()!);
        var (name, description) = quests.GetLocalizedNameAndDescription(quest);
        row.Init(quest, quests.GetMissionCurrentProgress(quest), name, description);
        row.OnActionButtonClicked = viewModel.HandleAction;
    }

    protected override void OnCreate()
    {
        chestButton.Clicked += viewModel.CollectChestClicked;
        // Passed as a function, so the timer can read the remaining seconds afresh.
        timeRemainingTimer.SetRefreshMethod(() => day.secondsToRefresh);
        timeRemainingTimer.OnTimerCompleted += viewModel.OnDayEnded;
    }

    protected override void OnEnable()
    {
        // No refresh yet, because the snapshot may be empty or outdated. OnQuestListUpdated below
        // replaces it and then refreshes the list.
        smartScroll.Init(this, shouldRefresh: false);
        ListenWhileOn(() => viewModel.OnActivitiesRefreshRequired += RefreshActivities, () => viewModel.OnActivitiesRefreshRequired -= RefreshActivities);
        ListenWhileOn(() => viewModel.OnQuestClaimed += AnimateClaim, () => viewModel.OnQuestClaimed -= AnimateClaim);
        ListenWhileOn(() => quests.OnSideQuestListUpdated += OnQuestListUpdated, () => quests.OnSideQuestListUpdated -= OnQuestListUpdated);
        ListenWhileOn(() => quests.OnSideQuestProgressed += OnQuestProgressed, () => quests.OnSideQuestProgressed -= OnQuestProgressed);
        ListenWhileOn(() => activities.OnDataUpdated += Refresh, () => activities.OnDataUpdated -= Refresh);
        ListenWhileOn(() => activities.OnLoadingStateChanged += UpdateSpinner, () => activities.OnLoadingStateChanged -= UpdateSpinner);
        ListenWhileOn(() => guildChanges.GuildChanged += OnGuildChanged, () => guildChanges.GuildChanged -= OnGuildChanged);
        Refresh();
        OnQuestListUpdated();
        // Comes after the subscriptions, so that the results and loading changes of this request
        // reach the view. Until then, Refresh has already shown the known values.
        activities.RefreshData();
        // A load may have begun before this view was listening, so the spinner is also set once
        // directly.
        UpdateSpinner();
    }

    void Refresh()
    {
        var (points, required) = (viewModel.PointsTowardsCurrentChest, viewModel.PointsRequiredForChest);
        // The bar uses an adjusted value while the label shows the actual points, so the two need
        // not match exactly. The cast makes the division fractional, as whole numbers would drop
        // the part below one.
        pointsSlider.Part = points.AdjustedVisualProgressValue(required) / (float)required;
        pointsSlider.Label.Text = $"{points.ToGameString()}/{required.ToGameString()}";
        chestWiggle.SetActive(viewModel.HasChestToCollect);
        chestNotification.ShowRewardNotification(viewModel.HasChestToCollect);
    }

    void OnGuildChanged(GuildNewsTopic topic)
    {
        // Other guild news doesn't affect the chest, so it causes no request.
        if (topic == GuildNewsTopic.Chest) activities.RefreshData();
    }

    void OnQuestListUpdated() => RefreshActivities(true);

    /// Updates the guild's daily tasks, since they can be completed on screens above this one.
    void OnQuestProgressed(SideQuest quest, string? subdivisionId, int increasedBy, int count, int target)
    {
        // Progress on other kinds of quests is ignored, and the scroll position is kept, since the
        // player may be in the middle of the list.
        if (quest.type == SideQuestType.GuildActivity) RefreshActivities(false);
    }

    void RefreshActivities(bool shouldResetScroll)
    {
        // Reading SideQuests also switches the missions view model to guild tasks. The result is
        // copied, so the row count stays fixed until the next refresh even if the source list
        // changes.
        shown = [.. viewModel.SideQuests];
        smartScroll.Refresh(shouldResetScroll);
    }

    void UpdateSpinner() => loadingSpinner.SetActive(activities.IsLoadingData);

    void AnimateClaim(SideQuest quest, IReadOnlyList<PlayerReward> rewards)
    {
        // Only a row on screen can be animated. If the claimed task has been scrolled out of view,
        // Find returns null and nothing is played.
        smartScroll.PopulateWithVisible(visibleItems);
        visibleItems.Find(item => item.Quest == quest)?.AnimateClaimRewards(rewards);
    }
}
