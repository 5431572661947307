/*
 * Tests the server's event calls with two users, who are addressed by their index in `crowd`. The
 * helpers at the end wrap the calls: those built on `Ask` read the JSON answer, while those built
 * on `Call` return the code of a refusal, or null if the server accepts. Scores are reported as
 * running totals, not as increments, and many tests send the same or a lower total again to show
 * that nothing is counted twice. `crowd.Pass` moves the common time, also backwards, to reach the
 * start, the end and the settling of an event.
 */
using System.Text.Json.Nodes;
using Tests.Society;
using Xunit;

namespace Tests.LiveEvents;

/// Tests for several real users in live events on one server. It is Monday noon. A tournament in the Arena runs until Wednesday, and guild events begin
/// tomorrow.
public sealed class EventCallTests : IDisposable
{
    const int Player = 0, Mate = 1;
    /// <summary>
    /// The first two are compared with the fields `type` and `missionType` of an event, the others
    /// with the codes of refused calls.
    /// </summary>
    const int Tournament = 3, ArenaTakedown = 17, InvalidParameter = 5, NotStartedYet = 307, UnknownEvent = 1001, NoGuildEvent = 1002, NeverAMember = 1003, LongOver = 1004, InvalidTotal = 1005;

    readonly Crowd crowd = new(2, seed: 7);

    public void Dispose() => crowd.Dispose();

    [Fact]
    public void An_event_stays_as_it_was_first_told_but_for_the_language()
    {
        // Both users ask before the login below changes power and level, so the first answer
        // belongs to the old values and has to outlast the new ones.
        var (first, other) = (Events(Player), Events(Mate));
        crowd.Call(Player, "users-login", ("name", "User 0"), ("power", 50_000), ("playerLevel", 60));
        // A JSON node can have only one parent, so the events are cloned before they go into a new
        // array. The comparison includes their order.
        Assert.True(JsonNode.DeepEquals(new JsonArray([.. first.Select(one => one.DeepClone())]), new JsonArray([.. Events(Player).Select(one => one.DeepClone())])));
        Assert.Distinct(first.Select(one => (string)one["groupId"]!));
        Assert.Equal(first.Count, other.Count);

        var german = Events(Player, "de")[0];
        Assert.NotEqual((string)first[0]["name"]!, (string)german["name"]!);
        // With the two translated texts replaced by the English ones, the rest of the event, such
        // as ids, times and goals, must be equal.
        german["name"] = first[0]["name"]!.DeepClone();
        german["description"] = first[0]["description"]!.DeepClone();
        Assert.True(JsonNode.DeepEquals(first[0], german));
        Assert.Contains(first, one => (long)one["startTime"]! > crowd.Now);                                   // an announced event
    }

    [Fact]
    public void A_score_counts_once_and_only_while_the_tournament_runs()
    {
        var (running, later) = (Running(Player), Events(Player).Last(one => (int)one["type"]! == Tournament));
        // The calls run from left to right. Repeating 30 leaves 30, and the lower 40 after 50
        // leaves 50, so a report that is repeated or comes late does no harm.
        Assert.Equal((30, 30, 50, 50), (Post(running, 30), Post(running, 30), Post(running, 50), Post(running, 40)));
        Assert.Equal(NotStartedYet, Refused(later));
        // Each of these calls has one wrong value and is otherwise valid, so the refusal can be
        // put down to that value.
        Assert.Equal(InvalidParameter, Refused(running, group: "elsewhere"));
        Assert.Equal(InvalidParameter, Refused(running, id: "event-7"));
        Assert.Equal(InvalidParameter, Refused(running, total: -1));

        var board = Board(running);
        // A board has 50 rows with different users, listed in the order of their ranks from 1 to
        // 50.
        Assert.Equal((50, 50), (board.Count, board.Select(row => (string)row["userId"]!).Distinct().Count()));
        Assert.Equal(Enumerable.Range(1, 50), board.Select(row => (int)row["rank"]!));
        Assert.Equal(50, (int)Assert.Single(board, IsOwn)["score"]!);
        Assert.All(board.Where(row => (int)row["score"]! > 0), row => Assert.False(string.IsNullOrEmpty((string?)row["name"])));

        // From Monday noon this leads to midnight before Wednesday, when the tournament is over.
        // The late total of 900 isn't refused, but the answer is still 50.
        crowd.Pass(TimeSpan.FromDays(1.5));
        Assert.Equal(50, Post(running, 900));
        var last = Ranks();
        // The final board must still be readable and unchanged 9.5 days after the start. After
        // 17.5 days, the request for it is refused.
        crowd.Pass(TimeSpan.FromDays(8));
        Events(Player);
        Assert.Equal(last, Ranks());
        crowd.Pass(TimeSpan.FromDays(8));
        Events(Player);
        Assert.Equal(InvalidParameter, crowd.Call(Player, "events-getEventLeaderboard", ("eventId", (string)running["id"]!), ("groupId", (string)running["groupId"]!)));

        List<(string, int)> Ranks() => [.. Board(running).Select(row => ((string)row["userId"]!, (int)row["score"]!))];
    }

