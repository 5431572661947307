/*
 * Takes a player's reported points for a guild event, ranks the guild's members and tells which of
 * the event's guild targets are met. Each entry point first calls Find, which checks the event and
 * the player's entry for it. RowsOf then merges the reported points in the store with the computed
 * points of simulated members, and Total adds them up. RowsOf also writes the simulated scores
 * back, so even the calls that only seem to read change the store.
 */
using System.Text.Json.Nodes;
using Backend.Events;
using Backend.Guilds;
using Backend.Store;
using Backend.Users;
using Infrastructure.Cloud;

namespace Backend.Functions;

/// Guild events, in which all members add to one score. Each member's record holds the highest total that he reported; the guild's total is the sum of these.
sealed class GuildEventFunctions(BackendStore store, LiveEventParticipationRepository repository, ILiveEventScheduler scheduler, GuildRepository guilds)
{
    const string Node = "event-gifts", Members = "event-mates";
    const string PointsADay = "aDay", Step = "step";              // stand among the scores of a guild's simulated members
    const long MaxAge = 14 * 24 * 60 * 60 * 1000L;
    const int UnknownEvent = 1001, NoGuildEvent = 1002, NeverAMember = 1003, LongOver = 1004, InvalidTotal = 1005;

    [Function("guilds-events-reportPoints")]
    public object Report(Call call)
    {
        var (eventRun, entry) = Find(call);
        var guild = guilds.Find(call.Key("guildId"));
        // If no guild was found, both sides compare null with true and the call is refused, so
        // guild isn't null below. Former members may still report, since their points stay with
        // the guild.
        if (guild?.members.ContainsKey(call.UserId) != true && guild?.past.ContainsKey(call.UserId) != true)
            throw new FunctionException(NeverAMember, "The player has never been there");
        var total = call.Number("contributionTotal");
        if (total is < 0 or > int.MaxValue) throw new FunctionException(InvalidTotal, "So many points there are not");
        var path = $"{Node}/{eventRun.Id}~{guild.guildId}/{call.UserId}";
        // Example: 300 points reported before the start set early to 300; 1000 reported during the
        // event then give a total of 700. A later report of 900 would give 600, so 700 stays. Once
        // it is too late, neither field changes, but the caller still gets an answer.
        var own = store.Read<EventContribution>(path) ?? new();
        // the player's clock is ahead: points from before the event's start don't count
        if (call.Now < eventRun.Start) own.early = Math.Max(own.early, (int)total);
        else if (!call.IsTooLateFor(eventRun.End)) own.total = Math.Max(own.total, (int)total - own.early);
        // Must come before RowsOf, which reads this record back from the store.
        store.Write(path, own);
        var rows = RowsOf(call, eventRun, entry, guild);
        // Find yields an empty tuple with score 0 if the caller has no row, as for a former member
        // without points.
        return new { guildTotal = Total(rows), myContribution = rows.Find(row => row.UserId == call.UserId).Score };
    }

    [Function("guilds-events-getProgress")]
    public object GetProgress(Call call)
    {
        var (eventRun, entry) = Find(call);
        var guild = guilds.GuildOf(call.UserId) ?? throw FunctionException.NotPermitted("The player has no guild");
        var rows = RowsOf(call, eventRun, entry, guild);
        // Ranks are positions in the sorted list, so equal scores still get different ranks.
        return new
        {
            guild.guildId,
            guildTotal = Total(rows),
            myContribution = rows.Find(row => row.UserId == call.UserId).Score,
            members = rows.Select((row, index) => new
            {
                userId = row.UserId,
                rank = index + 1,
                score = row.Score,
                isFormer = !guild.members.ContainsKey(row.UserId),
                guildRank = guild.RankOf(row.UserId) ?? Guild.Member,
            }),
        };
    }

