/*
 * Adds points to live events and reconciles them with the server's score. AddEventPoints first
 * filters the points, then takes one of two paths: other events count them immediately, while a
 * tournament sends them to the server and goes on only with the score it returns. Both paths end
 * in AddPointsAndTriggerEvent, which tells listeners, reports the points, stores the counter and
 * completes tiers. SyncWithBackendScore handles scores that arrive without new points. Both write
 * eventIdToBackendScore, from which the displayed tournament score is derived.
 */
using Game.Cloud;
using Game.Leaderboards;
using Game.Players;
using Game.StaticData;
using Infrastructure.Logging;
using Infrastructure.Values;

namespace Game.LiveEvents;

/// The part that counts the points of live events. They are stored as a counter under the event's id. In a tournament the counter contains the player's own
/// total, while tiers depend on the score from the server.
public sealed partial class LiveEventsManager
{
    /// <summary>
    /// The last score from the server for each tournament. It isn't saved here; without an entry
    /// the score reads as 0, and the player's own counter is displayed.
    /// </summary>
    readonly Dictionary<string, int> eventIdToBackendScore = [];

    public event Action<LiveEventPointsAddedArgs>? OnPointsAdded;
    public event Action<BackendScoreSyncedEventArgs>? OnBackendScoreSynced;

    /// <summary>
    /// Cap is the target of the last tier, except in a personal event with a card deck, where it is
    /// int.MaxValue. Other events need the separate branch because CalculateEventPointsCap treats
    /// them as uncapped.
    /// </summary>
    public (int Cap, int Points) GetScores(LiveEvent liveEvent) =>
        (liveEvent.IsPersonal ? CalculateEventPointsCap(liveEvent) : LastTarget(liveEvent), GetDisplayTotalPoints(liveEvent.Data));

    public async Task AddEventPoints(LiveEvent liveEvent, int pointsToAdd, string origin)
    {
        var id = liveEvent.Id;
        if (liveEvent.Data.IsDeckType)
        {
            pointsToAdd = GetAdjustedPointsForDeckEvent(liveEvent, pointsToAdd);
            // Nothing is left to add once the coins suffice for all cards. Returning here keeps a
            // negative remainder from being reported as an error below.
            if (pointsToAdd < 1) return;
        }
        log.LogEventActivity($"AddEventPoints: Event={id}, Points={pointsToAdd}, Origin={origin}");
        if (liveEvent.IsGuildEvent && arenaPlayers.LocalArenaPlayer is not { HasGuild: true })
        {
            log.LogEventActivity($"AddEventPoints: Event={id}, Guild event but not in a guild, points not added");
            return;
        }
        if (pointsToAdd < 0)
        {
            VududuzLogger.LogReportedError($"Unexpected negative pointsToAdd value = {pointsToAdd}!");
            log.LogEventActivity($"ERROR: Negative points value: Event={id}, Points={pointsToAdd}, Origin={origin}");
            return;
        }
        if (pointsToAdd == 0) return;

        if (liveEvent.Data.IsDeckType) players.LocalPlayer!.AddDeckCurrency(id, pointsToAdd);
        var current = GetCurrentTotalPoints(liveEvent.Data);
        var clientTotal = current + pointsToAdd;
        log.LogEventActivity($"Current points: Event={id}, CurrentPoints={current}, IsTournament={liveEvent.IsTournament}");
        if (!liveEvent.IsTournament)
        {
            log.LogEventActivity($"New total points: Event={id}, NewTotal={clientTotal}, BackendScore=, ClientTotal={clientTotal}");
            AddPointsAndTriggerEvent(liveEvent, pointsToAdd, clientTotal, current, clientTotal);
            return;
        }

        log.LogEventActivity($"Tournament: Event={id}, Attempting to add tournament points");
        // Without a score from the server, the method stops before the counter, the tiers and the
        // listeners are touched.
        if (await AddTournamentPoints(liveEvent, pointsToAdd, origin, current) is not { } backendScore) return;
        log.LogEventActivity($"Tournament: Event={id}, Backend score={backendScore}");
        log.LogEventActivity($"New total points: Event={id}, NewTotal={backendScore}, BackendScore={backendScore}, ClientTotal={clientTotal}");
        AddPointsAndTriggerEvent(liveEvent, pointsToAdd, backendScore, current, clientTotal);
        NotifyScoreBehindIfNeeded(liveEvent, backendScore, clientTotal);
        log.LogEventActivity($"Tournament: Event={id}, Finalizing tournament points");
        FinalizeAddTournamentPoints(liveEvent);
    }

    public async Task<Result<IReadOnlyList<LiveEventLeaderboardItemViewModel>>> GetLeaderboard(
        CancellationToken cancellationToken, LiveEvent liveEvent, List<LiveEventLeaderboardItemViewModel> resultItems)
    {
        if (!liveEvent.IsTournament) return new(new("Unexpected call to GetLeaderboard on a non-ranked event!", -1), ResultErrorReportMode.Error);
        var answer = await backend.GetLeaderboard(cancellationToken, liveEvent.Data, resultItems);
        // The rewards are appended to the rows in the caller's list, by rank. After a failure the
        // rows get none.
        if (answer.IsOk)
            foreach (var row in resultItems) row.Rewards.AddRange(liveEvent.RewardsForRank(row.Rank));
        return answer;
    }