    [Fact]
    public void Players_of_a_like_level_are_each_others_rivals()
    {
        crowd.Call(Player, "users-login", ("playerLevel", 30));
        crowd.Call(Mate, "users-login", ("playerLevel", 38));
        var (own, members) = (Running(Player), Running(Mate));
        // Levels 30 and 38 are told the same event, including its `groupId`, so both users post to
        // one board.
        Assert.True(JsonNode.DeepEquals(own, members));
        crowd.Pass(TimeSpan.FromDays(1));
        Post(members, 40, Mate);
        Post(own, 50);
        var board = Board(own);
        Assert.Equal(50, board.Count);
        Assert.Equal(40, (int)Assert.Single(board, row => (string)row["userId"]! == crowd[Mate])["score"]!);
        // The rows are compared as text, since JSON nodes are otherwise compared by reference.
        // Both users must see the same board.
        Assert.Equal(board.Select(row => $"{row}"), Board(members, Mate).Select(row => $"{row}"));
    }

    [Fact]
    public void No_rivals_score_falls_or_looks_at_the_players()
    {
        var running = Running(Player);
        var scores = Scores();
        // Negative hours set the clock back. The steps lead to 6, 18, 8, 11, 3 and 50 hours after
        // the start, and the last of these lies after the end.
        foreach (var hours in new[] { 6, 12, -10, 3, -8, 47 })
        {
            crowd.Pass(TimeSpan.FromHours(hours));
            Post(running, 10 * Math.Abs(hours));
            var now = Scores();
            // A rival who wasn't on the board before would fail here too, as his key is missing in
            // `scores`. So the rivals must stay the same as well as keep their points.
            Assert.All(now, row => Assert.True(row.Value >= scores[row.Key]));
            scores = now;
        }
        // A board of 50 rows without the player leaves 49 rivals. At least 25 of them must have
        // scored by the end.
        Assert.InRange(scores.Values.Count(score => score > 0), 25, 49);

        Dictionary<string, int> Scores() => Board(running).Where(row => !IsOwn(row)).ToDictionary(row => (string)row["userId"]!, row => (int)row["score"]!);
    }

    [Fact]
    public void Whoever_scored_gets_one_letter_with_the_rank_and_its_prizes()
    {
        var running = Running(Player);
        // The second user is told of the tournament but posts nothing, so he must end up without a
        // letter.
        Running(Mate);
        Post(running, 100_000);
        crowd.Pass(TimeSpan.FromDays(10));
        // The second round gives the server another chance to send the letter, which must not lead
        // to a second one.
        for (var i = 0; i < 2; i++)
        {
            crowd.World.SimulatePlayers();
            Events(Player);
        }

        var inboxMessage = Assert.Single(Letters(Player));
        // The time of the letter is that of its delivery, not that of the tournament's end ten
        // days after the start.
        Assert.Equal((2, (string)running["id"]!, 1, true, crowd.Now),
            ((int)inboxMessage["type"]!, (string)inboxMessage["cycle"]!, (int)inboxMessage["score"]!["rank"]!, (bool)inboxMessage["suppressLiveEventAndTournamentPoints"]!, (long)inboxMessage["time"]!));
        // Rank 1 is paid by the first entry of `rankedTiers`.
        Assert.True(JsonNode.DeepEquals(running["rankedTiers"]![0]!["rewards"], inboxMessage["rewards"]));
        Assert.Empty(Letters(Mate));
    }

