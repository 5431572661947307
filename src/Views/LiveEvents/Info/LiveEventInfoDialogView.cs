/*
 * Runs the screen of one live event: scenery with a figure, a header with points and offers, and a
 * sheet with tabs. Load starts it, from OnEnable or when a new payload arrives while the screen is
 * open: it subscribes to the panel, builds scenery, tabs and header, and shows the first page.
 * Later changes come through events, regained focus or Update, which compares reportedStatus with
 * the current status. RefreshHeader recreates the header and ends in LayOut, while Show switches
 * pages and Fill gives the chosen page its data.
 */
using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Layout;
using Engine.Typography;
using Game.Art;
using Game.Bars;
using Game.Cloud;
using Game.Currencies;
using Game.Guides;
using Game.Kit;
using Game.LiveEvents.Boards;
using Game.LiveEvents.Deck;
using Game.LiveEvents.GuildEvents;
using Game.LiveEvents.Panel;
using Game.LiveEvents.Prizes;
using Game.Rewards.Probabilities;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Screens.Tooltips;
using Game.Shop;
using Game.Widgets.Backgrounds;
using Game.Widgets.Badges;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Wiring;
using SkiaSharp;

namespace Game.LiveEvents.Info;

/// The screen of an event: its main reward, the points, and tabs for rewards, leaderboard, rules, cards or guild.
public sealed class LiveEventInfoDialogView : PresentableScreen, IUIControllerView<LiveEventsPanelViewModel>, IUpdate, ILayout
{
    const float PanelWidth = 700, MinHeight = 1108, PanelTop = 330, BarsTop = 86, TabHeight = 62, SheetWidth = 712;
    /// <summary>
    /// FigureAside and BigFigureAside are also the sizes at which figures are created. LayOut just
    /// scales them, so in a wide window the scale is 1.
    /// </summary>
    const float SheetAside = .86f, SheetEdges = 64, PanelFoot = 24, ClockTop = 196, BoostTop = 250,
        FigureHeight = 130, BigFigureHeight = 80, FigureAside = 400, BigFigureAside = 300;
    static readonly SKColor missing = new(255, 97, 97);

    [Inject] readonly LiveEventInfoDialogViewModel viewModel = null!;
    [Inject] readonly DeckBoardViewModel deckBoard = null!;
    [Inject] readonly ILiveEventValueProvider valueProvider = null!;
    [Inject] readonly IInfoTooltipManager tooltips = null!;
    [Inject] readonly IInternetConnectionManager connection = null!;
    [Inject] readonly IGuildEventsManager guildEvents = null!;
    [Inject] readonly ILiveEventsManager liveEvents = null!;
    /// <summary>
    /// Null until the first BuildTabs. The panel can ask for a header refresh before that, so
    /// RefreshHeader checks it.
    /// </summary>
    Tabs? tabs;
    /// <summary>
    /// In the same order as the view model's pages, with which RefreshBadges pairs them.
    /// </summary>
    PanelNotificationController[] badges = [];
    /// <summary>
    /// The figure is null for events without a character. The points panel is null until the first
    /// RefreshHeader, and LayOut does nothing before then.
    /// </summary>
    SceneObject? figure, points;
    ISceneElement? clock, boost;
    EventDialogTabKind shown;
    (bool HasStarted, bool IsOver, bool NeedsGuild, int Points) reportedStatus;

    public required SceneObject scenery { get; init; }
    public required SpriteGraphic fade { get; init; }
    public required SpriteGraphic darkness { get; init; }
    public required SceneObject header { get; init; }
    public required SceneObject page { get; init; }
    public required SpriteGraphic sheet { get; init; }
    public required LiveEventRewardsGridView rewardsGrid { get; init; }
    public required EventRulesView rules { get; init; }
    public required LiveEventLeaderboardView board { get; init; }
    public required GuidePresenterView guide { get; init; }
    public required SceneObject guidePage { get; init; }
    public required DeckBoardView cards { get; init; }
    public required SceneObject odds { get; init; }
    public required ChanceStatsCell oddsCell { get; init; }
    public required SceneObject guild { get; init; }
    public required LiveEventRewardsGridView guildMilestones { get; init; }
    public required Label guildPoints { get; init; }
    public required Label contribution { get; init; }
    public required Button contributionButton { get; init; }
    public required OfflineWarningView offlineWarning { get; init; }
    public required TopPanelController currencyPanel { get; init; }

