/*
 * Runs the screen of either arena: it switches pages, requests current data and keeps the badges
 * up to date. The injected rules decide which arena it is. Whenever the screen is enabled, it
 * first shows the chosen page, then subscribes to events, and only then requests an update, so
 * that the answers reach its handlers. Opening, reconnecting, a settled battle, certain tabs and a
 * late return to the application all lead to RefreshWhenConnected, which is where updates start.
 * Errors come back through the stats service's event rather than from the awaited call.
 */
using Engine.Building;
using Engine.Drawing;
using Game.Arena.Defense;
using Game.Arena.Results;
using Game.Cloud;
using Game.Kit;
using Game.Players;
using Game.PlayModes;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Tutorials;
using Game.Widgets.Badges;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Device;
using Infrastructure.Localization;
using Infrastructure.Logging;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Infrastructure.Wiring;
using static Game.Arena.IRuzOriUIController;

namespace Game.Arena;

/// The screen of one arena with its six pages. Updates from the server whenever it is shown.
public sealed class ArenaScreen : PresentableScreen, IUIControllerViewVoidPayload
{
    const int DOWNTIME_SECONDS = 900, SECONDS_BETWEEN_PERIODIC_REFRESH = 300;

    [Inject] readonly ArenaRules mode = null!;
    [Inject] readonly IArenaDefenseParty defense = null!;
    [Inject] readonly ArenaResultHandler results = null!;
    [Inject] readonly IInternetConnectionManager connection = null!;
    [Inject] readonly IErrorDialogs errorDialogs = null!;
    [Inject] readonly IIntroTutorialManager introTutorialManager = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;
    [Inject] readonly ITimeProvider clock = null!;
    [Inject] readonly Application application = null!;
    [Inject] readonly IPlayModesManager playModes = null!;
    /// <summary>
    /// When the last update was requested, whether or not it succeeded. Only RefreshWhenBack reads
    /// it.
    /// </summary>
    DateTime lastRefreshTime;

    public required SpriteGraphic background { get; init; }
    public required ActionButton backButton { get; init; }
    public required ActionButton infoButton { get; init; }
    public required Tabs tabs { get; init; }
    public required IReadOnlyList<AbstractArenaPage> pages { get; init; }
    /// <summary>
    /// Indexed by TabType, like the pages.
    /// </summary>
    public required PanelNotificationController[] badges { get; init; }

    public TabType ShownTab => (TabType)tabs.Chosen;
    bool IsRaids => mode is TowersArenaRules;

    public override object SaveState() => ShownTab;
    /// <summary>
    /// Expects the boxed TabType that SaveState returned; the cast throws for another type.
    /// </summary>
    public override void LoadState(object state) => ShowTab((TabType)state);

    /// Returns to the list of game modes.
    public override void OnLeftStackEmptyAfterBackButtonClose() => signals.TryFireEmpty<ShowPlayModesScreenSignal>();

    /// <summary>
    /// Keeps the tab bar and the pages in step. It requests no data itself; the tap handler in
    /// OnCreate does that.
    /// </summary>
    public void ShowTab(TabType tab)
    {
        tabs.Chosen = (int)tab;
        foreach (var (index, page) in pages.Index()) page.Object.SetActive(index == (int)tab);
    }

    protected override void OnCreate()
    {
        GraphicsPreloader.Prepare(pages[tabs.Chosen].Object);             // renders the landscape while the opponents are being loaded
        backButton.Clicked += () => StackManager.HandleBackPressed();
        infoButton.Clicked += ShowRules;
        tabs.Tapped = tab =>
        {
            ShowTab((TabType)tab);
            if (ShownTab is TabType.Attack or TabType.Tiers) RefreshWhenConnected();      // the player may have been attacked meanwhile
        };
    }

    /// <summary>
    /// Runs each time the screen is switched on, whereas the button handlers in OnCreate are
    /// attached once.
    /// </summary>
    protected override void OnEnable()
    {
        // The pages are built hidden, so the page of the current tab must be switched on here.
        ShowTab(ShownTab);
        ListenWhileOn(() => defense.OnRefresh += ShowBadges, () => defense.OnRefresh -= ShowBadges);
        ListenWhileOn(() => mode.Stats.OnServerError += ReportError, () => mode.Stats.OnServerError -= ReportError);
        ListenWhileOn(() => mode.Stats.OnCycleInProgress += HandleCycle, () => mode.Stats.OnCycleInProgress -= HandleCycle);
        ListenWhileOn(() => mode.Stats.OnCycleEnded += ShowBadges, () => mode.Stats.OnCycleEnded -= ShowBadges);
        // The event also fires when the connection is lost; RefreshWhenConnected then returns
        // without doing anything.
        ListenWhileOn(() => connection.OnInternetConnectionChanged += RefreshWhenConnected,
            () => connection.OnInternetConnectionChanged -= RefreshWhenConnected);
        ListenWhileOn(() => application.FocusChanged += RefreshWhenBack, () => application.FocusChanged -= RefreshWhenBack);
        ListenWhileOn<RuzOriCycleRewardsAvailabilityChangedSignal>(ShowBadges);
        ListenWhileOn<TowersArenaCycleRewardsAvailabilityChangedSignal>(ShowBadges);
        ListenWhileOn<ArenaBattleSettledSignal>(RefreshWhenConnected);
        ListenWhileOn<ShowArenaTabSignal>(signal => ShowTab(signal.Tab));
        RefreshWhenConnected();
        // Shows what is already known, without waiting for the update that was just started.
        ShowBadges();
        // the screen can also be opened from quests and events
        playModes.MarkAsVisitedIfNeeded(IsRaids ? PlayModeType.TowersArena : PlayModeType.RuzOriArena);
        introTutorialManager.TryPlayTutorial(IsRaids ? IntroTutorialType.TowersArena : IntroTutorialType.Arena);
    }

