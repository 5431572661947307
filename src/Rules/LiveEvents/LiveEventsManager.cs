/*
 * Keeps the list of current live events up to date and tells listeners about changes. Changes of
 * guild, connection or language, and the unlocking of the feature, lead to Refresh, which lets one
 * refresh run at a time. RefreshNow first settles ended events, then loads from the server if the
 * cooldown allows it, and has the synchronizer merge the result into the player's data and the
 * lists here. After that it sends pending tournament points, registers notifications and raises
 * the refresh events. Initialize must run first, since it sets up the listeners and starts the
 * first load.
 */
using Game.Analytics;
using Game.Campaign;
using Game.Cloud;
using Game.Identity;
using Game.LiveEvents.DeckOfFate;
using Game.LiveEvents.Online;
using Game.Missions;
using Game.Notifications;
using Game.Players;
using Game.Rewards;
using Game.Saves;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.LiveEvents;

public sealed partial class LiveEventsManager(
    ILiveEventsBackendServices backend, ILocalPlayerProvider players, ITimeProvider clock, ILiveEventUnlockCondition unlock, IAnalyticsManager analytics,
    ILocalArenaPlayerProvider arenaPlayers, IInternetConnectionManager connection,
    ILiveEventsSynchronizer synchronizer, IPlayerActionsCountManager counts, ISaveGameService saves,
    IProjectContextSignalBus signals, IDeviceNotificationsHelper reminders,
    IRewardsMutator mutator, IRecentEventsActivityLogger log, IDeckLiveEventProvider decks,
    IFrameScheduler frameScheduler)
    : SignalListenerBase, ILiveEventsManager
{
    const int REFRESH_COOLDOWN_MINUTES = 60;

    /// <summary>
    /// Filled by the backend call and consumed by the synchronizer right after it.
    /// </summary>
    readonly List<LiveEventData> remoteLiveEventsBuffer = [];
    /// <summary>
    /// The synchronizer refills these lists in place, so whoever holds AllLiveEvents sees the new
    /// content in the same list.
    /// </summary>
    readonly List<LiveEvent> allLiveEvents = [], newLiveEventsCache = [];
    readonly Dictionary<string, LiveEvent> eventIdToActiveLiveEvent = [];
    /// <summary>
    /// Its default lies far in the past, so the first refresh with a connection loads from the
    /// server. Resetting it forces a new load.
    /// </summary>
    DateTime lastRefresh;
    bool isRefreshing;

    public event Action<IReadOnlyList<LiveEvent>>? OnEventsRefreshed;
    public event Action<IReadOnlyList<LiveEvent>>? OnAllNewEventsSeen;
    public event Action<LiveEvent>? OnLiveEventAdded;
    public event Action? OnBecameUnlocked;

    public IReadOnlyList<LiveEvent> AllLiveEvents => allLiveEvents;

    public override void Initialize()
    {
        decks.SetLiveEventsManager(this);
        ReloadEvents();
        void OnGuildChanged(string? guildId) => ReloadEvents();
        listening.To(() => arenaPlayers.OnArenaPlayerGuildChanged += OnGuildChanged, () => arenaPlayers.OnArenaPlayerGuildChanged -= OnGuildChanged);
        listening.To(() => connection.OnInternetConnectionChanged += ReloadEvents, () => connection.OnInternetConnectionChanged -= ReloadEvents);
        listening.To<FeatureUnlockedSignal>(signals, signal =>
        {
            if (signal.Feature == UnlockItemType.LiveEvents) Unlock().Forget();
        });
        listening.To<LanguageChangedSignal>(signals, _ =>
        {
            lastRefresh = default;                                // names and descriptions come from the server, so they must be loaded in the new language
            ReloadEvents();
        });
    }

    public async Task Refresh(CancellationToken cancellationToken = default)
    {
        while (isRefreshing) await frameScheduler.Until(() => !isRefreshing);         // in a loop, since another caller may already refresh again
        // No await lies between the check above and this line, so callers on the same thread can't
        // both get through.
        isRefreshing = true;
        try { await RefreshNow(cancellationToken); }
        finally { isRefreshing = false; }
    }

    public bool HasNewLiveEventsOfType(SideQuestType type) => allLiveEvents.Exists(one => one.Type == type && one.IsLive && one.Progress.IsNew);

    /// <summary>
    /// Returns whether the event was new before this call. The event for all seen is raised
    /// whenever no live event of this type is new any more, even if this one had been seen before.
    /// </summary>
    public bool MarkEventAsSeen(LiveEvent liveEvent)
    {
        var wasNew = liveEvent.Progress.IsNew;
        liveEvent.FlagSeenNewEvent();
        if (!HasNewLiveEventsOfType(liveEvent.Type)) OnAllNewEventsSeen?.Invoke(allLiveEvents);
        return wasNew;
    }

    public bool TryGetFirstEventOfType(MissionType missionType, SideQuestType type, out LiveEvent? result) =>
        (result = allLiveEvents.Find(one => one.MissionType == missionType && one.Type == type)) != null;

    public void GetEndedEvents(List<LiveEvent> result)
    {
        // Cleared before the player is checked, so without a player the caller gets an empty list
        // instead of old entries.
        result.Clear();
        if (players.LocalPlayer?.data is not { } data) return;
        foreach (var known in data.liveEventsData)
        {
            if (!known.IsOverAndInTimeFrame(clock, ILiveEventsManager.FINISHED_EVENTS_HOURS_AGO) || ProgressOf(known) is not { } progress) continue;
            var liveEvent = new LiveEvent(known, progress, clock);
            // Has to precede the check below, since it may complete tiers and so raise the
            // unclaimed count.
            ReconcileProgress(liveEvent);
            // Guild events are listed only while the player has a guild. Tournaments are listed in
            // any case, other events only if rewards are left to claim.
            if (liveEvent.IsGuildEvent ? arenaPlayers.LocalArenaPlayer is { HasGuild: true } : liveEvent.IsTournament || progress.UnclaimedCount > 0)
                result.Add(liveEvent);
        }
    }

    void ReloadEvents() => Refresh().Forget();

    async Task Unlock()
    {
        // Listeners are told only after the refresh, so they find the events already loaded.
        await Refresh();
        OnBecameUnlocked?.Invoke();
    }

    /// True if the events must be loaded from the server. Also after the system clock was set back, since the last refresh then lies in the future.
    bool ShouldRefreshEventsFromBackend() =>
        connection.IsConnectedToInternet && (clock.Now < lastRefresh || (clock.Now - lastRefresh).TotalMinutes >= REFRESH_COOLDOWN_MINUTES);

    /// <summary>
    /// Does nothing while the feature is locked. The token isn't passed to the server call: a
    /// cancelled refresh still merges what it has loaded, but skips the steps after that.
    /// </summary>
    async Task RefreshNow(CancellationToken cancellationToken)
    {
        var player = await players.LocalPlayerAsync;
        if (!await unlock.IsUnlocked()) return;
        FinalizeEndedLiveEventPassRewardsIfNeeded(player);        // must happen before old events are removed
        if (ShouldRefreshEventsFromBackend())
        {
            // Remembered before the request, since the player may switch the language while it
            // runs.
            var requestedLanguage = Texts.Language;
            // A failed load leaves lastRefresh as it was, so the next refresh may try again
            // without waiting for the cooldown. The refresh events aren't raised then.
            if (!(await backend.GetEventsData(CancellationToken.None, remoteLiveEventsBuffer)).IsOk) return;
            if (requestedLanguage == Texts.Language) lastRefresh = clock.Now; // otherwise the next refresh must load the names in the new language
            if (arenaPlayers.LocalArenaPlayer is null) await frameScheduler.Until(() => arenaPlayers.LocalArenaPlayer is not null);
            SyncLiveEvents(player);
        }
        // The steps below also run when the cooldown prevented a load, so listeners can be called
        // without any change to the events.
        if (allLiveEvents.Count == 0 || cancellationToken.IsCancellationRequested) return;
        DrainPendingTournamentPoints();
        RegisterDeviceNotifications();
        OnEventsRefreshed?.Invoke(allLiveEvents);
        signals.TryFire(new LiveEventsRefreshedSignal(allLiveEvents));
    }

    void SyncLiveEvents(IPlayer player)
    {
        var data = player.data;
        synchronizer.Sync(
            remoteLiveEventsBuffer, data.liveEventsData, data.liveEventsProgress, allLiveEvents,
            newLiveEventsCache, eventIdToActiveLiveEvent, data.DeckSaveDataPerEventId);
        // New events are announced before their tiers are reconciled, so that listeners know an
        // event before they hear of its completed tiers.
        foreach (var added in newLiveEventsCache) OnLiveEventAdded?.Invoke(added);
        foreach (var liveEvent in allLiveEvents) ReconcileProgress(liveEvent);
    }

    /// Schedules a desktop notification for the start of each live event, except for tournaments.
    void RegisterDeviceNotifications()
    {
        // The list can hold upcoming events, since the synchronizer includes them from their
        // promotion time on. Those that have already started need no reminder.
        foreach (var liveEvent in allLiveEvents)
            if (liveEvent.IsPersonal && liveEvent.Data.IsUpcoming(clock))
                reminders.RegisterNotification(GameConsts.LiveEvents.FORMAT_NOTIFICATION(liveEvent.DisplayName ?? ""),
                    liveEvent.StartTime.LocalSecondsUntilTimestamp(clock), IDeviceNotificationsHelper.NOTIF_EVENT_UPDATES, liveEvent.Id,
                    IDeviceNotificationsHelper.DEFAULT_TITLE);
    }

    /// <summary>
    /// Null if there is no local player or if no progress is saved for the event.
    /// </summary>
    LiveEventProgress? ProgressOf(LiveEventData data) => players.LocalPlayer?.data.liveEventsProgress.Find(known => known.EventId == data.id);
}