    [Function("guilds-events-checkGuildTiers")]
    public object Check(Call call)
    {
        var (eventRun, entry) = Find(call);
        // A player without a guild gets an empty list, and thus a total and an own score of 0,
        // instead of an error.
        var rows = guilds.GuildOf(call.UserId) is { } guild ? RowsOf(call, eventRun, entry, guild) : [];
        var (total, own, targets) = (Total(rows), rows.Find(row => row.UserId == call.UserId).Score, entry.GuildTargets.ToList());
        var requestedTiers = (call.Data["tierIndices"] as JsonArray ?? throw FunctionException.InvalidParameter("tierIndices")).Select(tier => (int)tier!);
        // With targets 1000 and 5000 and a guild total of 3000, the requested indices 0, 1 and 7
        // yield only 0, and even that only if the caller himself has reached MinContribution.
        // Indices outside the list are dropped, not refused.
        return new { eligible = requestedTiers.Where(tier => tier >= 0 && tier < targets.Count && total >= targets[tier] && own >= entry.MinContribution) };
    }

    (LiveEventRun, LiveEventParticipation) Find(Call call)
    {
        var id = call.Key("eventId");
        if (scheduler.Find(id) is not { } eventRun) throw new FunctionException(UnknownEvent, "There is no such event");
        if (eventRun.End + MaxAge < call.Now) throw new FunctionException(LongOver, "That was long ago");
        if (repository.Find(call.UserId, id) is not { } entry) throw new FunctionException(UnknownEvent, "There is no such event");
        return entry.GuildTargets.Any() ? (eventRun, entry) : throw new FunctionException(NoGuildEvent, "Guilds have no part in it");
    }

    /// The scores of the guild's members in the event. Simulated members earn points while they play, until they leave the guild. Whoever has left stays in
    /// the list with his points.
    List<(string UserId, int Score)> RowsOf(Call call, LiveEventRun eventRun, LiveEventParticipation entry, Guild guild)
    {
        var place = $"{eventRun.Id}~{guild.guildId}";
        var rows = store.Children($"{Node}/{place}").ToDictionary(child => child.Key, child => child.Parse<EventContribution>().total);
        // A current member sees himself in the list even before his first report. Other real
        // members appear only once they have a record.
        if (guild.members.ContainsKey(call.UserId)) rows.TryAdd(call.UserId, 0);
        // The first call for this event and guild fixes the pace of simulated members from the
        // caller's entry. Later calls use the stored values, so the scores don't depend on who
        // asks.
        var known = store.Read<Dictionary<string, int>>($"{Members}/{place}") ?? new() { [PointsADay] = entry.pointsADay, [Step] = entry.step };
        var memberships = guild.members.Select(member => (member.Key, member.Value.since, until: eventRun.End))
            .Concat(guild.past.Select(member => (member.Key, member.Value.since, member.Value.until)))
                .Where(membership => SimulatedPlayerRepository.IsSimulated(membership.Key));
        foreach (var (memberId, since, until) in memberships)
        {
            // Only the time in which membership and event overlap counts, and nothing after the
            // present.
            var (score, _) = repository.SimulatedScoreOf(memberId, eventRun, known[PointsADay], known[Step],
                Math.Max(since, eventRun.Start), Math.Min(Math.Min(until, eventRun.End), call.Now));
            // A simulated score never falls below the stored one. If a member is listed as both
            // current and past, the higher score counts, not the sum.
            known[memberId] = rows[memberId] = Math.Max(score, known.GetValueOrDefault(memberId));
        }
        store.Write($"{Members}/{place}", known);
        // Ties are broken by user id, so that ranks don't change between calls.
        return [.. rows.Where(row => row.Value > 0 || guild.members.ContainsKey(row.Key)).OrderByDescending(row => row.Value)
            .ThenBy(row => row.Key, StringComparer.Ordinal).Select(row => (row.Key, row.Value))];
    }

    /// <summary>
    /// Adds as long and caps the result: two scores of 1,500,000,000 give 2,147,483,647 instead of
    /// an overflow.
    /// </summary>
    static int Total(List<(string UserId, int Score)> rows) => (int)Math.Min(int.MaxValue, rows.Sum(row => (long)row.Score));
}

/// The points that a player has reported for a guild event. `early` are those from before its start, which don't count.
sealed class EventContribution : StoredRecord
{
    /// <summary>
    /// Report raises both only through Math.Max, so a repeated or outdated report can't lower them.
    /// The early points are already subtracted from total.
    /// </summary>
    public int total, early;
}
