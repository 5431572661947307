using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using Backend.Store;
using Backend.Users;
using Infrastructure.Cloud;

namespace Backend.Events;

/// Stores each player's part in the live events: the event with the rules that he was first shown, his score and his competitors.
sealed class LiveEventParticipationRepository(BackendStore store, SimulatedPlayerRepository simulatedPlayers, ILiveEventScheduler scheduler)
{
    const string Node = "events", Due = "events-due", Groups = "event-groups";
    const long Day = 24 * 60 * 60 * 1000, MaxAge = 15 * Day, InboxMaxAge = 7 * Day;
    const int LeagueEnded = 2, NearRivals = 150, LevelsApart = 10, MaxPlayers = 20;

    /// The player's entry for the event. It keeps the rules and goals that he was first shown.
    public LiveEventParticipation Enter(string userId, LiveEventRun eventRun)
    {
        if (Find(userId, eventRun.Id) is { } known) return known;
        var level = store.FindUser(userId)?.playerLevel ?? 1;
        var entry = Define(eventRun, level, store.CreateId(12));
        if (entry.IsTournament) entry = Join(userId, eventRun, entry, level);
        Save(userId, eventRun.Id, entry);
        return entry;
    }

    LiveEventParticipation Define(LiveEventRun eventRun, int level, string groupId)
    {
        var (json, pointsPerDay, step) = scheduler.Define(eventRun, level, groupId);
        return new() { definition = JsonNode.Parse(json)!.AsObject(), groupId = groupId, pointsADay = pointsPerDay, step = step };
    }

    /// Puts the player into a group of real players of about his level who take part in the same event, or into a new group. All players of a group have the
    /// same rules and the same competitors.
    LiveEventParticipation Join(string userId, LiveEventRun eventRun, LiveEventParticipation entry, int level)
    {
        var (id, group) = store.Children($"{Groups}/{eventRun.Id}").Select(child => (child.Key, Group: child.Parse<EventGroup>())).FirstOrDefault(child =>
            Math.Abs(child.Group.level - level) <= LevelsApart && (child.Group.kind ?? entry.Kind) == entry.Kind && child.Group.players.Count < MaxPlayers);
        if (group != null) entry = Define(eventRun, group.level, id);
        else group = new() { level = level, kind = entry.Kind, rivals = RivalsFor(entry, level) };
        entry.rivals = group.rivals;
        group.players.Add(userId);
        store.Write($"{Groups}/{eventRun.Id}/{entry.groupId}", group);
        return entry;
    }

    List<string> RivalsFor(LiveEventParticipation entry, int level) =>
        [.. simulatedPlayers.ActiveOn(simulatedPlayers.Age).OrderBy(number => Math.Abs(simulatedPlayers.StatsOf(number).Level - level)).Take(NearRivals)
            .Select(SimulatedPlayerRepository.IdOf)
            .OrderBy(rival => simulatedPlayers.Chance(rival, "rival", entry.groupId)).Take(entry.GroupSize - 1)];

    public LiveEventParticipation? Find(string userId, string eventId) =>
        DatabaseKeyValidator.IsValidFirebaseKey(eventId) ? store.Read<LiveEventParticipation>($"{Node}/{userId}/{eventId}") : null;

    /// The live event that the call's parameters name, with its dates, and the player's entry in it. Throws if there is no such event or entry.
    public (LiveEventRun, LiveEventParticipation) Find(Call call)
    {
        var id = call.Key("eventId");
        if (scheduler.Find(id) is not { } eventRun || Find(call.UserId, id) is not { } entry) throw FunctionException.InvalidParameter("eventId");
        return call.Text("groupId") == entry.groupId ? (eventRun, entry) : throw FunctionException.InvalidParameter("groupId");
    }

    /// Stores the player's total score and returns the score that counts. A repeated or late report changes nothing.
    public int Score(string userId, LiveEventRun eventRun, LiveEventParticipation entry, int total, long now)
    {
        if (now >= eventRun.End || total <= entry.score) return entry.score;
        (entry.score, entry.scoredAt) = (total, now);
        Save(userId, eventRun.Id, entry);
        var ends = store.Read<Dictionary<string, long>>($"{Due}/{userId}") ?? [];
        if (ends.TryAdd(eventRun.Id, eventRun.End)) store.Write($"{Due}/{userId}", ends);
        return total;
    }

