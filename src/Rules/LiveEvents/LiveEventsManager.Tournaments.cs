/*
 * Reports tournament points to the server with at most one running report per event. Points that
 * can't be sent now are saved as pending. Points that are being sent are saved as in flight before
 * the request starts, so an interrupted request doesn't lose them. After a failed report they
 * return to pending, and DrainPendingTournamentPoints sends them again on a later refresh, through
 * AddEventPoints. The last methods deal with a server score above the local total, by an inbox
 * message or by analytics.
 */
using Game.Analytics;
using Game.LiveEvents.Online;
using Game.Wording;
using Infrastructure.Diagnostics;
using Infrastructure.Waiting;

namespace Game.LiveEvents;

/// The part that sends the points of tournaments to the server, since they only count when it has received them. Until then they are saved as pending or as
/// being sent.
public sealed partial class LiveEventsManager
{
    /// <summary>
    /// Compared with the error code of a failed answer. A match ends the retries and drops the
    /// points.
    /// </summary>
    const int NOT_STARTED_YET = 307;
    /// <summary>
    /// Resent points carry this origin instead of the action that earned them, since pending points
    /// are kept as a plain sum.
    /// </summary>
    const string TOURNAMENT_SCORE_BEHIND_INBOX_MESSAGE_KEY_PREFIX = "tournament_score_behind", PENDING_POINTS_ORIGIN = "PendingRetry";
    static readonly TimeSpan attemptTimeout = TimeSpan.FromSeconds(30);

    /// <summary>
    /// Both sets live only in memory. After a restart no report counts as running, which is how
    /// points left in flight by an earlier run are recognized.
    /// </summary>
    readonly HashSet<string> liveEventReportsInProgress = [], scoreBehindNotifiedEventIds = [];

    /// Sends the points that the player has just gained in a tournament to the server. Returns his new score there, or null if the server hasn't sent one.
    /// `origin` names the action that gave the points, and currentTotalPoints is his score without them.
    async Task<int?> AddTournamentPoints(LiveEvent liveEvent, int points, string origin, int currentTotalPoints)
    {
        var id = liveEvent.Id;
        // Offline points don't touch the in-flight mark. They wait until a refresh runs with a
        // connection.
        if (!connection.IsConnectedToInternet)
        {
            log.LogEventActivity($"AddTournamentPoints: Event={id}, Offline, points not added");
            QueuePendingPoints(liveEvent, points);
            return null;
        }
        // Add returns false if the id is already present, so checking and reserving the event are
        // one step. It must come before the first await, or two reports could start for the same
        // event.
        if (!liveEventReportsInProgress.Add(id))
        {
            log.LogEventActivity($"AddTournamentPoints: Event={id}, Report in progress, queueing ({points})");
            QueuePendingPoints(liveEvent, points);
            return null;
        }
        try
        {
            // Must be saved before the request, since the game may be closed while waiting for the
            // answer.
            BeginInFlightPoints(liveEvent, points);
            log.LogEventActivity($"AddTournamentPoints: Event={id}, Starting report to backend");
            var (score, isTooEarly) = await SubmitTournamentScoreToBackend(liveEvent, points, origin, currentTotalPoints);
            log.LogEventActivity(score is { } received
                ? $"AddTournamentPoints: Event={id}, Backend score received: {received}" : $"AddTournamentPoints: Event={id}, No backend score received");
            // Points sent before the event's start are dropped, and those of a failed report go
            // back to pending. With a score neither branch runs, and the caller receives it.
            if (isTooEarly) liveEvent.Progress.ClearInFlightPoints();
            else if (score is null) RequeueInFlightPoints(liveEvent);
            return score;
        }
        finally
        {
            // Without this, an exception would leave the event reserved, and all its later points
            // would only be queued until a restart. After an exception the points stay in flight
            // until the next drain picks them up.
            liveEventReportsInProgress.Remove(id);
            log.LogEventActivity($"AddTournamentPoints: Event={id}, Finished report to backend");
        }
    }