    LiveEvent LiveEvent => viewModel.LiveEvent;
    SceneObject SelectedTab => tabs![tabs.Chosen];
    (bool HasStarted, bool IsOver, bool NeedsGuild, int Points) EventStatus =>
        (viewModel.Panel.HasStarted, LiveEvent.IsEnded, viewModel.Panel.ShouldShowJoinGuild, viewModel.Panel.Scores.Points);

    public void UpdatePayload(LiveEventsPanelViewModel payload)
    {
        // Has to happen before Init, after which viewModel.Panel is the new panel and the old one
        // would keep its handler. Load then subscribes to the new panel.
        if (IsDisplayedInStack) viewModel.Panel.OnRefreshRequired -= RefreshHeader;
        viewModel.Init(payload);
        if (IsDisplayedInStack) Load();
    }

    /// Updates the screen of a live event when the event starts or ends, when the player leaves his guild, or when points arrive from the server.
    public void Update()
    {
        // Changes under another screen are left for OnGainedFocus, which makes the same
        // comparison.
        if (!IsFocused || reportedStatus == EventStatus) return;
        RefreshIfChanged();
        if (LiveEvent.IsLive) viewModel.Panel.ViewEnabled();      // the guild's data weren't loaded before the event started
    }

    protected override void OnCreate()
    {
        // For decks, the Rewards page shows the odds instead of the rewards grid.
        cards.OnProbabilitiesClicked += () => ShowPage(EventDialogTabKind.Rewards);
        // The payload is created on each click, so the tooltip has the contribution text of that
        // moment.
        contributionButton.Clicked += () => tooltips.ShowTooltipUsingPayload(new(contributionButton.Object, new()
        {
            Title = "LiveEvents.Guild.Bar.ContributionTooltipTitle".Translate(),
            Description = viewModel.GuildMinContributionTooltip,
        }));
    }

    protected override void OnCloseClicked() => StackManager.HandleBackPressed();

    protected override void OnEnable()
    {
        ListenWhileOn(() => connection.OnInternetConnectionChanged += Reload, () => connection.OnInternetConnectionChanged -= Reload);
        ListenWhileOn(() => liveEvents.OnEventsRefreshed += OnEventsRefreshed, () => liveEvents.OnEventsRefreshed -= OnEventsRefreshed);
        ListenWhileOn(() => guildEvents.OnGuildProgressChanged += OnGuildProgressChanged, () => guildEvents.OnGuildProgressChanged -= OnGuildProgressChanged);
        if (LocalPlayer is { } player) ListenWhileOn(() => player.onDeckCurrencyChanged += OnCoinsChanged,
            () => player.onDeckCurrencyChanged -= OnCoinsChanged);
        Load();
    }

    /// <summary>
    /// Balances the subscription in Load. Without it, enabling the screen again would make each
    /// refresh rebuild the header twice.
    /// </summary>
    protected override void OnDisable() => viewModel.Panel.OnRefreshRequired -= RefreshHeader;

    protected override void OnGainedFocus()
    {
        valueProvider.SetEvent(LiveEvent);
        RefreshIfChanged();
        // The event may have been removed while another screen was in front. OnEventsRefreshed
        // leaves the report to this line in that case.
        if (IsGone) ReportEnd();
    }

    /// <summary>
    /// Clears the event that Load or OnGainedFocus set, so that it isn't used for values on the
    /// screens above.
    /// </summary>
    protected override void OnLostFocus() => valueProvider.SetEvent(null);

