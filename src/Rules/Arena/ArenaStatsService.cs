/*
 * Keeps the player's standing in one arena up to date and announces when cycles start, change
 * their class and end. Callers of UpdateStatsFromBackend share one running Update, which reports
 * pending battles, refreshes the score and loads a new session if the old one no longer fits the
 * clock. ScheduleCycleEvents then turns the session's events into timed calls of Announce and End,
 * which raise the public events and may start the next update. Until a session is loaded,
 * GetCurrentEventModel returns null and no cycle counts as running.
 */
using Game.Analytics;
using Game.Characters;
using Game.Missions;
using Game.Players;
using Infrastructure.Clocks;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.Arena;

sealed class ArenaStatsService(
    ArenaRules rules, ILocalPlayerProvider players, ITimeProvider clock,
    IProjectContextSignalBus signals, IAnalyticsManager analytics, IEventScheduler eventScheduler,
    IPlayerSideQuestManager missions, ISeasonalStatusDataManager seasonalStatuses) : IRuzOriStatsService, ITowersArenaStatsService, IDisposable
{
    SessionInitModel? session;

    /// The weekly arena cycle for which `session` was loaded from the server. When the next cycle begins, it must be loaded again.
    int? sessionEventId;
    (int EventId, int Day) lastDay = (-1, -1);
    Task? update;
    /// <summary>
    /// Written only by the Score setter, which also saves the value and sends the notifications.
    /// </summary>
    int score;

    public event Action<bool, DateTime>? OnCycleInProgress;
    public event Action? OnCycleEnded;
    public event Action<DateTime>? OnCycleWillStart;
    public event Action<CharacterClasses>? OnActiveClassChanged;
    public event Action<IArenaStatsService.UpdateStatsError, int>? OnServerError;

    public IReadOnlyList<TierModel> Tiers => rules.Tiers.TierModels;
    public TierModel? CurrentTier => rules.Tiers.GetCurrentTierForScore(score);
    /// <summary>
    /// Null until a session is loaded, while CurrentTier already gives the tier of whatever score
    /// is held by then.
    /// </summary>
    public TierType? CurrentTierType => session == null ? null : CurrentTier?.Type;
    public TierType? CycleStartingTier { get; private set; }
    public int CurrentCycleVictories => rules.ManagerService.OpenCurrentCycle()?.victories ?? 0;
    /// <summary>
    /// More than a plain read: OpenCurrentCycle first creates a missing record or moves it to the
    /// current day, so the count belongs to the day of the call.
    /// </summary>
    public int CurrentDayVictories => rules.ManagerService.OpenCurrentCycle()?.currentDayVictories ?? 0;
    public CharacterClasses? ActiveClass => GetCurrentEventModel() is { DailyClasses.Count: > 0 } cycle ? cycle.ActiveClass(clock.Now) : null;
    /// <summary>
    /// Both times are converted to UTC before they are subtracted, so their kinds may differ.
    /// Fractions are cut off: 59.9 seconds give 59.
    /// </summary>
    public long SecondsRemaining => GetCurrentEventModel() is { } cycle
        ? (long)(cycle.EndDate.ToUniversalTime() - clock.Now.ToUniversalTime()).TotalSeconds : 0;
    /// <summary>
    /// True after a session request that failed with code 0. The next session request sets it anew,
    /// but an update that ends before that request leaves it as it was.
    /// </summary>
    public bool IsUnanswered { get; private set; }
    public bool IsCycleInProgress => GetCurrentEventModel() != null;

    public int Score
    {
        get => score;
        set
        {
            // An unchanged score is neither saved nor announced, so repeated updates stay silent.
            if (value == score) return;
            score = value;
            Save?.RememberScore(score);
            rules.NotifyScoreChanged(signals, analytics, score);
        }
    }

    IArenaSaveData? Save => rules.SaveOf(players);

    public EventModel? GetCurrentEventModel() => session?.GetCurrentEvent(clock.Now);

    public async Task UpdateStatsFromBackend(CancellationToken cancellationToken)
    {
        // True if there was no update yet or the last one has finished, even by failing, so a
        // failed update doesn't block the next attempt.
        if (update is not { IsCompleted: false })
        {
            update = Update();
            await update.WaitAsync(cancellationToken);            // cancelling one caller doesn't cancel the others
            return;
        }
        try { await update.WaitAsync(cancellationToken); }
        catch (Exception) when (!cancellationToken.IsCancellationRequested) { }      // already reported by the caller that started it
        // The shared update may have ended early without scheduling anything, for example after a
        // server error. An older session still needs its timed calls then.
        ScheduleCycleEvents();
    }

    public void SetDefensePartyIfNeeded(CancellationToken cancellationToken) => rules.UploadDefensePartyIfNeeded();
    public Task<bool> ForceResyncDefenseParty(CancellationToken cancellationToken) => rules.UploadDefenseParty();
    public void Dispose() => eventScheduler.Reset();

    async Task Update()
    {
        // pending battles first, because reporting them changes the score
        if (session != null) await rules.ManagerService.ReportUnreportedBattles(default);
        var known = await rules.ManagerService.GetPlayerScore(default);
        if (known.IsOk) Score = known.Value;
        else OnServerError?.Invoke(IArenaStatsService.UpdateStatsError.ServerError, known.Error.code);

        // The session is outdated if another cycle is running, or if the clock was set back to before its cycle: then load it again.
        if (session?.GetRelevantEvent(clock.Now) is { } relevant && (relevant.Id == sessionEventId) == IsCycleInProgress)
        {
            // Reached in two cases. If the session was loaded for cycle 7 and 7 is running, both
            // sides of the condition are true. If 7 is over and the relevant event is 8, which
            // hasn't begun, both are false. Once 8 runs they differ, and the session is loaded
            // again.
            ScheduleCycleEvents();
            rules.UploadDefensePartyIfNeeded();                    // again, because the last upload may have failed
            return;
        }
        if (players.LocalPlayer == null)
        {
            OnServerError?.Invoke(IArenaStatsService.UpdateStatsError.LocalPlayerIdNull, 0);
            return;
        }

        var answer = await rules.ManagerService.InitSession(default);
        IsUnanswered = answer is { IsOk: false, Error.code: 0 };
        if (!answer.IsOk)
        {
            OnServerError?.Invoke(ErrorOf(answer.Error.code), answer.Error.code);
            return;
        }
        ApplySession(answer.Value);
        rules.UploadDefensePartyIfNeeded();
        ScheduleCycleEvents();
        missions.NotifyQueryMissions();
        seasonalStatuses.RefreshIfNoUpcomingConfig();
    }

    void ApplySession(SessionInitModel answer)
    {
        session = answer;
        // Must follow the assignment of `session`, in which GetCurrentEventModel searches. Null if
        // no cycle is running; the announcement of the next cycle then loads the session again.
        sessionEventId = GetCurrentEventModel()?.Id;
        Score = answer.PlayerScore;
        // Uses the score at the start of the cycle, not the current one, so that battles fought
        // since then don't move this tier.
        CycleStartingTier = rules.Tiers.GetCurrentTierForScore(answer.CycleStartScore)?.Type;
    }

    IArenaStatsService.UpdateStatsError ErrorOf(int code) =>
        code == ArenaErrorCodes.UpdatedClientRequired ? IArenaStatsService.UpdateStatsError.UpdatedClientRequired
        : code == rules.ErrorCodes.NoEvents ? IArenaStatsService.UpdateStatsError.NoEvents
        : IArenaStatsService.UpdateStatsError.ServerError;

    /// Schedules the events for the start and end of arena cycles, and cancels those scheduled before.
    void ScheduleCycleEvents()
    {
        // Returns before the reset, so without events the calls scheduled earlier remain.
        if (session is not { Events.Count: > 0 }) return;
        eventScheduler.Reset();
        var (now, last) = (clock.Now, default(EventModel));
        foreach (var cycle in session.Events.Where(cycle => cycle.EndDate >= now))
        {
            // The wait for a cycle begins when the one before it ends, or now for the first. If
            // one ends at 10:00 and the next starts at 12:00, OnCycleWillStart is raised at 10:00
            // with 12:00; without a gap it isn't raised. This relies on the events being in order
            // of time.
            var pause = last?.EndDate ?? now;
            if (cycle.StartDate > now && pause < cycle.StartDate) Schedule(pause, () => OnCycleWillStart?.Invoke(cycle.StartDate));
            Schedule(cycle.StartDate, () => Announce(cycle));
            // Day 0 starts with the cycle and is announced by the call above, so the loop begins
            // at 1. Seven classes give at most six further turns, and those already past are left
            // out.
            for (var day = 1; day < cycle.DailyClasses.Count; day++)
                if (StartOfDay(cycle, day) is var turn && turn > now && turn < cycle.EndDate) Schedule(turn, () => Announce(cycle));
            Schedule(cycle.EndDate, End);
            last = cycle;
        }

        void Schedule(DateTime time, Action action) => eventScheduler.Schedule(new(time, action));
    }

    static DateTime StartOfDay(EventModel cycle, int day)
    {
        // The length of a day follows from the cycle's length and its number of classes. Measuring
        // in UTC keeps a change to or from summer time out of the result.
        var seconds = (cycle.EndDate.ToUniversalTime() - cycle.StartDate.ToUniversalTime()).TotalSeconds;
        return TowersArenaCycleTiming.AddRealSeconds(cycle.StartDate, day * TowersArenaCycleTiming.GetDayLengthSeconds(seconds, cycle.DailyClasses.Count));
    }

    void Announce(EventModel cycle)
    {
        if (cycle.EndDate < clock.Now) return;                    // the computer was asleep when the cycle ended
        // True only for the first announcement of a cycle to this player: the id is stored right
        // after, so the later ones for its days pass false.
        var isNew = players.LocalPlayer is { } player && rules.SaveOf(player.data) is var save && save.LastEventId(player.data) != cycle.Id;
        if (isNew) Save!.SetLastEventId(players.LocalPlayer!.data, cycle.Id);
        if (cycle.DailyClasses.Count > 0) UpdateActiveClass(cycle);
        OnCycleInProgress?.Invoke(isNew, cycle.EndDate);

        // The server sets a new score at the start of a cycle.
        if (sessionEventId != cycle.Id) UpdateStatsFromBackend(CancellationToken.None).Forget();
    }

    /// Updates the arena's hero class of the day when a new day has begun. Only depends on the clock, not on when data were loaded from the server.
    void UpdateActiveClass(EventModel cycle)
    {
        var (day, activeClass) = ((cycle.Id, cycle.DayIndex(clock.Now)), cycle.ActiveClass(clock.Now));
        // Announce can run several times a day. Because the key contains the cycle's id, the first
        // day of a new cycle still differs from the first day of the previous one.
        if (day == lastDay) return;
        lastDay = day;
        // Moves the saved record to the new day before the listeners run, so that they don't read
        // yesterday's record.
        rules.ManagerService.OpenCurrentCycle();
        if (players.LocalPlayer is { } player) player.data.TowersArenaSaveData.lastSeenActiveClass = (int)activeClass;
        OnActiveClassChanged?.Invoke(activeClass);
        signals.TryFire(new TowersArenaActiveClassChangedSignal((int)activeClass));
    }

    void End()
    {
        OnCycleEnded?.Invoke();
        rules.NotifyCycleEnded(signals);
        // If the session still has a relevant event, no request is needed here: Announce loads
        // again when the next cycle starts.
        if (session?.GetRelevantEvent(clock.Now) == null) UpdateStatsFromBackend(CancellationToken.None).Forget();
    }
}
