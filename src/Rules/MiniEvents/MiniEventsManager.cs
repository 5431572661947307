/*
 * Controls the life of all mini events, from their trigger to their end. Signals about progress
 * lead to TryStart, which starts matching events through TryStartSingle and Show, or marks them as
 * waiting if other events block them. Show creates the view model and a timer, which calls
 * EndMiniEvent; this has the rewards finalized and then starts events that were waiting. The saved
 * records by quest type are the lasting state, while the active list and the timers are rebuilt
 * from them by Resume. Everything but Initialize needs the local player to be loaded.
 */
using Game.Analytics;
using Game.Campaign;
using Game.Dungeons;
using Game.Empire;
using Game.Missions;
using Game.News;
using Game.Players.Seasons;
using Game.Rewards;
using Infrastructure.Clocks;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.MiniEvents;

using static MiniEventTriggerCondition;

/// Starts mini events when their conditions are met, which is checked after all kinds of progress. Started events are saved, so that none starts twice,
/// except for those of a season, which restart every year.
public sealed partial class MiniEventsManager(
    IMiniEventDataListObject content, MiniEventViewModel.Neighbours services,
    IMiniEventsFinalizer finalizer, ISeasonManager seasons, IUnlockConditionsManager unlocks,
    IEmpireManager empire, IRovuvodeProgressManager dungeons, IAnalyticsManager analytics) : IMiniEventsManager, IInitializable, IDisposable
{
    readonly SubscriptionSet subscriptionSet = new();
    /// <summary>
    /// Sorted by remaining time whenever an event is added. Owns its view models, which are
    /// disposed when they are removed.
    /// </summary>
    readonly List<MiniEventViewModel> active = [];
    /// <summary>
    /// The scheduled end of each active event, kept so that it can be moved or cancelled.
    /// </summary>
    readonly Dictionary<IMiniEventViewModel, long> timers = [];
    /// <summary>
    /// The timer that counts the next day's login. Null until the player is ready.
    /// </summary>
    long? midnight;

    public IReadOnlyList<IMiniEventViewModel> ActiveEventsViewModels => active;
    public event Action? OnActiveEventsChanged;

    ITimeProvider Clock => services.Clock;
    int Level => services.Players.LocalPlayer!.data.level;
    Dictionary<SideQuestType, MiniEventSaveData> Records => services.Players.LocalPlayer!.data.MiniEventSaveDatas;

    /// <summary>
    /// Waits for the player, since levels and records are read from his data. Saved events are
    /// resumed before the signals are connected, so that new progress meets an up-to-date list.
    /// </summary>
    public void Initialize()
    {
        services.Players.RunWhenLocalPlayerReady(player =>
        {
            player.onLevelUp += OnLevelUp;
            Resume();
            seasons.OnSeasonUpdated += OnSeasonUpdated;
            subscriptionSet.To<FeatureUnlockedSignal>(services.Signals, unlocked => TryStart(FeatureUnlocked, one => one.UnlockedFeature == unlocked.Feature));
            subscriptionSet.To<CampaignStageCompletedSignal>(services.Signals, won =>
            {
                // Only the first victory on normal difficulty counts, which matches the check in
                // IsTriggerMet.
                if (won is { sagaDifficulty: SagaDifficulty.Normal, isFirstTime: true }) TryStart(StageCompleted, one => one.StageId == won.stageId);
            });
            // Higher levels match too, so later upgrades can trigger the event again;
            // TryStartSingle ignores it if it has already started.
            subscriptionSet.To<EmpireStructureUpgradedSignal>(services.Signals, upgraded => TryStart(StructureLevel,
                one => one.StructureInstance == upgraded.StructureManager.Instance.StructureId && upgraded.StructureManager.Level >= one.StructureLevel));
            subscriptionSet.To<MiniEventAllMissionsClaimedSignal>(services.Signals, claimed =>
            {
                // The finalizer may claim the final reward itself while it ends an event. The
                // event is already marked as finalized then, and must not be ended a second time.
                if (claimed.viewModel is { ShouldEndWhenAllQuestsClaimed: true, WasFinalized: false }) EndMiniEvent(claimed.viewModel);
            });
            // Events that were ended while the clock was ahead may have time left now, so the
            // saved records are examined again.
            subscriptionSet.To<ClockSetBackSignal>(services.Signals, _ => Resume());
            ScheduleCountLogin();
        });
    }

    /// <summary>
    /// Cancels the timers and signals first, so that none of them can reach view models that are
    /// already disposed.
    /// </summary>
    public void Dispose()
    {
        subscriptionSet.Dispose();
        seasons.OnSeasonUpdated -= OnSeasonUpdated;
        if (services.Players.LocalPlayer is { } player) player.onLevelUp -= OnLevelUp;
        foreach (var timer in timers.Values) services.Scheduler.Remove(timer);
        if (midnight is { } scheduledId) services.Scheduler.Remove(scheduledId);
        foreach (var one in active) one.Dispose();
        timers.Clear();
        active.Clear();
    }

    public bool IsSeasonalMiniEvent(MiniEventDataObject definition)
        => seasons.CurrentSeason?.Config.MiniEventDataObjects.Any(one => one.Type == definition.Type) is true;
    public IMiniEventViewModel? TryGetViewModelForConfig(MiniEventDataObject eventData) => active.Find(one => one.IsOfData(eventData));

    /// <summary>
    /// Removes an event from the active ones. Its rewards are only settled if it is over or fully
    /// claimed; one that was started too early is just taken away, and its record stays open.
    /// Blocked events are tried last, since they depend on the record that was updated here.
    /// </summary>
    public void EndMiniEvent(IMiniEventViewModel viewModel)
    {
        if (viewModel.DidClaimCompleteAllMissions || IsOver(Records[viewModel.Type])) finalizer.FinalizeMiniEvent(viewModel);
        if (timers.Remove(viewModel, out var timer)) services.Scheduler.Remove(timer);
        if (viewModel is MiniEventViewModel one && active.Remove(one)) one.Dispose();
        services.Saves.Save();
        OnActiveEventsChanged?.Invoke();
        TryStartBlocked();
    }

    /// <summary>
    /// Brings the active events in line with the saved records, at the start of the game and after
    /// the clock was set back. Running events are skipped, so it can be repeated. While the exact
    /// time is unknown, an event can be neither surely over nor still running; it is then left as
    /// it is.
    /// </summary>
    void Resume()
    {
        foreach (var definition in content.MiniEvents)
        {
            // A waiting event has no end yet, so it would look as if it had expired.
            if (!Records.TryGetValue(definition.Type, out var record) || record.isWaitingForBlockingEvents || IsRunning(definition)) continue;
            AdjustToClock(definition, record);
            var isSeasonal = definition.TriggerCondition == SeasonControlled;
            // The quests are only deleted if everything was claimed. Other events may be continued if they were ended because of a wrong system clock.
            if (!isSeasonal && record is { didFinalize: true, didClaimCompleteAllMissions: true }) services.Quests.ResetMiniEventMissions(definition.Type);
            else if (IsOver(record))
            {
                // It expired without a view model, for example while the game was closed.
                if (!record.didFinalize) FinalizeUnseen(definition, record);
            }
            else if (!isSeasonal && record.endtimeStamp.isInFuture(Clock))
            {
                record.didFinalize = false;                       // rewards that were sent as a message stay claimed
                Show(definition, record, start: null);
            }
        }
        StartSeasonal();
        // Silent, since the offers are refreshed once at the end of this method.
        TryStartBlocked(isSilent: true);
        StartRetroactive();
        // Comes after all starts, because it only concerns events that still haven't started.
        CreateUpcomingQuests();
        services.Offers.Refresh().Forget();
    }

    /// Corrects the end of a mini event after the system clock was changed, since other events wait for that end. Events that belong to a season aren't
    /// corrected, since they end with the season.
    void AdjustToClock(MiniEventDataObject definition, MiniEventSaveData record)
    {
        if (definition.TriggerCondition != SeasonControlled)
            DateTimeUtils.AdjustEndToClock(Clock, TimeSpan.FromHours(definition.DurationHours), ref record.endtimeStamp, ref record.laterEndTimestamp);
    }

    /// Creates the quests of mini events that haven't started yet but already count the player's actions. Without this, such actions would be lost, since
    /// they are only reported to existing quests.
    void CreateUpcomingQuests()
    {
        // A missing record gives null, and null > 0 is false. So this includes both events without
        // a record and those that are waiting with an end of 0.
        foreach (var definition in content.MiniEvents.Where(one => one.CountsEarlierDeeds && !(Records.GetValueOrDefault(one.Type)?.endtimeStamp > 0)))
            services.Quests.InitMiniEventMissions(definition.Missions!, definition.Type);
    }

    /// Ends a mini event that has expired while the game was closed. Its unclaimed rewards are sent to the player as a message.
    void FinalizeUnseen(MiniEventDataObject definition, MiniEventSaveData record)
    {
        // A temporary view model, which never becomes active and is disposed at once. As it isn't
        // seasonal, it schedules no timer. The quests must be loaded before finalizing, since
        // missed rewards are claimed from them.
        using var ended = new MiniEventViewModel(services, definition, record, isSeasonal: false);
        services.Quests.InitMiniEventMissions(definition.Missions!, definition.Type);
        finalizer.FinalizeMiniEvent(ended);
    }

    /// <summary>
    /// Compares for equality, so events for levels below the new one don't match here.
    /// </summary>
    void OnLevelUp(ExperienceHolder experience) => TryStart(PlayerLevelReached, one => one.PlayerLevel == Level);

    void OnSeasonUpdated()
    {
        StartSeasonal();
        services.Offers.Refresh().Forget();
    }

    /// <summary>
    /// Starts all matching events or lets them wait, and saves once at the end. Events with an end
    /// have already started and are neither restarted nor set to waiting.
    /// </summary>
    void TryStart(MiniEventTriggerCondition trigger, Predicate<MiniEventDataObject> isMatch)
    {
        var hasStarted = false;
        foreach (var definition in content.MiniEvents.Where(one => one.TriggerCondition == trigger && isMatch(one)))
            if (AreDependenciesOver(definition)) hasStarted |= TryStartSingle(definition);
            else if (!(Records.GetValueOrDefault(definition.Type)?.endtimeStamp > 0)) Wait(definition);
        if (hasStarted) SaveAndOffer();
    }

    /// Postpones the event until the events that block it are over.
    void Wait(MiniEventDataObject definition)
    {
        // Keeps an existing record, and creates one with an end of 0 otherwise. That end is what
        // marks the event as not started.
        if (!Records.TryGetValue(definition.Type, out var record)) Records[definition.Type] = record = new();
        record.isWaitingForBlockingEvents = true;
        services.Saves.Save();
    }

    /// <summary>
    /// Checks the trigger again as well, since the saved flag only says that the event was blocked.
    /// One that is still blocked keeps waiting for the next event to end.
    /// </summary>
    void TryStartBlocked(bool isSilent = false)
    {
        var hasStarted = false;
        foreach (var definition in content.MiniEvents)
            if (Records.GetValueOrDefault(definition.Type) is { isWaitingForBlockingEvents: true }
                && AreDependenciesOver(definition) && IsTriggerMet(definition)) hasStarted |= TryStartSingle(definition);
        if (hasStarted && !isSilent) SaveAndOffer();
    }

    /// <summary>
    /// Only looks at events without a record. Those that are waiting, running or over have one, so
    /// no event is started again on each load.
    /// </summary>
    void StartRetroactive()
    {
        var hasStarted = false;
        foreach (var definition in content.MiniEvents.Where(one => one is { ShouldStartRetroactivelyOnLoad: true, TriggerCondition: not SeasonControlled }))
            if (!Records.ContainsKey(definition.Type) && IsTriggerMet(definition))
                if (AreDependenciesOver(definition)) hasStarted |= TryStartSingle(definition);
                else Wait(definition);
        if (hasStarted) services.Saves.Save();
    }

    void SaveAndOffer()
    {
        services.Saves.Save();
        services.Offers.Refresh().Forget();
    }

    /// <summary>
    /// Starts an event unless it has ever been started. The new record replaces one that was
    /// waiting, which also clears its flag. Quests are reset before Show creates them, unless
    /// earlier actions count. Saving is left to the caller, so that several starts need only one
    /// save.
    /// </summary>
    bool TryStartSingle(MiniEventDataObject definition)
    {
        if (Records.GetValueOrDefault(definition.Type)?.endtimeStamp > 0) return false;
        var record = Records[definition.Type] = new() { endtimeStamp = EndFromNow(definition) };
        // older saves also contain counters of events that hadn't started, so they are reset
        if (!definition.CountsEarlierDeeds) services.Quests.ResetMiniEventMissions(definition.Type);
        Show(definition, record, start: null);
        analytics.ReportMiniEventStarted(definition.AnalyticsEventName);
        services.Quests.NotifyQueryMissions();
        return true;
    }

    /// <summary>
    /// Makes an event active, whether it is new or resumed. The record must already contain its
    /// end, which the view model, the sorting and the timer all read. The start is null if it
    /// follows from the duration.
    /// </summary>
    void Show(MiniEventDataObject definition, MiniEventSaveData record, DateTime? start)
    {
        var isSeasonal = IsSeasonalMiniEvent(definition);
        services.Quests.InitMiniEventMissions(definition.Missions!, definition.Type);
        var viewModel = new MiniEventViewModel(services, definition, record, isSeasonal);
        active.Add(viewModel);
        active.Sort((one, other) => one.GetTimeRemainingSeconds().CompareTo(other.GetTimeRemainingSeconds()));
        services.Signals.TryFire(new MiniEventsViewModelCreatedSignal(viewModel));
        if (definition.ShouldShowAnnouncement && !isSeasonal) services.Signals.TryFire(new ShowPopupRequestSignal());
        // Counts today for the quests that were just loaded, because the timer at midnight only
        // counts the days that follow.
        CountLogin();
        var end = record.endtimeStamp.localTimeFromTimestamp();
        // Without a given start, it is the end minus the duration: an event of 72 hours that ends
        // on the 10th at noon has offers from the 7th at noon.
        if (definition.IsLocalOffer)
            foreach (var offer in definition.OfferDatas) content.InitOffer(offer, start ?? end.After(TimeSpan.FromHours(-definition.DurationHours)), end);
        ScheduleEnd(definition, record, viewModel);
        OnActiveEventsChanged?.Invoke();
    }

    /// <summary>
    /// The timer checks the end again when it fires. If a correction of the clock has moved the end
    /// into the future, it schedules itself anew and replaces its entry in the timers; otherwise,
    /// the event ends.
    /// </summary>
    void ScheduleEnd(MiniEventDataObject definition, MiniEventSaveData record, MiniEventViewModel viewModel)
        => timers[viewModel] = services.Scheduler.Schedule(new(viewModel.End, () =>
        {
            AdjustToClock(definition, record);                    // the clock may have been corrected just now
            if (record.endtimeStamp.isInFuture(Clock)) ScheduleEnd(definition, record, viewModel);
            else EndMiniEvent(viewModel);
        }));

    void CountLogin() => services.Quests.NotifyCountMission(new CountGenericMissionPayload(MissionType.CountLoginForDays, 1));

    /// <summary>
    /// Fires one second after midnight and then schedules itself for the next day, so that a
    /// session lasting several days counts each of them.
    /// </summary>
    void ScheduleCountLogin() => midnight = services.Scheduler.Schedule(new(Clock.Today.AddDays(1).AddSeconds(1), () =>
    {
        CountLogin();
        ScheduleCountLogin();
    }), midnight);

    long EndFromNow(MiniEventDataObject definition) => Clock.Now.After(TimeSpan.FromHours(definition.DurationHours)).toRoundedTimestamp();

    /// True if the event has ended. While the exact time is unknown, only counts events that had already ended when it was last known.
    bool IsOver(MiniEventSaveData record) => record.endtimeStamp <= (Clock.GuessedSince ?? Clock.Now).toTimestamp();
    bool IsRunning(MiniEventDataObject definition) => active.Exists(one => one.IsOfData(definition));

    /// <summary>
    /// True without dependencies. An event that has no record or is still waiting isn't over. A
    /// finalized one is, even if its end is still ahead, as happens when all rewards are claimed
    /// early. The check for an end above 0 is needed because 0 would otherwise count as long past.
    /// </summary>
    bool AreDependenciesOver(MiniEventDataObject definition) =>
        definition.DependentMiniEventTypes.All(type => Records.GetValueOrDefault(type) is { isWaitingForBlockingEvents: false } record
            && (record.didFinalize || record.endtimeStamp > 0 && IsOver(record)));

    /// <summary>
    /// Asks for the present state instead of a signal, for events that are started later than their
    /// trigger. Seasonal events give false, since StartSeasonal handles them, and so does a missing
    /// stage or building.
    /// </summary>
    bool IsTriggerMet(MiniEventDataObject definition) => definition.TriggerCondition switch
    {
        StageCompleted => definition.StageId is { } stage
            && services.Players.LocalPlayer!.data.GetSagaProgressData(SagaDifficulty.Normal).DidCompleteStage(stage),
        PlayerLevelReached => Level >= definition.PlayerLevel,
        FeatureUnlocked => unlocks.IsUnlocked(definition.UnlockedFeature),
        StructureLevel => definition.StructureInstance is { } place && empire.GetOrCreateStructureManager(place)?.Level >= definition.StructureLevel,
        _ => false,
    };
}