    void Load()
    {
        var panel = viewModel.Panel;
        badges = [];                                              // guild updates may arrive before the new tabs exist
        // Taken before ViewEnabled, so that a change which this call brings about still counts as
        // new in Update.
        reportedStatus = EventStatus;
        panel.OnRefreshRequired += RefreshHeader;
        panel.ViewEnabled();
        valueProvider.SetEvent(LiveEvent);
        currencyPanel.UpdateState(ltr: null, panel.IsDeck ? [TopPanelCurrency.DeckCurrency, TopPanelCurrency.Diamond] : [TopPanelCurrency.Diamond]);
        // The cards page and the odds read from this model, so it must know the event before a
        // page is filled.
        deckBoard.Init(LiveEvent);
        ShowScenery();
        // Comes before RefreshHeader, which also updates the badges, and before ShowPage, which
        // selects a tab.
        BuildTabs();
        RefreshHeader();
        // Needs at least one page; an empty list would throw here.
        ShowPage(viewModel.Pages[0]);
    }

    void Reload()
    {
        viewModel.Panel.ViewEnabled();
        RefreshHeader();
        // Stays on the current tab. Show is used instead of ShowPage, since a change of connection
        // shouldn't count as another view of the page.
        Show(shown);
    }

    /// Updates the live event's screen and, if necessary, the current tab. The player can also earn points for the event on screens above this one.
    void RefreshIfChanged()
    {
        // Compared before RefreshHeader, which may itself write the points into reportedStatus.
        var hasChanged = reportedStatus != EventStatus;
        reportedStatus = EventStatus;
        RefreshHeader();
        // The `or` parts belong to the pattern, so hasChanged applies to all four tabs. The other
        // tabs aren't filled again here.
        if (hasChanged && shown is EventDialogTabKind.Rewards or EventDialogTabKind.Leaderboard or EventDialogTabKind.Guild or EventDialogTabKind.Members)
            Show(shown);
    }

    /// True if the event was removed from the save, some time after its end. Remaining rewards are then sent to the inbox.
    bool IsGone => LocalPlayer?.data.liveEventsData.Exists(known => known.id == LiveEvent.Id) == false;

    /// Called when the list of live events has changed. If the displayed event was removed, closes all dialogs above its screen, then tells the player.
    void OnEventsRefreshed(IReadOnlyList<LiveEvent> all)
    {
        // Without a local player, IsGone compares null with false and is false, so the screen
        // stays open.
        if (!IsGone) return;
        // If the screen has focus, it reports at once. Otherwise popups above it are closed one by
        // one until the top screen is something else or a system popup, and OnGainedFocus reports
        // the end once this screen is in front.
        if (IsFocused) ReportEnd();
        while (IsDisplayedInStack && StackManager.TopScreen is ModalPopup { IsAlive: true, IsSystemModal: false } above) above.Close();
    }

    void ReportEnd()
    {
        // Closes first, so that the message doesn't open on top of a screen that is about to go.
        Close();
        CharacterAlertDialog.LoadOkDialog("LiveEvents.Ended".Translate(("prefix", LiveEvent.DisplayName ?? "")));
    }

    /// <summary>
    /// The number of card flips on the Cards tab depends on the coins. The id isn't needed, since
    /// the badges are computed from the displayed event anyway.
    /// </summary>
    void OnCoinsChanged(string eventId) => RefreshBadges();

    void OnGuildProgressChanged(LiveEvent changed)
    {
        if (changed.Id != LiveEvent.Id) return;
        RefreshBadges();
        RefreshGuildBar();
    }