    /// The ranking of the player's group in the event. At equal scores, whoever reached the score earlier is ahead; players without a score come last.
    public List<(string UserId, int Score)> Board(string userId, LiveEventRun eventRun, LiveEventParticipation entry, long now)
    {
        var didRise = false;
        var others = (store.Read<EventGroup>($"{Groups}/{eventRun.Id}/{entry.groupId}")?.players ?? []).Where(player => player != userId)
            .Select(player => (Id: player, Entry: Find(player, eventRun.Id))).Where(player => player.Entry != null).ToList();
        var rivals = entry.rivals.Take(entry.GroupSize - 1 - others.Count).ToHashSet();      // real players take the places of simulated ones
        foreach (var rival in rivals)
        {
            var (score, at) = SimulatedScoreOf(rival, eventRun, entry.pointsADay, entry.step, eventRun.Start, Math.Min(now, eventRun.End));
            // never lowers a score, since the clock may have been set back
            if (entry.scores.TryGetValue(rival, out var before) && before.score >= score) continue;
            entry.scores[rival] = new() { score = score, at = at };
            didRise = true;
        }
        if (didRise) Save(userId, eventRun.Id, entry);
        return [.. entry.scores.Where(row => rivals.Contains(row.Key)).Select(row => (Id: row.Key, row.Value.score, row.Value.at))
            .Concat(others.Append((Id: userId, Entry: entry))
                .Select(player => (player.Id, player.Entry!.score, at: player.Entry.score > 0 ? player.Entry.scoredAt : long.MaxValue)))
            .OrderByDescending(row => row.score).ThenBy(row => row.at).ThenBy(row => row.Id, StringComparer.Ordinal).Select(row => (row.Id, row.score))];
    }

    /// The points that a simulated player has earned in the live event between these times, and when he last earned some. pointsADay is the average for all
    /// players; points are earned in multiples of `step`. Depends only on his own play sessions.
    public (int Score, long LastAt) SimulatedScoreOf(string userId, LiveEventRun eventRun, int pointsADay, int step, long from, long until)
    {
        const double Variation = .3, RarestVisits = .45;
        var traits = simulatedPlayers.Find(SimulatedPlayerRepository.NumberOf(userId));
        var activity = ActivityFactor(userId, eventRun);
        if (activity == 0 || until <= from) return (0, 0);
        var pointsPerSession = pointsADay * activity / (traits.SittingsADay * Math.Max(RarestVisits, traits.ChanceOfADay));
        var (steps, last, end) = (0L, 0L, simulatedPlayers.DayOf(until));
        foreach (var session in simulatedPlayers.PlaySessions(SimulatedPlayerRepository.NumberOf(userId), simulatedPlayers.DayOf(from), end))
        {
            if (session.End > end) continue;
            steps += (long)Math.Round(pointsPerSession * (1 - Variation
                + 2 * Variation * simulatedPlayers.Chance(userId, eventRun.Id, $"{(long)(session.Start * 24)}")) / step);
            last = Math.Max(last, simulatedPlayers.TimeOf(session.End));
        }
        return ((int)Math.Min(int.MaxValue, steps * step), last);
    }

    /// How many times a regular player's points this simulated player earns: some don't take part, most earn little, a few earn much more.
    double ActivityFactor(string userId, LiveEventRun eventRun) => simulatedPlayers.Chance(userId, "zeal", eventRun.Id) switch
    {
        < .1 => 0,
        < .52 and var light => .1 + 1.2 * (light - .1),
        < .82 and var regular => .8 + 1.33 * (regular - .52),
        var keen => 1.3 + 2.5 * (keen - .82),
    };

    /// Sends each participant of an ended tournament a letter with his rank.
    public void Settle(long now)
    {
        foreach (var userId in store.Children("accounts").ConvertAll(account => account.Key)) Settle(userId, now);
    }