    /// Updates the score from the server. In a tournament this changes the displayed score and the reached tiers, but not the player's own counter.
    public void SyncWithBackendScore(LiveEvent liveEvent, int backendScore)
    {
        var local = GetCurrentTotalPoints(liveEvent.Data);
        // Outside tournaments the server's score replaces the counter, even if it is lower.
        if (liveEvent.IsTournament)
        {
            // Remembered before the new score is stored, to see whether the display changes. With
            // a counter of 120, a server score that rises from 80 to 100 still shows 120, so
            // nobody is notified.
            var shown = GetDisplayTotalPoints(liveEvent.Data);
            var hasChanged = !eventIdToBackendScore.TryGetValue(liveEvent.Id, out var known) || known != backendScore;
            eventIdToBackendScore[liveEvent.Id] = backendScore;
            // Reported only for a new score, so that repeated syncs with the same one don't repeat
            // the report.
            if (hasChanged && local < backendScore) ReportScoreDivergence(liveEvent, local, backendScore);
            if (GetDisplayTotalPoints(liveEvent.Data) == shown) return;
        }
        else if (backendScore == local) return;
        else counts.SetSingleCounterActionCount(liveEvent.MissionType, backendScore, liveEvent.Id, liveEvent.Type);
        // before listeners are notified, since they count the rewards that the score has reached
        ReconcileProgress(liveEvent, backendScore);
        OnBackendScoreSynced?.Invoke(new(liveEvent));
    }

    int GetCurrentTotalPoints(LiveEventData data) => counts.GetActionCount(data.missionType, data.type, data.id);

    /// <summary>
    /// The higher of both scores: a counter of 120 and a server score of 150 show 150, and with a
    /// server score of 100 they show 120.
    /// </summary>
    int GetDisplayTotalPoints(LiveEventData data) => Math.Max(GetCurrentTotalPoints(data), eventIdToBackendScore.GetValueOrDefault(data.id ?? ""));

    /// <summary>
    /// Relies on the order of the tiers: the last one in the list counts, not the one with the
    /// highest target. 0 if there are none.
    /// </summary>
    static int LastTarget(LiveEvent liveEvent) => liveEvent.PersonalTiers is [.., var last] ? last.target : 0;
    /// <summary>
    /// int.MaxValue means no cap. Events with a card deck are limited by
    /// GetAdjustedPointsForDeckEvent instead.
    /// </summary>
    static int CalculateEventPointsCap(LiveEvent liveEvent) => !liveEvent.IsPersonal || liveEvent.Data.IsDeckType ? int.MaxValue : LastTarget(liveEvent);

    /// Limits the coins that an event with a card deck gives to the amount that the player still needs to reveal the remaining cards.
    int GetAdjustedPointsForDeckEvent(LiveEvent liveEvent, int points)
    {
        var deck = players.LocalPlayer!.data.GetDeckSaveData(liveEvent.Id);
        // Each personal tier is one card. With 10 cards at 100 coins, 7 collected and 250 coins
        // owned, 100 * 3 - 250 = 50 are still needed, so 80 points become 50. The result can be 0
        // or negative.
        return Math.Min(points, DataLoader.GameEconomyData.DeckOfFateEconomy.costPerCard * (liveEvent.PersonalTiers.Count - deck.cardsCollected)
            - deck.currencyOwned);
    }

    /// <summary>
    /// newTotalPoints decides the tiers and is the server's score in a tournament;
    /// clientTotalPoints is the player's own sum. Otherwise both are equal.
    /// </summary>
    void AddPointsAndTriggerEvent(LiveEvent liveEvent, int pointsToAdd, int newTotalPoints, int currentTotalPoints, int clientTotalPoints)
    {
        var (id, cap) = (liveEvent.Id, CalculateEventPointsCap(liveEvent));
        // Judged by the total before this addition: with a cap of 500, going from 490 to 510 is
        // not yet over the cap, but the next addition is.
        var wasOvercap = currentTotalPoints >= cap;
        log.LogEventActivity($"AddPointsAndTriggerEvent: Event={id}, PointsToAdd={pointsToAdd}, NewTotal={newTotalPoints}, CurrentTotal={currentTotalPoints}, "
            + $"ClientTotal={clientTotalPoints}, PointsCap={cap}, WasOvercap={wasOvercap}");
        // Listeners run before the counter is stored, so they still read the old total. Their
        // exceptions must not keep the points from being stored.
        SafeInvoker.Run(() => OnPointsAdded?.Invoke(new(liveEvent, pointsToAdd, wasOvercap)));
        var guildId = liveEvent.IsGuildEvent ? arenaPlayers.LocalArenaPlayer?.GuildId : null;
        analytics.ReportLiveEventPointsEarned(id, liveEvent.MissionType, pointsToAdd,
            newTotalPoints, liveEvent.HoursLeft, liveEvent.Type, liveEvent.GroupId, guildId,
            liveEvent.Progress.GetGuildContribution(guildId));

        if (liveEvent.IsTournament) log.LogEventActivity($"AddPointsAndTriggerEvent: Event={id}, Tournament, Setting client counter to {clientTotalPoints}");
        counts.SetSingleCounterActionCount(liveEvent.MissionType, liveEvent.IsTournament ? clientTotalPoints : newTotalPoints, id, liveEvent.Type);
        if (liveEvent.IsTournament)
        {
            // The server has answered, so these points are done. If they stayed in flight, the
            // next BeginInFlightPoints would make them pending again and they would be sent twice.
            // The save below therefore follows both this and the new counter.
            liveEvent.Progress.ClearInFlightPoints();
            eventIdToBackendScore[id] = newTotalPoints;
            saves.Save();
        }
        var didCompleteTiers = CompletePersonalTiersIfApplicable(liveEvent, newTotalPoints);
        log.LogEventActivity($"AddPointsAndTriggerEvent: Event={id}, DidCompleteTiers={didCompleteTiers}");
        if (didCompleteTiers) saves.Save();
    }
}
