/*
 * Shows a mini event and switches between its quests, boss and album pages. UpdatePayload hands
 * the event to the view model; ShowEvent then rebuilds the head and tabs and calls Open for the
 * selected tab, at once if the screen is on, otherwise from OnEnable. Refresh copies the quests
 * and offers into fields, from which the scroll list reads its items by index. While the screen is
 * on, signals from the managers and the view model lead to further refreshes, or close it when the
 * event has ended.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Layout;
using Engine.Typography;
using Game.Art;
using Game.Art.Landscapes;
using Game.Bars;
using Game.Dungeons;
using Game.Dungeons.Levels;
using Game.Kit;
using Game.Missions;
using Game.Missions.List;
using Game.Offers;
using Game.Offers.Panels;
using Game.Rewards;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Shop;
using Game.Stickers;
using Game.Widgets.Backgrounds;
using Game.Widgets.Badges;
using Game.Widgets.Links;
using Game.Widgets.Lists;
using Game.Widgets.Timers;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.MiniEvents;

/// The screen of a mini event: its main reward, quests, offers, the season's boss and the sticker album.
public sealed class MiniEventScreenView : PresentableScreen, IUIControllerView<ShowMiniEventScreenSignal>, ISmartScrollDataProvider, ILayout
{
    const float ShareOfHead = .25f, LowestHead = 350, HostHeight = 200, HostX = 200, HostRoom = 150, TabsHeight = 62, TabWidth = 184;
    const double ClaimSeconds = .8;

    /// The colour of the back button if it only leads from a sticker set to the album.
    static readonly RgbColor backToSets = 0x4F69A6;

    /// <summary>
    /// Translation keys of the tab labels. BuildTabs indexes this directly, so a tab type without
    /// an entry throws as soon as it is shown beside another tab.
    /// </summary>
    static readonly IReadOnlyDictionary<MiniEventTabType, string> tabNames =
        new Dictionary<MiniEventTabType, string>
        {
            [MiniEventTabType.Quests] = "MainTabBar.Quests",
            [MiniEventTabType.SeasonalBoss] = "MiniEvents.Boss",
            [MiniEventTabType.Album] = "MiniEvents.Album"
        };

    [Inject] readonly MiniEventScreenViewModel viewModel = null!;
    [Inject] readonly IMiniEventsManager miniEvents = null!;
    [Inject] readonly IPlayerSideQuestManager quests = null!;
    [Inject] readonly IOffersManager offersManager = null!;
    [Inject] readonly IRovuvodeDifficultyHolder difficulty = null!;
    [Inject] readonly Checkout checkout = null!;

    readonly List<MissionsListItem> visibleItems = [];
    /// <summary>
    /// The badges in the order of the tabs. Empty when the event has fewer than two tabs, so
    /// lookups here must cope with finding nothing.
    /// </summary>
    readonly List<(MiniEventTabType Tab, PanelNotificationController Badge)> tabBadges = [];
    Tabs? tabSelector;
    /// <summary>
    /// The quests and offers that the scroll list currently shows. Refresh replaces both together
    /// just before it updates the list, which keeps the index arithmetic below consistent.
    /// </summary>
    IReadOnlyList<SideQuest> shown = [];
    IReadOnlyList<OfferPanelViewModel> offers = [];
    /// <summary>
    /// Boss state from the latest payload that hasn't been shown yet. ShowBoss uses it once and
    /// clears it, so that returning to the tab doesn't set up the level list anew.
    /// </summary>
    RovuvodeLevelsState? bossToShow;

    public required TopPanelController topPanel { get; init; }
    public required SceneObject scenery { get; init; }
    public required SceneObject hostPlace { get; init; }
    public required SceneObject titlePlace { get; init; }
    public required Label description { get; init; }
    public required SceneObject timerPlace { get; init; }
    public required SceneObject lower { get; init; }
    public required SceneObject tabsPlace { get; init; }
    public required ActionButton seasonScheduleButton { get; init; }
    public required SceneObject questsTabParentObject { get; init; }
    public required CompleteAllMissionsListItem completeAllMissionsListItem { get; init; }
    public required SmartScroll smartScroll { get; init; }
    public required SceneObject seasonalBossParentObject { get; init; }
    public required Label seasonalBossDescription { get; init; }
    public required Label seasonalBossRequirementDescription { get; init; }
    public required RovuvodeScrollableLevelsListView seasonalBossView { get; init; }
    public required StickerAlbumTabView stickerAlbumView { get; init; }

    /// <summary>
    /// Quests come first, then offers. With 5 quests and 2 offers there are 7 items, and index 5 is
    /// offers[0].
    /// </summary>
    public int ItemCount => shown.Count + offers.Count;
    public int PoolSizeForTemplateIndex(int templateIndex) => templateIndex == 0 ? 8 : 1;
    public int TemplateIndexForItemAt(int index) => index < shown.Count ? 0 : 1;
    public float GetHeight(int index) => index < shown.Count ? MissionsListItem.Height : offers[index - shown.Count].Height;

    public void FillItem(int index, SceneObject item, int templateIndex)
    {
        if (templateIndex == 1)
        {
            item.Get<GenericShopOfferPanelView>()!.ShowOffer(offers[index - shown.Count], checkout.PurchaseIAP);
            return;
        }
        var (quest, row) = (shown[index], item.Get<MissionsListItem>()!);
        var (name, text) = quests.GetLocalizedNameAndDescription(quest);
        // Levels count from zero, so adjustedLevel 0 with MaxLevel 2 reads "1/3". Quests without
        // further levels and claimed ones get no label.
        var label = quest is { MaxLevel: > 0, status: not QuestStatus.Claimed } ? $"{quest.adjustedLevel + 1}/{quest.MaxLevel + 1}" : "";
        row.Init(quest, quests.GetMissionCurrentProgress(quest), name, text, label: label);
        // Assigned instead of added, because rows are reused for other quests and would otherwise
        // collect handlers.
        row.OnActionButtonClicked = viewModel.MissionClickedHandler;
        // Without an album tab, Find returns a default tuple and the target is null.
        row.AlbumTarget = tabBadges.Find(tab => tab.Tab == MiniEventTabType.Album).Badge;
    }

    public void UpdatePayload(ShowMiniEventScreenSignal payload)
    {
        viewModel.Init(payload.miniEventViewModel, payload.tabType);
        topPanel.SetState(viewModel.TopPanelState);
        bossToShow = viewModel.SeasonalBossDefinitionModel is { } boss ? new(boss, payload.levelIndex, payload.difficulty) : null;
        if (IsOn) ShowEvent();
    }

    /// True if the screen can be closed. If the mini event has ended, warns the player first, since its offers disappear when he leaves.
    public override bool OnBackCloseAttempt()
    {
        // The album gets the back press first: from a set's page it returns to the album, and the
        // exit warning is only considered when it has nowhere to go back to.
        if (stickerAlbumView.IsOn && stickerAlbumView.TryGoBack()) return false;
        if (!viewModel.ShouldDisplayExitAlertMessage) return true;
        // The dialog is answered later, so this attempt is refused and accepting closes the screen
        // through CloseIfShowing.
        CharacterAlertDialog.LoadDialog("minievent.exitalert.msg".Translate(), "minievent.exitalert.title".Translate(), "minievent.general.leave".Translate(),
            "General.Claim".Translate(), CharacterAlertDialog.DialogSentiment.Negative).onAccept += CloseIfShowing;
        return false;
    }

    /// In wide windows, moves the event's character to make room for the sticker album.
    public void LayOut()
    {
        var header = hostPlace.Parent!;
        // The free width is measured in window units. Dividing by the header's scale makes it
        // comparable with the positions below.
        var room = (this.WindowSize.X / 2 - SidePanelLayout.WidthBeside(this, VerticalSplitLayout.MinUpperWidth) - HostRoom) / header.Scale.X;
        // The character's distance from the header's centre when it isn't moved. In a header 1400
        // wide with the host place 720 wide, that is 700 - 360 + 200 = 540.
        var place = header.Size.X / 2 - hostPlace.Size.X / 2 + HostX;
        // Moves only to the left: a room of 400 with the character at 540 gives -140, while a room
        // of 600 gives 0. Without the album the place returns to 0.
        hostPlace.Position = hostPlace.Position with { X = stickerAlbumView.IsOn ? Math.Min(0, room - place) : 0 };
    }

    protected override void OnCreate()
    {
        completeAllMissionsListItem.OnActionButtonClicked += viewModel.OnCompleteAllMissionsButtonClicked;
        seasonScheduleButton.Clicked += () => ClickableLink.OpenURL(viewModel.SeasonScheduleUrl);
        // No refresh yet, since the quests and offers are still empty. Open fills the list.
        smartScroll.Init(this, shouldRefresh: false);
    }

    protected override void OnCloseClicked() => StackManager.HandleBackPressed();

    protected override void OnEnable()
    {
        // Here and below, the second action must remove the very handler that the first one added.
        // Separate lambdas as handlers would not match and would stay subscribed.
        ListenWhileOn(() => viewModel.OnClaimed += OnQuestClaimed, () => viewModel.OnClaimed -= OnQuestClaimed);
        ListenWhileOn(() => viewModel.OnAllQuestsClaimed += completeAllMissionsListItem.AnimateClaimRewards,
            () => viewModel.OnAllQuestsClaimed -= completeAllMissionsListItem.AnimateClaimRewards);
        ListenWhileOn(() => viewModel.OnRefreshRequired += Refresh, () => viewModel.OnRefreshRequired -= Refresh);
        ListenWhileOn(() => quests.OnSideQuestComplete += RefreshSoon, () => quests.OnSideQuestComplete -= RefreshSoon);
        ListenWhileOn(() => quests.OnSideQuestProgressed += OnQuestProgressed, () => quests.OnSideQuestProgressed -= OnQuestProgressed);
        ListenWhileOn(() => offersManager.OnShopOffersRefreshed += RefreshOffers, () => offersManager.OnShopOffersRefreshed -= RefreshOffers);
        ListenWhileOn(() => miniEvents.OnActiveEventsChanged += CloseIfEnded, () => miniEvents.OnActiveEventsChanged -= CloseIfEnded);
        ListenWhileOn<RovuvodeDifficultyChangedSignal>(_ => ShowRequirements());
        ListenWhileOn(() => stickerAlbumView.Changed += ShowBadges, () => stickerAlbumView.Changed -= ShowBadges);
        ListenWhileOn(() => stickerAlbumView.PageChanged += RefreshBackButton, () => stickerAlbumView.PageChanged -= RefreshBackButton);
        ShowEvent();
        Loop.Later(0, CloseIfEnded, token: DestroyToken);          // the event may have ended during a battle
    }

    /// Updates the mini event's quests, since the player may have made progress on screens above this one.
    protected override void OnGainedFocus()
    {
        // Must precede Refresh, which copies the quests from the view model.
        viewModel.RefreshMissions();
        Refresh();
    }

    /// <summary>
    /// Can run again for another event while the screen is on, so the places are cleared before
    /// they are filled. The tabs must exist before Open, which marks the chosen one.
    /// </summary>
    void ShowEvent()
    {
        var one = viewModel.MiniEvent;
        var lowest = viewModel.Tabs.Count > 1 ? MiniEventScene.HeaderHeight : LowestHead;      // leaves room for the tabs below the timer
        // A quarter of the height, within limits. With a single tab, a height of 1500 gives 375,
        // 1200 gives 350 and 1800 gives 400. With several tabs both limits are 400, so the head is
        // fixed.
        var head = Math.Clamp(Object.Size.Y * ShareOfHead, lowest, MiniEventScene.HeaderHeight);
        lower.FullHeight(720, top: head);
        scenery.Clear().Paint(new LandscapePicture(PanelBackgroundsData.All.backgrounds[one.Scenery]) { Floor = head }).FillWindow().BlockTouches();
        // Lifts the character's feet above the tabs if they are shown.
        var feet = viewModel.Tabs.Count > 1 ? TabsHeight : 6;
        hostPlace.TopRight(720, head).Clear().Figure(one.Host, HostHeight).Bottom(HostHeight * 2.6f, HostHeight * 2.2f, x: HostX, y: feet).Mirrored();
        titlePlace.Clear().BigTitle(viewModel.LocalizedTitle, size: 64, isAtStart: true).Fill();
        description.Text = one.LocalizedDescription;
        var timer = timerPlace.Clear().TimeChip(one.GetTimeRemainingSeconds, $"{"General.EndsIn".Translate()} {{time}}").Left();
        // The chip's width depends on its text, so the button is placed from the measured size.
        // The timer place starts at 28, which leaves a gap of 12.
        seasonScheduleButton.TopLeft(170, 50, x: 40 + timer.Object.Size.X, y: 284);
        seasonScheduleButton.Object.SetActive(viewModel.SeasonScheduleUrl != "");
        BuildTabs(viewModel.Tabs);
        Open(viewModel.SelectedTab);
    }

    /// Creates the tabs of the mini event's screen. A single one isn't shown.
    void BuildTabs(IReadOnlyList<MiniEventTabType> tabs)
    {
        tabsPlace.Clear();
        tabBadges.Clear();
        // With no selector, tabBadges stays empty as well, and the code that uses either one does
        // nothing for tabs.
        tabSelector = tabs.Count < 2 ? null : tabsPlace.SheetTabs(TabWidth, [.. tabs.Select(tab => tabNames[tab])]);
        if (tabSelector is null) return;
        tabSelector.Tapped = index => Open(tabs[index]);
        tabBadges.AddRange(tabs.Select((tab, index) => (tab, tabSelector[index].Badges())));
    }

    void Open(MiniEventTabType tab)
    {
        viewModel.SelectedTab = tab;
        // Relies on tabBadges having the same order as the selector's tabs.
        tabSelector?.Chosen = tabBadges.FindIndex(tabBadge => tabBadge.Tab == tab);
        questsTabParentObject.SetActive(tab == MiniEventTabType.Quests);
        stickerAlbumView.Object.SetActive(tab == MiniEventTabType.Album);
        // The boss tab needs a boss definition, since ShowBoss reads it without a null check. The
        // other tabs refresh the quests and scroll back to the top.
        if (seasonalBossParentObject.SetActiveState(tab == MiniEventTabType.SeasonalBoss)) ShowBoss(viewModel.SeasonalBossDefinitionModel!);
        else Refresh(shouldResetScroll: true);
        // Comes after ShowBoss, which marks the boss as visited, so the badges are read from the
        // updated state.
        ShowBadges();
    }

    /// Changes the colour of the back button on the page of a sticker set, where it leads back to the album.
    void RefreshBackButton() => ((ActionButton)closeButton!).Color = stickerAlbumView.IsOnSetPage ? backToSets : Palette.Slate;

    void ShowBoss(RovuvodeDefinitionModel boss)
    {
        seasonalBossDescription.Text = boss.DescriptionText;
        if (bossToShow is not null) seasonalBossView.InitComponent(bossToShow, viewModel.TopPanelState);
        bossToShow = null;
        seasonalBossView.FocusGained();
        ShowRequirements();
        viewModel.MiniEvent.MarkSeasonalBossVisited();
    }

    /// <summary>
    /// Also runs when the difficulty changes, whichever tab is open. It does nothing for an event
    /// without a boss, and a missing description clears the text.
    /// </summary>
    void ShowRequirements()
    {
        if (viewModel.SeasonalBossDefinitionModel is { } boss)
            seasonalBossRequirementDescription.Text = boss.GetLocalizedRequirementsDescription(difficulty.GetForType(boss.Type)) ?? "";
    }

    void Refresh() => Refresh(shouldResetScroll: false);
    /// <summary>
    /// Only adapts the event's signature. The passed offers are ignored, because Refresh takes
    /// those of this event from the view model.
    /// </summary>
    void RefreshOffers(IReadOnlyList<IBaseOfferPanelViewModel> all) => Refresh();

    /// Updates the mini event's quests when one of them has made progress. The delay lets the animation of a claimed quest end.
    void RefreshSoon(SideQuest quest, string? subdivisionId, int increasedBy)
    {
        // The quest manager also reports quests of other types, which this screen doesn't show.
        if (quest.type != viewModel.MiniEvent.Type) return;
        Loop.Later(ClaimSeconds, () =>
        {
            // The token cancels the delay only when the screen is destroyed, so it may have been
            // switched off in the meantime. OnEnable then refreshes it anyway.
            if (IsOn) Refresh();
        }, unscaled: true, DestroyToken);
    }

    void OnQuestProgressed(SideQuest quest, string? subdivisionId, int increment, int count, int target) => RefreshSoon(quest, subdivisionId, increment);

    /// <summary>
    /// The fields must be replaced before the scroll list refreshes, because it asks for the item
    /// count, heights and contents through them.
    /// </summary>
    void Refresh(bool shouldResetScroll)
    {
        (shown, offers) = (viewModel.ActiveMissions, viewModel.Offers);
        ShowPrize();
        smartScroll.Refresh(shouldResetScroll);
        ShowBadges();
    }

    void ShowPrize()
    {
        var (claimed, total) = viewModel.GetClaimedAndTotalQuestsCount();
        // An event without a reward for completing all quests leaves the item as it was.
        if (viewModel.MiniEvent.CompleteAllMissionsConfig is { } prize) completeAllMissionsListItem.Init(prize, claimed, total, viewModel.CompleteAllStatus);
        completeAllMissionsListItem.SetTimerRefreshMethod(null);
    }

    void ShowBadges()
    {
        // Updates the event's notifications first, so that the loop doesn't show outdated ones. It
        // is also needed without tabs, when the loop has nothing to do.
        viewModel.MiniEvent.RefreshNotifications();
        foreach (var (tab, badge) in tabBadges) badge.Show(viewModel.GetNotificationTypeForTab(tab));
    }

    /// Animates the claimed quest before its next goal is shown.
    void OnQuestClaimed(SideQuest quest, IReadOnlyList<PlayerReward> rewards)
    {
        // The total is updated at once, while the row itself keeps its quest during the animation.
        ShowPrize();
        smartScroll.PopulateWithVisible(visibleItems);
        // The quest's row may be scrolled out of view. Then there is nothing to animate.
        visibleItems.Find(row => row.Quest == quest)?.AnimateClaimRewards(rewards);
    }

    /// Closes the screen if the mini event has ended. Its rewards are sent to the inbox. If the player ended it by claiming the last reward, the screen stays
    /// open for the event's offers.
    void CloseIfEnded()
    {
        // `not` binds only to the first pattern. So this returns if the event isn't finalized, or
        // if it is but the player ended it by claiming everything. A screen that isn't in the
        // stack is left alone too.
        if (!IsDisplayedInStack || viewModel.MiniEvent is not { WasFinalized: true }
            or { DidClaimCompleteAllMissions: true, ShouldEndWhenAllQuestsClaimed: true }) return;
        // Closes the screens that lead to the boss's battle. Others have nothing to do with the event.
        var isAtTheDoor = viewModel.SelectedTab == MiniEventTabType.SeasonalBoss && StackManager.TopScreen != this;
        while (isAtTheDoor && StackManager.TopScreen is { IsAlive: true, IsSystemModal: false } above && above != this) StackManager.CloseScreen(above);
        // Closes before the message is loaded, so that the dialog isn't among the screens being
        // closed above.
        Close();
        CharacterAlertDialog.LoadOkDialog("LiveEvents.Ended".Translate(("prefix", viewModel.MiniEvent.LocalizedTitle)), viewModel.MiniEvent.LocalizedTitle);
    }
}