    /// Shows barrels, the reward chests for arena victories, that were received while another screen was open. Waits a frame, in case the arena is left
    /// immediately.
    protected override void OnGainedFocus() => Loop.Later(0, ShowLateMilestones, unscaled: true, DestroyToken);

    /// <summary>
    /// Offline, it leaves lastRefreshTime unchanged, so the next return to the application can try
    /// again.
    /// </summary>
    void RefreshWhenConnected()
    {
        if (!connection.IsConnectedToInternet) return;
        // Set before the request, so a failed one also counts towards the waiting time in
        // RefreshWhenBack.
        lastRefreshTime = clock.Now;
        // Not awaited, because the callers are event handlers that can't wait for the server.
        Refresh().Forget();
    }

    async Task Refresh()
    {
        // The token ends the wait when the screen is destroyed. Being merely switched off doesn't
        // cancel it, hence the check in ShowLateMilestones.
        await mode.Stats.UpdateStatsFromBackend(DestroyToken);
        ShowLateMilestones();
    }

    void ShowLateMilestones()
    {
        // The update may finish after the player has moved on. The results are then left until the
        // screen gains focus again.
        if (IsOn && IsFocused) results.ShowLateMilestones(mode);
    }

    void RefreshWhenBack(bool hasFocus)
    {
        // Limits updates on returning to one per 300 seconds. After an update at 12:00, returning
        // at 12:04 does nothing, but returning at 12:06 requests a new one.
        if (hasFocus && IsFocused && lastRefreshTime.AddSeconds(SECONDS_BETWEEN_PERIODIC_REFRESH) < clock.Now) RefreshWhenConnected();
    }

    /// <summary>
    /// Adapts the event's parameters to ShowBadges. It is a named method so that the same handler
    /// can be removed again.
    /// </summary>
    void HandleCycle(bool isNewSinceLastSession, DateTime endDate) => ShowBadges();

    void ShowBadges()
    {
        // An empty defense party is flagged in the main arena at any time, but in the raids arena
        // only while a cycle is in progress.
        var isUnguarded = defense.Party.Count == 0 && (!IsRaids || mode.Stats.IsCycleInProgress);
        badges[(int)TabType.Defense].SetExclamationNotification(isUnguarded);
        badges[(int)TabType.Tiers].ShowRewardNotification(mode.Finalizer.HasRewardsToCollect);
    }

    /// <summary>
    /// Only a server error opens a dialog. With code 0 it offers a retry, which runs
    /// RefreshWhenConnected. NoEvents is treated as the pause between cycles, and a missing player
    /// id is only logged.
    /// </summary>
    void ReportError(IArenaStatsService.UpdateStatsError error, int code)
    {
        if (error == IArenaStatsService.UpdateStatsError.ServerError)
            errorDialogs.DisplayFailure(mode, mode.ErrorEvents.StatsUpdate, code, RefreshWhenConnected);
        else if (error == IArenaStatsService.UpdateStatsError.NoEvents) BeginDownTime();
        else if (error == IArenaStatsService.UpdateStatsError.LocalPlayerIdNull) VududuzLogger.LogReportedError("Unexpected local player user id is null!");
    }

    /// Starts the countdown to the next arena cycle, unless it is already running.
    void BeginDownTime()
    {
        // An end that still lies ahead is kept, so repeated NoEvents answers don't prolong the
        // pause. Otherwise the time is cut to whole seconds and 900 seconds are added:
        // 1,000,012,345 becomes 1,000,012,000 + 900,000 = 1,000,912,000.
        if (LocalPlayer?.data.ruzOriProgressData is { } progress && progress.downTimeEndTimestamp < clock.Now.toTimestamp())
            progress.downTimeEndTimestamp = clock.Now.toTimestamp() / 1000 * 1000 + DOWNTIME_SECONDS * 1000L;
    }

    void ShowRules()
    {
        // Null if there is no configuration for the diamond tier. Its paragraph is then left out,
        // which leaves eight instead of nine.
        var diamond = mode.Tiers.TierConfigByType(TierType.Diamond)?.PlayerSlotsCount;
        string[] paragraphs = IsRaids ? ["ArenaScreen.TowersInfo".Translate()] :
        [
            "Arena.InfoTooltip.Welcome".Translate(), "Arena.InfoTooltip.Cycle".Translate(), "Arena.InfoTooltip.Tiers".Translate(),
            .. diamond is { } places ? ["Arena.InfoTooltip.DiamondTier".Translate(("playersCount", places))] : (string[])[],
            "Arena.InfoTooltip.Bonuses".Translate(), "Arena.InfoTooltip.Defense".Translate(), "Arena.InfoTooltip.Attacking".Translate(),
            "Arena.InfoTooltip.Barrels".Translate(), "Arena.INfoTooltipl.Medals".Translate(),
        ];
        // The payload is itself the signal, which ArenaInfoUIController receives to open the
        // popup. Blank lines separate the paragraphs.
        signals.TryFire(new ArenaInfoPopupPayload((IsRaids ? "General.TowersArena" : "Playmode.Arena").Translate(), string.Join("\n\n", paragraphs)));
    }
}