    /// Places the elements of a live event's screen. High windows show more of the background; in wide ones, it is beside the tabs and uses the whole height.
    public void LayOut()
    {
        if (points is null) return;                               // the points aren't loaded yet
        var (height, aside) = (Object.Size.Y, SidePanelLayout.WidthBeside(Object));
        // Space beside the tabs means a wide window. The extra height is shared out from 1108
        // upwards: a height of 1408 gives 300 * .3 = 90, and from 1608 on it stays at 150.
        var (isWide, extra) = (aside > 0, Math.Clamp((height - MinHeight) * .3f, 0, 150));
        // In wide windows the points panel is at the bottom, 24 above the edge. Otherwise it moves
        // down with the extra height, for example to 330 + 90 = 420.
        var top = isWide ? height - points.Size.Y - PanelFoot : PanelTop + extra;
        points.Top(y: top);
        // Moves the header by half the side panel's width, which centres it in the space that is
        // left.
        header.Position = new(-aside / 2, 0);
        if (figure is not null)
        {
            // In narrow windows the figure grows with the extra height. With 90 extra, a normal
            // one gets 130 + 83.7 = 213.7, a scale of about .53, and a big one 80 + 72 = 152,
            // about .51.
            var (small, big) = isWide ? (FigureAside, BigFigureAside) : (FigureHeight + extra * .93f, BigFigureHeight + extra * .8f);
            figure.Top(0, 0, x: -aside / 2, y: top - 2).Scale = new(IsBig ? big / BigFigureAside : small / FigureAside);
        }
        if (isWide)
        {
            clock?.Top(y: ClockTop);
            boost?.Top(y: BoostTop);
            SidePanelLayout.PlaceAtBottom(page, aside, height * SheetAside);
            // Shrinks the sheet to its content but not beyond the page. An infinite height
            // therefore gives the full page.
            sheet.DockTop(Math.Min(page.Size.Y, NeededHeight()));
        }
        else
        {
            clock?.TopLeft(x: 18, y: ClockTop);
            boost?.TopLeft(x: 18, y: BoostTop);
            // Leaves room for the tabs above the page: with a points panel of height 250 at 330,
            // the page starts at 330 + 250 + 62 + 6 = 648. Scale and sheet are reset in case the
            // window was wide before.
            page.FullHeight(SheetWidth, top: top + points.Size.Y + TabHeight + 6).Scale = Vector2.One;
            sheet.Fill();
        }
        fade.Top(0, points.Size.Y, y: top).Object.SetActive(!isWide);
        // Starts 2 above the lower edge of the points panel, so that no gap shows between the fade
        // and the darkness.
        darkness.FullHeight(0, top: top + points.Size.Y - 2).Object.SetActive(!isWide);
    }

    /// The height of the current tab's content, so that short lists leave more of the background visible. Infinity for the full height.
    float NeededHeight()
    {
        // Decks don't match the Rewards case, because their page shows the odds; like the
        // remaining tabs they use the full height.
        var (rows, above) = shown switch
        {
            EventDialogTabKind.Rules => (rules.sections.Object, 0),
            EventDialogTabKind.Rewards when !viewModel.Panel.IsDeck => (rewardsGrid.rowsContainer, rewardsGrid.GuildBarHeight),
            EventDialogTabKind.Guild => (guildMilestones.rowsContainer, LiveEventInfoDialogScene.GuildBarHeight),
            _ => (null, 0),
        };
        if (rows is null || offlineWarning.Object.ActiveSelf) return float.PositiveInfinity;
        // Lays out the rows now, since their size would otherwise be that of the previous content.
        rows.Get<Column>()!.LayOut();
        return rows.Size.Y + above + SheetEdges;
    }

    /// <summary>
    /// False without a character, as neither pattern matches null.
    /// </summary>
    bool IsBig => viewModel.Panel.EventCharacter is { IsBigCharacter: true } or { IsDragon: true };

