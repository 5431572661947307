/*
 * Adds the points that a player earns in guild events to his guild's total and pays out the tiers
 * that the guild reaches. Contribute stores new points as a pending report in the saved progress,
 * and ReportPendingContribution sends it; what fails is sent again after the next refresh of the
 * events. Answers of the server arrive in ApplyBackendProgress, which replaces the cached state,
 * completes reached tiers and raises OnGuildProgressChanged. Totals shown to the player are the
 * server's numbers plus the points it hasn't counted yet. Initialize must run first, as it
 * connects Contribute and SendPendingContributions to the live events.
 */
using Game.Analytics;
using Game.Cloud;
using Game.Identity;
using Game.LiveEvents.Online;
using Game.Players;
using Game.Rewards;
using Game.Saves;
using Infrastructure.Clocks;
using Infrastructure.Diagnostics;
using Infrastructure.Signals;
using Infrastructure.Values;
using Infrastructure.Waiting;

namespace Game.LiveEvents.GuildEvents;

public sealed partial class GuildEventsManager(
    ILiveEventsManager liveEvents, IGuildEventsBackendServices backend, ILocalPlayerProvider players,
    ILocalArenaPlayerProvider arenaPlayers, IInternetConnectionManager connection,
    ISaveGameService saves, IRewardsMutator mutator, ITimeProvider clock, IRecentEventsActivityLogger activityLog, IAnalyticsManager analytics,
        IFrameScheduler frameScheduler)
    : SignalListenerBase, IGuildEventsManager
{
    const string CONTRIBUTION_BEHIND_INBOX_MESSAGE_KEY_PREFIX = "guild_contribution_behind",
        PENDING_REPORT_ORIGIN = "PendingRetry", GameSourceName = "GuildEvent";
    /// <summary>
    /// The first limits how often pages ask the server for progress, the second is handed to the
    /// retries of a report.
    /// </summary>
    static readonly TimeSpan PROGRESS_FETCH_COOLDOWN = TimeSpan.FromSeconds(30), attemptTimeout = TimeSpan.FromSeconds(30);

    /// <summary>
    /// Holds one state per event, not per guild. After a change of guild it can still be the former
    /// guild's, so totals are read through StateOfThisGuild.
    /// </summary>
    readonly Dictionary<string, GuildEventProgressState> eventIdToProgress = [];
    /// <summary>
    /// The first two hold event ids only while a request runs. The third holds event and guild ids
    /// together and keeps them after the notice, so that it isn't repeated.
    /// </summary>
    readonly HashSet<string> reportsInProgress = [], fetchesInProgress = [], contributionBehindNotifiedKeys = [];

    /// <summary>
    /// Is raised for new points, answers of the server and claims, but also when a fetch starts or
    /// fails, so that a page can update its loading indicator.
    /// </summary>
    public event Action<LiveEvent>? OnGuildProgressChanged;

    /// <summary>
    /// Accepted and Dropped both remove the pending report, while Retry keeps it for the next
    /// refresh.
    /// </summary>
    enum SubmitOutcome { Accepted, Dropped, Retry }

    /// <summary>
    /// An empty id counts as no guild, so the rest of the class only has to check for null.
    /// </summary>
    public string? CurrentGuildId => arenaPlayers.LocalArenaPlayer?.GuildId is { Length: > 0 } id ? id : null;
    public bool IsOnline => connection.IsConnectedToInternet;

    public override void Initialize()
    {
        listening.To(() => liveEvents.OnPointsAdded += Contribute, () => liveEvents.OnPointsAdded -= Contribute);
        listening.To(() => liveEvents.OnEventsRefreshed += SendPendingContributions, () => liveEvents.OnEventsRefreshed -= SendPendingContributions);
    }

    /// <summary>
    /// Falls back on the total that was last saved for the current guild, so there is something to
    /// show before the server answers. This state has no members and no fetch time. Null means that
    /// nothing is known.
    /// </summary>
    public GuildEventProgressState? GetProgressState(LiveEvent? liveEvent)
    {
        if (liveEvent is null) return null;
        if (eventIdToProgress.TryGetValue(liveEvent.Id, out var known)) return known;
        return liveEvent.Progress.TryGetLastKnownGuildTotal(CurrentGuildId, out var total, out var contribution)
            ? eventIdToProgress[liveEvent.Id] = new() { guildId = CurrentGuildId, guildTotal = total, myContribution = contribution }
            : null;
    }

    public bool IsGuildTotalKnown(LiveEvent? liveEvent) => StateOfThisGuild(liveEvent) != null;
    public bool IsFetchingProgress(LiveEvent? liveEvent) => liveEvent != null && fetchesInProgress.Contains(liveEvent.Id);

    /// <summary>
    /// If the server knows of 100 points and the pending report says 130, the 30 missing ones are
    /// added and the result is 130. Without a state for this guild, the locally saved contribution
    /// is used.
    /// </summary>
    public int GetMyContribution(LiveEvent? liveEvent) =>
        StateOfThisGuild(liveEvent) is { } state
            ? state.myContribution + GetUnreportedPoints(liveEvent!, state) : liveEvent?.Progress.GetGuildContribution(CurrentGuildId) ?? 0;

    /// <summary>
    /// Adds the same unreported points as GetMyContribution, so the guild's total rises as soon as
    /// the player earns something. It is 0 while the total is unknown; IsGuildTotalKnown tells the
    /// two cases apart.
    /// </summary>
    public int GetGuildTotal(LiveEvent? liveEvent) => StateOfThisGuild(liveEvent) is { } state ? state.guildTotal + GetUnreportedPoints(liveEvent!, state) : 0;

    /// <summary>
    /// A claimed tier stays reached even if the total is unknown or lower, for example after a
    /// change of guild.
    /// </summary>
    public bool IsGuildTierReached(LiveEvent? liveEvent, int tierIndex) => liveEvent != null && liveEvent.GuildTiers.HasIndex(tierIndex)
        && (StatusOf(liveEvent, tierIndex) == LiveEventTierStatus.Claimed || GetGuildTotal(liveEvent) >= liveEvent.GuildTiers[tierIndex].target);

    public bool HasMetMinContribution(LiveEvent? liveEvent)
        => liveEvent is { IsGuildEvent: true } && GetMyContribution(liveEvent) >= liveEvent.MinGuildContribution;

    /// <summary>
    /// Finalized events are excluded because their open rewards have already been handled by
    /// message. This is only the local check; ClaimGuildTier also asks the server.
    /// </summary>
    public bool CanClaimGuildTier(LiveEvent? liveEvent, int tierIndex)
        => liveEvent is { IsGuildEvent: true, Progress.IsGuildFinalized: false } && CurrentGuildId != null
        && liveEvent.GuildTiers.HasIndex(tierIndex) && StatusOf(liveEvent, tierIndex) != LiveEventTierStatus.Claimed
        && IsGuildTierReached(liveEvent, tierIndex) && HasMetMinContribution(liveEvent);

    public int GetClaimableGuildTiersCount(LiveEvent? liveEvent) =>
        liveEvent is { IsGuildEvent: true } ? Enumerable.Range(0, liveEvent.GuildTiers.Count).Count(tier => CanClaimGuildTier(liveEvent, tier)) : 0;

    /// <summary>
    /// Returns the new state, or the one known before if the request fails, which can be null.
    /// `force` skips both the check for upcoming events and the cooldown.
    /// </summary>
    public async Task<GuildEventProgressState?> FetchProgress(LiveEvent? liveEvent, CancellationToken cancellationToken, bool force)
    {
        // before the event begins, nobody has contributed anything
        if (liveEvent is not { IsGuildEvent: true } || !force && liveEvent.Data.IsUpcoming(clock)) return null;
        var cached = StateOfThisGuild(liveEvent);
        // A state that is 29 seconds old is reused, one of 30 seconds is fetched again. A negative
        // age, which arises if the clock was set back, also leads to a fetch, otherwise the state
        // could seem fresh for a long time.
        if (!force && cached != null && clock.Now - cached.fetchedAt is var age && age >= TimeSpan.Zero && age < PROGRESS_FETCH_COOLDOWN) return cached;
        // Overlapping calls all ask the server, but only the first one sets and removes the
        // loading mark.
        var isFirst = fetchesInProgress.Add(liveEvent.Id);
        Result<GuildEventProgressDto> answer;
        try
        {
            if (isFirst) OnGuildProgressChanged?.Invoke(liveEvent);
            answer = await backend.GetProgress(cancellationToken, liveEvent.Id);
        }
        catch (OperationCanceledException)                        // the page that asked was closed, but others may still show a loading indicator
        {
            answer = new(new("Cancelled"), ResultErrorReportMode.None);
        }
        finally
        {
            // Must happen before the event is raised below, so that listeners no longer see the
            // fetch as running.
            if (isFirst) fetchesInProgress.Remove(liveEvent.Id);
        }
        if (answer is { IsOk: true, Value: { } progress })
            return ApplyBackendProgress(liveEvent, progress.guildId, progress.guildTotal, progress.myContribution, progress.members ?? [], clock.Now);
        Log(liveEvent, $"FetchProgress failed: {answer.Error}");
        OnGuildProgressChanged?.Invoke(liveEvent);
        return cached;
    }

    /// <summary>
    /// Gives the rewards of one tier and returns them, or null if nothing was claimed.
    /// </summary>
    public async Task<IReadOnlyList<PlayerReward>?> ClaimGuildTier(LiveEvent? liveEvent, int tierIndex, CancellationToken cancellationToken)
    {
        if (liveEvent is null) return null;
        if (!CanClaimGuildTier(liveEvent, tierIndex))
        {
            Log(liveEvent, $"ClaimGuildTier: tier {tierIndex} not claimable locally");
            return null;
        }
        var answer = await backend.CheckGuildTiers(cancellationToken, liveEvent.Id, [tierIndex]);
        if (!answer.IsOk || answer.Value?.eligible?.Contains(tierIndex) != true)
        {
            Log(liveEvent, $"ClaimGuildTier: tier {tierIndex} not eligible on the backend ({(answer.IsOk ? "not eligible" : $"{answer.Error}")})");
            // The server's refusal shows that the local numbers are out of date, so they are
            // fetched at once. After a failed request there is no such sign.
            if (answer.IsOk) await FetchProgress(liveEvent, cancellationToken, force: true);
            return null;
        }
        // the tier's status may have changed while waiting for the server
        if (liveEvent.Progress.IsGuildFinalized || StatusOf(liveEvent, tierIndex) == LiveEventTierStatus.Claimed) return null;

        var rewards = liveEvent.GuildTiers[tierIndex].rewards ?? [];
        mutator.MutateRewardsInPlace(rewards, allowArtifactsToExceedLimit: true);
        // Puts the rewards and the tier's new status into one transaction, so that they are saved
        // together.
        using (saves.BeginTransaction())
        {
            players.LocalPlayer!.CollectRewards(rewards, new(GameSourceName));
            liveEvent.Progress.ClaimGuildTier(tierIndex, liveEvent.GuildTiers.Count);
        }
        Log(liveEvent, $"ClaimGuildTier: claimed tier {tierIndex}");
        ReportCollected(liveEvent, tierIndex, "Claim");
        OnGuildProgressChanged?.Invoke(liveEvent);
        return rewards;
    }

    /// <summary>
    /// Null if the player has no guild or if the cached state belongs to another one, so totals of
    /// different guilds don't mix.
    /// </summary>
    GuildEventProgressState? StateOfThisGuild(LiveEvent? liveEvent)
        => CurrentGuildId is { } guildId && GetProgressState(liveEvent) is { } state && state.guildId == guildId ? state : null;

    /// The points that the server hasn't counted yet. Points that it rejected as too late aren't included.
    static int GetUnreportedPoints(LiveEvent liveEvent, GuildEventProgressState state) =>
        liveEvent.Progress.TryGetPendingGuildReport(out var guildId, out var total) && guildId == state.guildId ? Math.Max(0, total - state.myContribution) : 0;

    static LiveEventTierStatus StatusOf(LiveEvent liveEvent, int tierIndex) => liveEvent.Progress.GetGuildTierStatus(tierIndex, liveEvent.GuildTiers.Count);

    /// Adds the points that the player has earned in a guild event to his guild's total. They count even when he has already reached all of his personal
    /// rewards.
    void Contribute(LiveEventPointsAddedArgs added)
    {
        var (liveEvent, points, _) = added;
        // Points earned without a guild aren't kept for a guild that the player joins later.
        if (!liveEvent.IsGuildEvent || points <= 0 || CurrentGuildId is not { } guildId) return;
        var total = liveEvent.Progress.AddGuildContribution(guildId, points);
        // The report carries the whole contribution, not just the new points. After 40 points,
        // another 10 make it 50, so a newer report replaces an unsent older one without losing
        // anything.
        liveEvent.Progress.SetPendingGuildReport(guildId, total);
        Log(liveEvent, $"Points added: +{points}, guild={guildId}, contribution={total}");
        // Saves before sending, so that the pending report survives if the game is closed before
        // the server answers.
        saves.Save();
        if (!saves.IsSavingEnabled) BugsnagWrapper.Breadcrumb($"GuildEvents: contribution report sent while saving is suspended (+{points}, total={total})");
        OnGuildProgressChanged?.Invoke(liveEvent);
        ReportPendingContribution(liveEvent, origin: null).Forget();
    }

    /// Sends the player's contributions to guild events that the server hasn't received yet, including those to events that have ended. The server decides
    /// whether they still count.
    void SendPendingContributions(IReadOnlyList<LiveEvent> refreshed)
    {
        // Ended events are built from the saved data, so their last points are still sent if the
        // refreshed list lacks them. An event in both lists does no harm, because
        // ReportPendingContribution lets only one run per event through.
        var ended = GuildEventsOf(players.LocalPlayer!, data => data.IsOver(clock)).Select(one => new LiveEvent(one.Data, one.Progress, clock));
        // The list is completed first, since sending changes the pending reports by which it is
        // filtered.
        foreach (var liveEvent in refreshed.Concat(ended).Where(one => one is { IsGuildEvent: true, Progress.HasPendingGuildReport: true }).ToList())
            ReportPendingContribution(liveEvent, PENDING_REPORT_ORIGIN).Forget();
        FinalizeEndedEvents().Forget();
    }

    /// Sends the points that the player has contributed to a guild event. Points that are added meanwhile are sent by the next iteration. `origin` names the
    /// action that gave the points.
    async Task ReportPendingContribution(LiveEvent liveEvent, string? origin)
    {
        // Offline, the report simply stays pending. If a run for this event is already active, its
        // loop picks up the new total.
        if (!IsOnline || !reportsInProgress.Add(liveEvent.Id)) return;
        try
        {
            while (liveEvent.Progress.TryGetPendingGuildReport(out var guildId, out var total))
            {
                var (outcome, response) = await SubmitContribution(liveEvent, guildId!, total, origin);
                if (outcome == SubmitOutcome.Retry) return;
                // Passes the guild and total that were sent, to tell them from a report that was
                // set during the wait. It comes before the response is applied, so that rejected
                // or counted points no longer appear as unreported.
                liveEvent.Progress.ClearPendingGuildReport(guildId!, total);
                saves.Save();
                if (response != null) ApplyReportResponse(liveEvent, guildId!, total, response);
            }
        }
        finally { reportsInProgress.Remove(liveEvent.Id); }
    }

    void ApplyReportResponse(LiveEvent liveEvent, string guildId, int sent, GuildEventReportPointsResultDto response)
    {
        // The response has no member list, so the known one is kept if it is from the same guild.
        // The old fetch time is kept too, so a report doesn't delay the next fetch of the members.
        var before = GetProgressState(liveEvent);
        ApplyBackendProgress(liveEvent, guildId, response.guildTotal, response.myContribution,
            before?.guildId == guildId ? before.members : [], before?.fetchedAt ?? default);
        NotifyContributionBehindIfNeeded(liveEvent, guildId, sent, response.myContribution);
    }

    async Task<(SubmitOutcome, GuildEventReportPointsResultDto?)> SubmitContribution(LiveEvent liveEvent, string guildId, int total, string? origin)
    {
        Log(liveEvent, $"Reporting contribution={total} to guild={guildId}");
        // Starts as Retry, so that the report stays pending if no attempt gets a definite answer.
        var outcome = SubmitOutcome.Retry;
        GuildEventReportPointsResultDto? response = null;
        await RetryExecutor.CreateLinearBackoff(3, step => Log(liveEvent, $"Report retry: {step}")).Execute(Try, attemptTimeout);
        return (outcome, response);

        async Task<bool> Try(CancellationToken token)
        {
            var answer = await backend.ReportPoints(token, liveEvent.Id, guildId, total, origin);
            if (answer.IsOk) (response, outcome) = (answer.Value, SubmitOutcome.Accepted);
            else if (answer.Error.code is >= 1001 and <= 1005) outcome = SubmitOutcome.Dropped;        // the server will never accept this report
            if (!answer.IsOk) Log(liveEvent, $"Report {(outcome == SubmitOutcome.Dropped ? "dropped" : "failed")}: {answer.Error}");
            // True ends the attempts, which is right for an accepted report and for one that the
            // server refuses for good.
            return outcome != SubmitOutcome.Retry;
        }
    }

    GuildEventProgressState ApplyBackendProgress(
        LiveEvent liveEvent, string? guildId, int guildTotal, int contribution, IReadOnlyList<GuildEventProgressMemberDto> members, DateTime fetchedAt)
    {
        // Has to be stored before the tiers are completed below, because CompleteReachedTiers
        // reads the total from this state.
        var state = eventIdToProgress[liveEvent.Id] =
            new() { guildId = guildId, guildTotal = guildTotal, myContribution = contribution, members = members, fetchedAt = fetchedAt };
        // The single | is needed: with || the tiers wouldn't be checked whenever the saved total
        // has changed.
        if (!string.IsNullOrEmpty(guildId) && liveEvent.Progress.SetLastKnownGuildTotal(guildId, guildTotal, contribution) | CompleteReachedTiers(liveEvent))
            saves.Save();
        OnGuildProgressChanged?.Invoke(liveEvent);
        return state;
    }

    bool CompleteReachedTiers(LiveEvent liveEvent)
    {
        var (total, tiers, didChange) = (GetGuildTotal(liveEvent), liveEvent.GuildTiers, false);
        // Relies on ascending targets, as it stops at the first one that isn't reached. With
        // targets of 100, 200 and 500 and a total of 250, it completes the tiers 0 and 1, which
        // are reported as 1 and 2.
        for (var i = 0; i < tiers.Count && total >= tiers[i].target; i++)
        {
            // False means that the status didn't change, so a milestone isn't reported again with
            // each answer.
            if (!liveEvent.Progress.CompleteGuildTier(i, tiers.Count)) continue;
            didChange = true;
            analytics.ReportGuildEventMilestoneReached(liveEvent.Id, liveEvent.MissionType,
                CurrentGuildId, i + 1, tiers.Count, total, GetMyContribution(liveEvent),
                HasMetMinContribution(liveEvent), HoursLeft(liveEvent));
        }
        return didChange;
    }

    /// Informs the player if the server knows of more of his points in a guild event than this device. Only once per run of the game, unless both totals were
    /// equal again meanwhile.
    void NotifyContributionBehindIfNeeded(LiveEvent liveEvent, string guildId, int sent, int backendContribution)
    {
        var key = $"{liveEvent.Id}.{guildId}";
        // Compares with the larger of the sent and the current local points, since more may have
        // been earned during the request. If the server has 150, 100 were sent and 120 are known
        // here, 30 are missing.
        var missing = backendContribution - Math.Max(sent, liveEvent.Progress.GetGuildContribution(guildId));
        if (missing < 1)
        {
            contributionBehindNotifiedKeys.Remove(key);
            return;
        }
        // The key is added first, and the message is only sent if it was new.
        if (!contributionBehindNotifiedKeys.Add(key) || players.LocalPlayer?.SendPointsBehind(
            $"{CONTRIBUTION_BEHIND_INBOX_MESSAGE_KEY_PREFIX}.{key}",
            "Inbox.Message.GuildContributionBehind", liveEvent.DisplayName, missing, clock) != true) return;
        Log(liveEvent,
            $"Contribution behind: guild={guildId}, reported={sent}, "
                + $"local={liveEvent.Progress.GetGuildContribution(guildId)}, backend={backendContribution}, missing={missing}");
        saves.Save();
        analytics.Report("GuildEventContributionBehindNotice",
            ("EventId", liveEvent.Id), ("GuildId", guildId), ("LocalContribution", sent),
            ("BackendContribution", backendContribution), ("MissingPoints", missing));
    }

    /// <summary>
    /// Tiers count from 0 in the code but from 1 in the reports.
    /// </summary>
    void ReportCollected(LiveEvent liveEvent, int tierIndex, string source) => analytics.ReportGuildEventRewardCollected(
        liveEvent.Id, liveEvent.MissionType, CurrentGuildId, tierIndex + 1,
        liveEvent.GuildTiers.Count, GetMyContribution(liveEvent), HoursLeft(liveEvent), source);

    /// <summary>
    /// Rewards are also collected after the end of an event, so negative hours are reported as 0.
    /// </summary>
    static int HoursLeft(LiveEvent liveEvent) => Math.Max(0, liveEvent.HoursLeft);

    void Log(LiveEvent liveEvent, string message) => activityLog.LogEventActivity($"GuildEvent {liveEvent.Id}: {message}");
}