    async Task<(int? Score, bool IsTooEarly)> SubmitTournamentScoreToBackend(LiveEvent liveEvent, int points, string origin, int currentTotalPoints)
    {
        var id = liveEvent.Id;
        // The server gets both the gain and the new total. 5 points on top of 100 are sent as 5
        // and 105.
        var activity = new ActivityDataDto(id, liveEvent.GroupId, origin, points, currentTotalPoints + points);
        log.LogEventActivity($"SubmitTournamentScore: Event={id}, GroupId={activity.groupId}, PointsToAdd={points}, PointsTotal={activity.pointsTotal}");
        int? score = null;
        var isTooEarly = false;
        // Try passes its result through the two locals above. Its return value only says whether
        // to stop trying.
        await RetryExecutor.CreateLinearBackoff(3, step => log.LogEventActivity($"SubmitTournamentScore: Event={id}, Retry: {step}"))
            .Execute(Try, attemptTimeout);
        return (score, isTooEarly);

        async Task<bool> Try(CancellationToken token)
        {
            log.LogEventActivity($"SubmitTournamentScore: Event={id}, Attempting backend call");
            var answer = await backend.PostEventActivity(token, activity);
            if (answer.IsOk)
            {
                score = answer.Value.score;
                log.LogEventActivity($"SubmitTournamentScore: Event={id}, Success, BackendScore={score}");
                return true;
            }
            log.LogEventActivity($"SubmitTournamentScore: Event={id}, Failed, Error={answer.Error.message}");
            // Set anew by each failed attempt, so the last failure decides.
            isTooEarly = answer.Error.code == NOT_STARTED_YET;
            if (isTooEarly)
                log.LogEventActivity($"SubmitTournamentScore: Event={id}, Event has not started yet (device clock ahead), dropping points and not retrying");
            // True ends the retries although the attempt failed, since the score stays null. Any
            // other error returns false and leads to another attempt while some are left.
            return isTooEarly;
        }
    }

    void QueuePendingPoints(LiveEvent liveEvent, int points)
    {
        liveEvent.Progress.AddPendingPoints(points);
        log.LogEventActivity($"QueuePendingPoints: Event={liveEvent.Id}, Queued={points}, PendingTotal={liveEvent.Progress.PendingPoints}");
        saves.Save();
    }

    void BeginInFlightPoints(LiveEvent liveEvent, int points)
    {
        // Read before the next call changes it, to log what was still in flight from an earlier
        // report.
        var found = liveEvent.Progress.InFlightPoints;
        liveEvent.Progress.BeginInFlightPoints(points);
        log.LogEventActivity($"BeginInFlightPoints: Event={liveEvent.Id}, InFlight={points}, Requeued={found}");
        saves.Save();
        // While saving is suspended, the in-flight mark may not reach the save file, so a trace is
        // left for crash reports.
        if (!saves.IsSavingEnabled) BugsnagWrapper.Breadcrumb($"LiveEvents: tournament submit sent while saving is suspended (InFlight={points})");
    }

    void RequeueInFlightPoints(LiveEvent liveEvent)
    {
        // With nothing in flight there is nothing to log or save.
        if (liveEvent.Progress.RequeueInFlightPoints() is not (> 0 and var returned)) return;
        log.LogEventActivity($"RequeueInFlightPoints: Event={liveEvent.Id}, Requeued={returned}, PendingTotal={liveEvent.Progress.PendingPoints}");
        saves.Save();
    }

    /// Sends the points that were earned while others were being sent.
    void FinalizeAddTournamentPoints(LiveEvent liveEvent)
    {
        if (liveEvent.Progress.TakePendingPoints() is not (> 0 and var points))
        {
            log.LogEventActivity($"FinalizeAddTournamentPoints: Event={liveEvent.Id}, No pending points found");
            return;
        }
        log.LogEventActivity($"FinalizeAddTournamentPoints: Event={liveEvent.Id}, Processing pending points={points}");
        AddEventPoints(liveEvent, points, PENDING_POINTS_ORIGIN).Forget();
    }