    [Fact]
    public void The_prizes_of_a_rank_wait_for_whoever_stays_away_longer_than_an_inbox_takes_letters()
    {
        Post(Running(Player), 100_000);
        // The world goes on at 3 and 11 days after the start while the player asks for nothing.
        // The letter must then bear the time of his return, or it would already be old when he
        // gets it.
        foreach (var days in new[] { 3, 8 })
        {
            crowd.Pass(TimeSpan.FromDays(days));
            crowd.World.SimulatePlayers();
        }
        Events(Player);
        Assert.Equal(crowd.Now, (long)Assert.Single(Letters(Player))["time"]!);
    }

    [Fact]
    public void A_clock_that_stood_ahead_costs_nobody_the_prizes_of_his_rank_and_brings_none_twice()
    {
        var running = Running(Player);
        // Each round posts a higher total, lets the tournament be settled ten days ahead and goes
        // back. The better rank reached with 100,000 brings another letter, but 100,001 can't
        // improve on rank 1, so three rounds leave two letters.
        foreach (var total in new[] { 1, 100_000, 100_001 })
        {
            Post(running, total);
            crowd.Pass(TimeSpan.FromDays(10));
            Events(Player);
            crowd.Pass(TimeSpan.FromDays(-10));
        }
        Assert.Equal(2, Letters(Player).Count);
        Assert.True(JsonNode.DeepEquals(running["rankedTiers"]![0]!["rewards"], Letters(Player)[^1]["rewards"]));
    }

    [Fact]
    public void A_guild_has_the_same_goals_for_lords_of_all_levels()
    {
        crowd.Call(Mate, "users-login", ("name", "User 1"), ("power", 50_000), ("playerLevel", 90));
        Assert.Equal(Targets(Player), Targets(Mate));

        int[] Targets(int user) => [.. Events(user).First(one => one["guild"] != null)["guild"]!["goals"]!.AsArray().Select(goal => (int)goal!["target"]!)];
    }

    [Fact]
    public void A_guild_adds_up_what_its_members_report_whoever_has_left()
    {
        crowd.Found(Player, "Larks");
        var ownGuildId = crowd.Home(Player)!;
        crowd.Call(Mate, "guilds-join", ("guildId", ownGuildId));
        var (common, alone) = (Events(Player).Single(one => one["guild"] != null), Running(Player));
        Events(Mate);
        // Null means accepted. The event hasn't begun, so the 9 points reported here don't appear
        // as a contribution.
        Assert.Null(Report(Player, 9));                                                                      // its clock is ahead
        Assert.Equal(0, Progress().Own);
        crowd.Pass(TimeSpan.FromDays(1));
        Assert.Equal((null, null, null, null), (Report(Player, 39), Report(Player, 39), Report(Player, 29), Report(Mate, 12)));
        Assert.Equal((UnknownEvent, NoGuildEvent, NeverAMember, InvalidTotal),
            (Report(Player, 1, id: "event-x"), Report(Player, 1, id: (string)alone["id"]!), Report(Player, 1, guild: "banner-1"), Report(Player, -1)));
        // What was reported before the start is taken off: 39 - 9 = 30. The repeated 39 and the
        // lower 29 change nothing.
        Assert.Equal((30, 12), (Progress().Own, Progress().Others[crowd[Mate]]));

        crowd.Call(Mate, "guilds-leave");
        Assert.Null(Report(Mate, 15));                                                                       // earned before the end, and reported later
        Assert.Equal((15, true), (Progress().Others[crowd[Mate]], Progress().HasFormer));

        var goals = common["guild"]!["goals"]!.AsArray();
        Assert.Empty(Eligible());
        // Reaching the third goal makes the two lower ones eligible as well.
        Report(Player, (int)goals[2]!["target"]!);
        Assert.Equal([0, 1, 2], Eligible());
        crowd.Pass(TimeSpan.FromDays(18));
        // On day 19 after the beginning of the test, the reached goals can still be confirmed. Two
        // days later, a report is refused as long over.
        Assert.Equal([0, 1, 2], Eligible().Take(3));
        var own = Progress().Own;
        Assert.Null(Report(Player, own + 5));                                                                // accepted, but too late to count
        Assert.Equal(own, Progress().Own);
        crowd.Pass(TimeSpan.FromDays(2));
        Assert.Equal(LongOver, Report(Player, 50));

        // Returns null if the report is accepted. `total` is all that the user has earned for the
        // event, not what has been added.
        int? Report(int user, int total, string? id = null, string? guild = null) => crowd.Call(user, "guilds-events-reportPoints",
            ("eventId", id ?? (string)common["id"]!), ("guildId", guild ?? ownGuildId), ("contributionTotal", total), ("origin", ""));

        // Index 9 is asked for along with the first three, and must not be in the answer once only
        // those are reached.
        int[] Eligible() => [.. crowd.Ask(Player, "guilds-events-checkGuildTiers", ("eventId", (string)common["id"]!), ("tierIndices", new[] { 0, 1, 2, 9 }))["eligible"]!.AsArray().Select(tier => (int)tier!)];

        (int Own, Dictionary<string, int> Others, bool HasFormer) Progress()
        {
            var progress = crowd.Ask(Player, "guilds-events-getProgress", ("eventId", (string)common["id"]!));
            var members = progress["members"]!.AsArray();
            // Checked with each call: the guild's total is the sum of its members' scores,
            // including those who have left.
            Assert.Equal((int)progress["guildTotal"]!, members.Sum(member => (int)member!["score"]!));
            return ((int)progress["myContribution"]!, members.ToDictionary(member => (string)member!["userId"]!, member => (int)member!["score"]!), members.Any(member => (bool)member!["isFormer"]!));
        }
    }