    public void Settle(string userId, long now)
    {
        if (store.Read<Dictionary<string, long>>($"{Due}/{userId}") is not { } ends) return;
        var ended = ends.Where(entry => entry.Value <= now).Select(entry => entry.Key).ToList();
        foreach (var eventId in ended)
        {
            ends.Remove(eventId);
            if (Find(userId, eventId) is not { } entry || scheduler.Find(eventId) is not { } eventRun) continue;
            var board = Board(userId, eventRun, entry, now);
            var rank = board.FindIndex(row => row.UserId == userId) + 1;
            var (key, prizes) = ($"tournament-{eventId}", entry.PrizesOf(rank));

            // A clock that was ahead may have ended the tournament before. A player who has risen since then gets only the difference between both rewards.
            var earlier = store.Children($"{PlayerInboxExtensions.Node}/{userId}")
                .Where(inboxMessage => inboxMessage.Key == key || inboxMessage.Key.StartsWith($"{key}-"))
                .ToList();
            foreach (var inboxMessage in earlier) TakeOut(prizes, inboxMessage.Parse()["rewards"]);
            if (earlier.Count > 0 && prizes.Count == 0) continue;
            store.SendInboxMessage(userId, earlier.Count == 0 ? key : $"{key}-{earlier.Count + 1}", new()
            {
                ["type"] = LeagueEnded,
                ["cycle"] = eventId,
                ["score"] = new JsonObject { ["userId"] = userId, ["rank"] = rank, ["score"] = entry.score, ["eventId"] = eventRun.NumericId },
                ["rewards"] = prizes,
                ["suppressLiveEventAndTournamentPoints"] = true,
            }, now);
        }
        if (ended.Count > 0) store.Write($"{Due}/{userId}", ends);
    }

    /// Renews the dates of unread tournament messages in a player's inbox when he comes back, because the game ignores messages older than a week.
    public void RenewInboxMessages(string userId, long now)
    {
        foreach (var child in store.ChildrenBy($"{PlayerInboxExtensions.Node}/{userId}", PlayerInboxExtensions.DidCollect, "false")
            .Where(child => child.Key.StartsWith("tournament-")))
        {
            var inboxMessage = child.Parse();
            if (now - (long)inboxMessage["time"]! < InboxMaxAge) continue;
            inboxMessage["time"] = now;
            store.Write($"{PlayerInboxExtensions.Node}/{userId}/{child.Key}", inboxMessage);
        }
    }

    static void TakeOut(JsonArray prizes, JsonNode? given)
    {
        foreach (var known in given as JsonArray ?? [])
        {
            if (prizes.FirstOrDefault(one => KindOf(one!) == KindOf(known!)) is not { } prize) continue;
            if ((int)prize["amount"]! - (int)known!["amount"]! is > 0 and var missing) prize["amount"] = missing;
            else prizes.Remove(prize);
        }

        static string KindOf(JsonNode reward)
        {
            var kind = reward.DeepClone();
            kind["amount"] = 0;
            return kind.ToJsonString();
        }
    }

    public void Forget(string userId, long now)
    {
        foreach (var eventId in store.Children($"{Node}/{userId}").ConvertAll(child => child.Key))
        {
            if (scheduler.Find(eventId) is { } eventRun && eventRun.End + MaxAge >= now) continue;
            store.Delete($"{Node}/{userId}/{eventId}");
            foreach (var group in store.Children($"{Groups}/{eventId}")) store.Delete($"{Groups}/{eventId}/{group.Key}");
        }
    }

    void Save(string userId, string eventId, LiveEventParticipation entry) => store.Write($"{Node}/{userId}/{eventId}", entry);
}

sealed class LiveEventParticipation : StoredRecord
{
    const int Tournament = 3;

    public JsonObject definition = [];
    public string groupId = "";
    public int pointsADay, step, score;
    public long scoredAt;
    public List<string> rivals = [];
    public Dictionary<string, TimedScore> scores = [];

    internal bool IsTournament => (int?)definition["type"] == Tournament;
    internal int Kind => (int)definition["missionType"]!;
    internal int GroupSize => (int?)definition["groupSize"] ?? 1;
    internal int MinContribution => (int?)definition["guild"]?["minContribution"] ?? 0;
    internal IEnumerable<int> GuildTargets => (definition["guild"]?["goals"] as JsonArray ?? []).Select(goal => (int)goal!["target"]!);

    internal JsonArray PrizesOf(int rank) => [.. (definition["rankedTiers"] as JsonArray ?? [])
        .Where(tier => ((string)tier!["ranks"]!).Split('-') is [var first, var last] && int.Parse(first) <= rank && rank <= int.Parse(last))
        .Take(1).SelectMany(tier => tier!["rewards"]!.AsArray()).Select(reward => reward!.DeepClone())];
}

/// The players who compete with each other in a tournament: real ones of about the same level, and simulated ones.
sealed class EventGroup : StoredRecord
{
    [JsonRequired] public int level;
    /// What its players do for points. Older versions didn't store it.
    public int? kind;
    public List<string> rivals = [], players = [];
}

/// A score, and when it was reached.
sealed class TimedScore
{
    public int score;
    public long at;
}