    /// Sends all pending tournament points to the server. Points marked as being sent without a running request belong to an interrupted request, and are
    /// sent again.
    void DrainPendingTournamentPoints()
    {
        if (!connection.IsConnectedToInternet) return;
        // Works on a copy, since AddEventPoints starts running inside the loop and allLiveEvents
        // may be refilled meanwhile.
        foreach (var liveEvent in allLiveEvents.Where(one => one is { IsTournament: true, IsLive: true }).ToList())
        {
            // Comes before the pending points are taken, so both go out in one report: 5 in flight
            // and 10 pending are sent as 15. Points of a running report are left alone, or they
            // would be sent twice.
            if (!liveEventReportsInProgress.Contains(liveEvent.Id)) RequeueInFlightPoints(liveEvent);
            if (liveEvent.Progress.TakePendingPoints() is not (> 0 and var points)) continue;
            log.LogEventActivity($"DrainPendingTournamentPoints: Event={liveEvent.Id}, Resending queued points={points}");
            AddEventPoints(liveEvent, points, PENDING_POINTS_ORIGIN).Forget();
        }
    }

    /// Sends the player an inbox message if the server has counted more of his points in a tournament than this device. Only once per run of the game, unless
    /// both totals were equal again meanwhile.
    void NotifyScoreBehindIfNeeded(LiveEvent liveEvent, int backendScore, int clientTotalPoints)
    {
        var (id, pending) = (liveEvent.Id, liveEvent.Progress.PendingPoints);
        // Pending points are known to this device and aren't missing. A server score of 120 with
        // 100 local and 5 pending points leaves 15 missing.
        var missing = backendScore - clientTotalPoints - pending;
        if (missing < 1)
        {
            scoreBehindNotifiedEventIds.Remove(id);
            return;
        }
        // The id is added first, so an event already notified stops here without a second message.
        // Without a local player the result is null, which counts as not sent.
        if (!scoreBehindNotifiedEventIds.Add(id) || players.LocalPlayer?.SendPointsBehind(
            $"{TOURNAMENT_SCORE_BEHIND_INBOX_MESSAGE_KEY_PREFIX}.{id}",
            "Inbox.Message.TournamentScoreBehind", liveEvent.DisplayName, missing, clock) != true) return;
        log.LogEventActivity(
            $"NotifyScoreBehind: Event={id}, BackendScore={backendScore}, ClientTotal={clientTotalPoints}, PendingPoints={pending}, MissingPoints={missing}");
        saves.Save();
        analytics.Report("LiveEventScoreBehindNotice", ("EventId", id), ("EventType", GameConsts.LiveEvents.ANALYTIC_TYPE(liveEvent.MissionType)),
            ("LocalPoints", clientTotalPoints), ("PendingPoints", pending), ("BackendScore", backendScore), ("MissingPoints", missing));
    }

    /// <summary>
    /// Only logs and reports the difference; no points are changed. Unlike in
    /// NotifyScoreBehindIfNeeded, pending points aren't subtracted.
    /// </summary>
    void ReportScoreDivergence(LiveEvent liveEvent, int localTotalPoints, int backendScore)
    {
        log.LogEventActivity(
            $"SyncWithBackendScore: Event={liveEvent.Id}, local total {localTotalPoints} is behind backend score {backendScore}; keeping the local total");
        analytics.Report("LiveEventScoreDivergence", ("EventId", liveEvent.Id), ("EventType", GameConsts.LiveEvents.ANALYTIC_TYPE(liveEvent.MissionType)),
            ("LocalPoints", localTotalPoints), ("BackendScore", backendScore), ("MissingPoints", backendScore - localTotalPoints));
    }
}