    /// <summary>
    /// Reads the stored inbox directly, without a call by the user. Messages without a `cycle` are
    /// left out.
    /// </summary>
    List<JsonNode> Letters(int user) =>
        [.. crowd.World.Transact(() => crowd.World.Store.Children($"messages/{crowd[user]}")).Select(child => child.Parse()).Where(message => message["cycle"] != null)];

    List<JsonNode> Events(int user, string language = "en") => [.. crowd.Ask(user, "events-getEventsData", ("langCode", language))["events"]!.AsArray().Select(one => one!)];
    /// <summary>
    /// Fails unless exactly one such tournament has begun, so an announced one isn't taken by
    /// mistake.
    /// </summary>
    JsonNode Running(int user) => Events(user).Single(one => (int)one["missionType"]! == ArenaTakedown && (long)one["startTime"]! <= crowd.Now);

    List<JsonNode> Board(JsonNode tournament, int user = Player) =>
        [.. crowd.Ask(user, "events-getEventLeaderboard", ("eventId", (string)tournament["id"]!), ("groupId", (string)tournament["groupId"]!))["leaderboard"]!.AsArray().Select(row => row!)];

    bool IsOwn(JsonNode row) => (string)row["userId"]! == crowd[Player];

    /// <summary>
    /// Returns the score that the server keeps, which can differ from the total that was posted.
    /// </summary>
    int Post(JsonNode tournament, int total, int user = Player) => (int)crowd.Ask(user, "events-postEventActivity", Activity(tournament, total))["score"]!;

    /// <summary>
    /// The defaults make a valid report, so a test needs to name only the value that should be
    /// refused.
    /// </summary>
    int? Refused(JsonNode tournament, int total = 10, string? group = null, string? id = null) => crowd.Call(Player, "events-postEventActivity", Activity(tournament, total, group, id));

    /// <summary>
    /// `pointsToAdd` stays 1 for any total, so the expected scores can only come from
    /// `pointsTotal`.
    /// </summary>
    static (string, object?) Activity(JsonNode tournament, int total, string? group = null, string? id = null) =>
        ("activityData", new { eventId = id ?? (string)tournament["id"]!, groupId = group ?? (string)tournament["groupId"]!, origin = "Test", pointsToAdd = 1, pointsTotal = total });
}