    void ShowScenery()
    {
        var panel = viewModel.Panel;
        scenery.Clear().HostLandscape(PanelBackgroundsData.All.backgrounds[panel.Background]).BlockTouches();
        scenery.TopShade();
        // Clear has removed the old figure, so the field must be replaced even if the new event
        // has none. LayOut would otherwise move a removed object.
        figure = panel.EventCharacter is null ? null : scenery.Child("Figure");
        figure?.Actor(panel.EventCharacter!.CharClass, IsBig ? BigFigureAside : FigureAside);
    }

    void RefreshHeader()
    {
        var panel = viewModel.Panel;
        // the leaderboard has already updated the points, other tabs haven't
        if (IsFocused && shown == EventDialogTabKind.Leaderboard) reportedStatus.Points = panel.Scores.Points;
        header.Clear().BigTitle(panel.Title, size: 58, arch: 6).Top(600, 84, y: 92);
        // The header was just emptied, so clock, boost and points must all be assigned again
        // before LayOut places them.
        clock = EventCountdownBuilder.Build(header, panel);
        boost = panel.IsEventBoostAvailable && LiveEvent.IsLive ? PanelBoostedBadgeView.Build(header, LiveEvent) : null;

        var bars = EventProgressBarsBuilder.CountRows(panel) * EventProgressBarsBuilder.RowHeight;
        var offer = LiveEvent.IsPromotion ? null : viewModel.LiveEventRewardsGridViewModel.BoosterOffer;
        var top = panel.IsDeck ? BarsTop + 12 : BarsTop;             // the barrels extend beyond their progress bar
        // With bars of 100 in total and no deck, this is 86 + 10 + 100 = 196. An offer adds 68 for
        // its text and button at the bottom.
        var height = top + 10 + bars + (offer is null ? 0 : 68);
        var dark = header.DarkPanel().BlockTouches().Top(PanelWidth, height);
        dark.Text("", TextStyles.Light(25)).Says(panel.Description).Wrapped().AutoSize(17).Aligned(Align.Start)
            .TopLeft(panel.ShouldShowGoButton ? 500 : PanelWidth - 48, 66, x: 24, y: 14);
        if (panel.ShouldShowGoButton)
            dark.ActionButton("General.Go", Palette.Green, textSize: 30).TopRight(152, 70, x: -16, y: 12).Clicked += panel.GoButtonClicked;
        EventProgressBarsBuilder.Build(dark.Child("Bars").Top(PanelWidth - 24, bars, y: top), panel);
        if (offer is not null)
        {
            dark.Text("LiveEvents.Booster.Invitation", TextStyles.Pale(24)).AutoSize(16).Aligned(Align.Start).BottomLeft(470, 56, x: 24, y: 10);
            dark.ActionButton("", Palette.Yellow, textSize: 27, PriceStyleSelector.Icon(offer), PurchaseService.GetPrice(offer).ToGameString())
                .BottomRight(176, 58, x: -16, y: 12)
                .Clicked += viewModel.LiveEventRewardsGridViewModel.PurchasePaidTierClicked;
        }
        points = dark.Object;
        // The new elements have no final position yet, and the height of the points panel may have
        // changed, which moves the page below it.
        LayOut();
        if (tabs is not null) RefreshBadges();
    }

    void BuildTabs()
    {
        tabs?.Hidden().Object.Destroy();
        var pages = viewModel.Pages;
        // Tabs get narrower when there are many: 3 pages are limited to 190 each, 4 get 640 / 4 -
        // 5 = 155 and 5 get 123.
        tabs = sheet.SheetTabs(width: Math.Min(190, 640f / pages.Count - 5), [.. pages.Select(page => page.NameIn(LiveEvent))]);
        badges = [.. pages.Select((_, index) => tabs[index].Badges())];
        tabs.Changed += index => ShowPage(pages[index]);
        RefreshBadges();
    }

    /// <summary>
    /// For pages that are opened, by a tab or by code. Refreshes call Show directly, so they aren't
    /// reported as views.
    /// </summary>
    void ShowPage(EventDialogTabKind page)
    {
        Show(page);
        viewModel.ReportViewed(page);
    }

    void Show(EventDialogTabKind page)
    {
        shown = page;
        // A page that isn't in the list selects the first tab, because the default pair has index
        // 0.
        tabs!.Chosen = Math.Max(0, viewModel.Pages.Index().FirstOrDefault(tab => tab.Item == page).Index);
        // Contributions of members need a connection right now, while cards and guide can be read
        // without one. The view model decides for the others.
        var isOffline = page switch
        {
            EventDialogTabKind.Members => !viewModel.IsConnected,
            EventDialogTabKind.Cards or EventDialogTabKind.Guide => false,
            _ => viewModel.IsOfflineWarningVisible,
        };
        offlineWarning.Object.SetActive(isOffline);
        rewardsGrid.Object.SetActive(page == EventDialogTabKind.Rewards && !viewModel.Panel.IsDeck && !isOffline);
        odds.SetActive(page == EventDialogTabKind.Rewards && viewModel.Panel.IsDeck);
        rules.Object.SetActive(page == EventDialogTabKind.Rules && !isOffline);
        // Hidden for every page at first. Fill hands the event to the board for the two tabs that
        // use it, and when offline it stays hidden, as Fill is skipped.
        board.Object.SetActive(false);
        guidePage.SetActive(page == EventDialogTabKind.Guide);
        cards.Object.SetActive(page == EventDialogTabKind.Cards);
        guild.SetActive(page == EventDialogTabKind.Guild && !isOffline);
        if (!isOffline) Fill(page);
    }

    void Fill(EventDialogTabKind page)
    {
        switch (page)
        {
            // Has to precede the plain Rewards case, which would otherwise also take decks.
            case EventDialogTabKind.Rewards when viewModel.Panel.IsDeck: oddsCell.LoadCell(deckBoard.Odds); break;
            case EventDialogTabKind.Rewards:
                // Set again on each fill, since BuildTabs destroys the old tabs and a kept target
                // could be one of them.
                rewardsGrid.FlyTarget = SelectedTab;
                rewardsGrid.Init(viewModel.LiveEventRewardsGridViewModel, viewModel.Panel.PointsIcon);
                rewardsGrid.ShowGuildPoints(viewModel.GuildPersonalPointsText, viewModel.Panel.PointsIcon);
                break;
            case EventDialogTabKind.Rules: rules.Show(viewModel.Panel, viewModel.HelpSections, viewModel.RulesFooter); break;
            case EventDialogTabKind.Leaderboard: board.PresentBoard(LiveEvent); break;
            case EventDialogTabKind.Members: board.PresentGuildContributions(LiveEvent); break;
            // Relies on the view model to list the Guide tab only if it has a guide; the same goes
            // for the guild milestones below.
            case EventDialogTabKind.Guide: guide.LoadGuideData(viewModel.Guide!); break;
            case EventDialogTabKind.Cards: cards.Init(); break;
            case EventDialogTabKind.Guild:
                guildMilestones.FlyTarget = SelectedTab;
                guildMilestones.Init(viewModel.GuildMilestonesGridViewModel!, viewModel.Panel.PointsIcon);
                RefreshGuildBar();
                break;
        }
    }

    void RefreshBadges()
    {
        // Pairs by position and stops at the shorter list, so nothing happens while badges is
        // empty during Load.
        foreach (var (page, badge) in viewModel.Pages.Zip(badges))
        {
            // Available flips are shown as a number. With 0 flips, the Cards tab is treated like
            // the others and asks HasBadge.
            if (page == EventDialogTabKind.Cards && viewModel.AvailableDeckCardFlipsCount is > 0 and var flips) badge.SetNumberedNotification(flips);
            else badge.ShowRewardNotification(viewModel.HasBadge(page));
        }
    }

    void RefreshGuildBar()
    {
        guildPoints.Text = viewModel.GuildPointsText;
        contribution.RichText = viewModel.GetGuildContributionText(missing);
    }
}
