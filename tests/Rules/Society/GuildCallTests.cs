/*
 * Tests the server's rules for guilds, guild chats, guild gifts and stage leaderboards with
 * several real users and without the game. Most tests start from Guild, which builds a guild with
 * a leader, an officer and two plain members and leaves one user outside. They then call functions
 * as one of these users and check the error code, where null means success, or the records in the
 * store. Many repeat a call on purpose: a user whose answer was lost must be able to send it again
 * without harm.
 */
using System.Text.Json.Nodes;
using Backend.Users;
using Infrastructure.Cloud;
using Xunit;

namespace Tests.Society;

/// Tests for several real users on one server.
public sealed class GuildCallTests
{
    /// <summary>
    /// Positions of the users in the Crowd, not ranks. In the records, rank 1 is the leader, 2 an
    /// officer and 0 a plain member, so ranks cannot be compared by size.
    /// </summary>
    const int Leader = 0, Officer = 1, Member = 2, Mate = 3, Stranger = 4;

    /// The result of each call by a leader, an officer, a member and a stranger.
    [Theory]
    [InlineData("guilds-kickMember", Mate, new[] { 0, 0, 1, 1 })]
    [InlineData("guilds-kickMember", Officer, new[] { 1, 1, 1, 1 })]
    [InlineData("guilds-kickMember", Leader, new[] { 1, 1, 1, 1 })]
    [InlineData("guilds-promoteMember", Mate, new[] { 0, 1, 1, 1 })]
    [InlineData("guilds-promoteMember", Leader, new[] { 511, 1, 1, 1 })]
    [InlineData("guilds-demoteMember", Officer, new[] { 0, 1, 1, 1 })]
    [InlineData("guilds-demoteMember", Mate, new[] { 511, 1, 1, 1 })]
    [InlineData("guilds-getGuildJoinRequests", Mate, new[] { 0, 0, 1, 1 })]
    [InlineData("guilds-update", Mate, new[] { 0, 1, 1, 1 })]
    [InlineData("chats-addChatMessage", Mate, new[] { 0, 0, 0, 1 })]
    public void Everybody_does_only_what_their_rank_allows(string function, int target, int[] codes)
    {
        // Each actor gets a fresh guild, because a call that succeeds, such as a kick, would
        // change what the next actor finds.
        foreach (var (actor, code) in ((int[])[Leader, Officer, Member, Stranger]).Zip(codes))
        {
            using var crowd = Guild(out var id);
            // One set of parameters serves all functions in the table. Their keys must differ,
            // since Ask puts them into a dictionary. Success is null and becomes 0 to fit the
            // table, in which 1 means that the rank does not allow the call and 511 that the
            // target has no further rank to go to.
            Assert.Equal(code, crowd.Call(actor, function, [("guildId", id), ("userId", crowd[target]), ("channel", "guilds"), ("group", id), ("text", "Hello"), .. Crowd.Form("Renamed")]) ?? 0);
        }
    }

    [Fact]
    public void Whoever_leaves_hands_the_guild_over_and_the_last_one_ends_it()
    {
        using var crowd = Guild(out var id);
        crowd.Call(Leader, "guilds-leave");
        // The officer comes before the plain members and gets rank 1.
        Assert.Equal((null, 1), (crowd.Home(Leader), (int)crowd.Record(Officer)!["guild"]!["rank"]!));
        Assert.Equal("TEST", (string?)crowd.Read($"{UserRecords.Public}/{crowd[Officer]}")!["guildTag"]);
        // The public record is a separate copy that others see, so the tag has to disappear there
        // as well.
        Assert.Null(crowd.Read($"{UserRecords.Public}/{crowd[Leader]}")!["guildTag"]);
        // Deleting an account must hand over the guild just as leaving does. Of the two plain
        // members, the one who joined first follows.
        crowd.Session(Officer).DeleteAccount();
        Assert.Equal(1, (int)crowd.Record(Member)!["guild"]!["rank"]!);
        foreach (var user in (int[])[Member, Mate]) crowd.Call(user, "guilds-leave");
        // With the last member the guild itself is gone, and asking for it gives 503.
        Assert.Equal(503, crowd.Call(Stranger, "guilds-getBaseData", ("guildId", id)));
    }

    [Fact]
    public void A_guild_goes_to_a_real_player_before_any_simulated_one()
    {
        using var crowd = Guild(out var id);
        var guild = crowd.Read($"guilds/{id}")!;
        // An officer who has been there since time 0 would come first both by rank and by
        // seniority, so only being simulated can put him behind.
        guild["members"]![$"{UserIdFormat.SimulatedPrefix}1"] = new JsonObject { ["rank"] = 2, ["since"] = 0 };
        crowd.World.Transact(() => crowd.World.Store.Write($"guilds/{id}", guild));
        // The real officer leaves first; otherwise he would inherit, and the plain member would
        // never compete with the simulated officer.
        foreach (var user in (int[])[Officer, Leader]) crowd.Call(user, "guilds-leave");
        Assert.Equal(1, (int)crowd.Record(Member)!["guild"]!["rank"]!);
    }

    [Fact]
    public void A_promoted_officer_leads_and_the_old_leader_serves()
    {
        using var crowd = Guild(out var id);
        Assert.Null(crowd.Call(Leader, "guilds-promoteMember", ("guildId", id), ("userId", crowd[Officer])));
        // A guild has one leader, so promoting an officer swaps the two ranks: the old leader
        // becomes an officer.
        Assert.Equal((2, 1), ((int)crowd.Record(Leader)!["guild"]!["rank"]!, (int)crowd.Record(Officer)!["guild"]!["rank"]!));
    }

    [Fact]
    public void Who_has_played_for_hours_is_still_there_for_the_others()
    {
        using var crowd = new Crowd(1);
        crowd.Pass(TimeSpan.FromHours(2));
        // A mere query, with no new login, must renew the time at which the user was last seen.
        crowd.Call(0, "guilds-getGuildsForUser");
        Assert.Equal(crowd.Now, (long)crowd.Read($"{UserRecords.Public}/{crowd[0]}")!["lastSeenTime"]!);
    }

    [Fact]
    public void Nobody_loses_the_guild_over_weeks_in_which_the_server_was_off()
    {
        using var crowd = Guild(out var id);
        // Longer than the 14 days after which the guild's form has absent members removed.
        crowd.Pass(TimeSpan.FromDays(20));
        // Must come before SimulatePlayers, which would otherwise count the 20 days as the
        // members' own absence.
        crowd.World.RecordDowntime();
        crowd.World.SimulatePlayers();
        Assert.Equal(id, crowd.Home(Member));
        // The same span again, but this time not recorded as downtime, so the member is removed.
        crowd.Pass(TimeSpan.FromDays(20));
        crowd.World.SimulatePlayers();
        Assert.Null(crowd.Home(Member));
    }

    [Fact]
    public void Who_founds_a_guild_again_because_the_answer_was_lost_leads_it()
    {
        using var crowd = new Crowd(1);
        // The second call has the same name as the guild that the user already leads, so it counts
        // as a repetition. Another name is a real second guild and gets 504.
        for (var time = 0; time < 2; time++) Assert.Null(crowd.Found(0, "Test Guild"));
        Assert.Equal(504, crowd.Found(0, "Another"));
    }

    [Fact]
    public void Who_joins_again_because_the_answer_was_lost_is_in()
    {
        using var crowd = Guild(out var id);
        // Mate is already in this guild, and joining it again must succeed instead of reporting a
        // membership.
        Assert.Null(crowd.Call(Mate, "guilds-join", ("guildId", id)));
    }

    [Theory]
    [InlineData("guilds-promoteMember", Mate, 0, 1, 2)]
    [InlineData("guilds-promoteMember", Officer, 2, 2, 1)]
    [InlineData("guilds-demoteMember", Officer, 2, 1, 0)]
    public void A_rank_that_is_changed_again_because_the_answer_was_lost_changes_once(string function, int target, int seen, int leaders, int targets)
    {
        using var crowd = Guild(out var id);
        // The parameter "rank" is the target's rank as the caller last saw it. In the first row
        // the first call raises Mate from 0 to 2; the second still says 0, so it changes nothing.
        // Without this, Mate would become leader. In the second row the caller is no longer leader
        // at the second call and still gets no error.
        for (var time = 0; time < 2; time++) Assert.Null(crowd.Call(Leader, function, ("guildId", id), ("userId", crowd[target]), ("rank", seen)));
        Assert.Equal((leaders, targets), ((int)crowd.Record(Leader)!["guild"]!["rank"]!, (int)crowd.Record(target)!["guild"]!["rank"]!));
    }

    [Fact]
    public void Two_officers_who_decide_the_same_at_once_are_both_right()
    {
        using var crowd = Guild(out var id);
        // With joinType 1 a stranger has to ask first, which gives the officers something to
        // decide.
        crowd.Call(Leader, "guilds-update", [("guildId", id), .. Crowd.Form("Test", joinType: 1)]);
        Ask();
        Both("guilds-declineJoinRequest");
        Assert.Null(crowd.Home(Stranger));
        // Declining has used up the first request, so there must be a new one to accept.
        Ask();
        Both("guilds-acceptJoinRequest");
        Assert.Equal(id, crowd.Home(Stranger));
        Both("guilds-kickMember");
        Assert.Null(crowd.Home(Stranger));

        void Ask() => Assert.Null(crowd.Call(Stranger, "guilds-addJoinRequest", ("guildId", id)));

        void Both(string function)
        {
            // The second of the two finds the matter already settled and must still get a success.
            // The user is given under both keys because the functions differ in which one they
            // read.
            foreach (var officer in (int[])[Leader, Officer])
                Assert.Null(crowd.Call(officer, function, ("guildId", id), ("userId", crowd[Stranger]), ("targetUserId", crowd[Stranger])));
        }
    }

    [Fact]
    public void Who_has_found_another_guild_meanwhile_can_ask_again()
    {
        using var crowd = Guild(out var id);
        crowd.Call(Leader, "guilds-update", [("guildId", id), .. Crowd.Form("Test", joinType: 1)]);
        Assert.Null(crowd.Call(Stranger, "guilds-addJoinRequest", ("guildId", id)));
        Assert.Equal(1, AtTheDoor());
        Assert.Null(crowd.Found(Stranger, "Other"));
        // Founding a guild withdraws the open request, and accepting someone who belongs to
        // another guild gives 504.
        Assert.Equal((0, 504), (AtTheDoor(), Accept()));
        Assert.Null(crowd.Call(Stranger, "guilds-addJoinRequest", ("guildId", id)));
        // This time the stranger asked while already in the other guild, so the wish to move is
        // clear, and being accepted takes him over.
        Assert.Null(Accept());
        Assert.Equal(id, crowd.Home(Stranger));

        int AtTheDoor() => crowd.Ask(Leader, "guilds-getGuildJoinRequests", ("guildId", id))["requests"]!.AsArray().Count;
        int? Accept() => crowd.Call(Leader, "guilds-acceptJoinRequest", ("guildId", id), ("targetUserId", crowd[Stranger]));
    }

    [Fact]
    public void A_guild_on_request_takes_who_is_accepted_or_invited()
    {
        using var crowd = new Crowd(4);
        // The required power is exactly that of user 2, one more than that of user 1. The founder
        // himself has less and need not meet it.
        crowd.Found(0, "Closed", joinType: 1, power: 50_002);
        var id = crowd.Home(0)!;
        // Enough power does not open the door of a guild on request: joining directly gives 1.
        Assert.Equal(1, crowd.Call(2, "guilds-join", ("guildId", id)));
        Assert.Equal(506, crowd.Call(1, "guilds-addJoinRequest", ("guildId", id)));
        Assert.Null(crowd.Call(2, "guilds-addJoinRequest", ("guildId", id)));
        // Asking twice is no error.
        Assert.Null(crowd.Call(2, "guilds-addJoinRequest", ("guildId", id)));
        // User 3 has never asked, so there is nothing to accept.
        Assert.Equal(508, crowd.Call(0, "guilds-acceptJoinRequest", ("guildId", id), ("targetUserId", crowd[3])));
        Assert.Null(crowd.Call(0, "guilds-acceptJoinRequest", ("guildId", id), ("targetUserId", crowd[2])));
        var welcome = Assert.Single(Letters(2));
        Assert.Equal((id, 6, "Closed"), (crowd.Home(2), (int)welcome["type"]!, (string?)welcome["displayText"]));

        // Without an invitation this way in is closed as well.
        Assert.Equal(1, crowd.Call(1, "guilds-joinViaInvite", ("guildId", id)));
        Assert.Null(crowd.Call(0, "guilds-sendInvite", ("targetUserId", crowd[1])));
        // 512 means that the invitation is already out, 513 that the user is already a member.
        Assert.Equal((512, 513), (crowd.Call(0, "guilds-sendInvite", ("targetUserId", crowd[1])), crowd.Call(0, "guilds-sendInvite", ("targetUserId", crowd[2]))));
        // An invitation also outweighs the required power, for which user 1 was refused above.
        Assert.Null(crowd.Call(1, "guilds-joinViaInvite", ("guildId", id)));
        Assert.Equal((id, 11), (crowd.Home(1), (int)Assert.Single(Letters(1))["type"]!));

        List<JsonNode> Letters(int user) => crowd.World.Transact(() => crowd.World.Store.Children($"messages/{crowd[user]}")).ConvertAll(inboxMessage => inboxMessage.Parse());
    }

    /// <summary>
    /// Code 5 stands for a malformed field, 501 for a name that is taken, whatever its case, and
    /// 502 and 510 for a bad word in the name or the tag.
    /// </summary>
    [Theory]
    [InlineData("name", "name!", 5), InlineData("name", "TEST guild", 501), InlineData("name", "The idiot club", 502), InlineData("tag", "ab", 5), InlineData("tag", "SHIT", 510)]
    [InlineData("description", "a <b>", 5), InlineData("bannerColor", "red", 5), InlineData("regionId", "../", 5), InlineData("daysToAutoKick", 3, 5), InlineData("requiredPower", -1, 5)]
    public void A_form_is_checked_on_the_server_too(string field, object value, int code)
    {
        using var crowd = new Crowd(2);
        crowd.Found(0, "Test Guild");
        // Replaces a single field of a valid form, so the code can come only from that field.
        Assert.Equal(code, crowd.Call(1, "guilds-create", [.. Crowd.Form("Other").Select(entry => entry.Item1 == field ? (field, value) : entry)]));
        Assert.Null(crowd.Home(1));
    }

    [Fact]
    public void Each_task_counts_once_and_a_full_chest_begins_another()
    {
        using var crowd = new Crowd(1);
        // On request, so that no other player joins by himself and adds points to the exact counts
        // below.
        crowd.Found(0, "Busy", joinType: 1);
        // Has to lie close to the world's clock, because reports for days too far from it count
        // for nothing, as the loop below shows.
        var today = new DateTimeOffset(2026, 5, 4, 0, 0, 0, TimeSpan.Zero).ToUnixTimeMilliseconds();
        // Task 1 is named twice but counts once, so two points result. The repeated report adds
        // none and names the same chests, which lets a game whose answer was lost still learn
        // them.
        var first = Report(today, 0, 1, 1);
        var again = Report(today, 0, 1);
        Assert.Equal((2, 2), ((int)first["pointsTowardsCurrentChest"]!, (int)again["pointsTowardsCurrentChest"]!));
        Assert.Equal($"{first["affectedChestTimestamps"]}", $"{again["affectedChestTimestamps"]}");
        foreach (var days in (long[])[10, -9]) Assert.Equal(2, (int)Report(today + days * 86_400_000, 0)["pointsTowardsCurrentChest"]!);      // with a wrong clock
        for (var day = 1; day <= 9; day++)
        {
            // Moves the server's clock along with the reported day, so that each report is for the
            // current day.
            crowd.Pass(TimeSpan.FromDays(1));
            Report(today + day * 86_400_000L, [.. Enumerable.Range(0, 10)]);
        }
        var state = crowd.Ask(0, "guilds-activities-getState");
        // A chest is known by its start time, so a later one means that the first has become full.
        Assert.True((long)state["currentChestStartTimestamp"]! > (long)first["currentChestStartTimestamp"]!);

        JsonObject Report(long day, params int[] tasks) => crowd.Ask(0, "guilds-activities-reportCompleted", ("localDate", day), ("completedActivities", tasks));
    }

    /// In Auckland, where two midnights are only 23 hours apart when daylight saving time begins.
    [Fact]
    public void Where_clocks_go_forward_the_next_day_has_tasks_of_its_own()
    {
        using var crowd = new Crowd(1);
        crowd.Found(0, "Busy", joinType: 1);
        // Noon in UTC is midnight twelve hours further east. After the change the offset is
        // thirteen hours, so the next midnight comes 23 hours later.
        var noon = new DateTimeOffset(2026, 5, 3, 12, 0, 0, TimeSpan.Zero);
        Assert.Equal(1, Points(noon));
        crowd.Pass(TimeSpan.FromDays(1));
        // The same task 0 again: it brings a second point only if the server takes the two
        // midnights for different days.
        Assert.Equal(2, Points(noon.AddHours(23)));

        int Points(DateTimeOffset midnight) =>
            (int)crowd.Ask(0, "guilds-activities-reportCompleted", ("localDate", midnight.ToUnixTimeMilliseconds()), ("completedActivities", new[] { 0 }))["pointsTowardsCurrentChest"]!;
    }

    [Fact]
    public void Mates_get_their_gift_once_and_the_buyer_hears_at_every_call()
    {
        using var crowd = Guild(out _);
        // Both calls name the same purchase. The buyer gets an answer to each, two letters, but
        // the mates get one gift.
        for (var call = 0; call < 2; call++) crowd.Call(Leader, "guilds-shop-memberPurchasedDiamondGuildPack", ("purchaseId", "p1"), ("offerId", "client.guild.shop.diamonds.20"));
        // The stranger has no guild, so his letter tells of a failure, even though the purchase id
        // is already known.
        crowd.Call(Stranger, "guilds-shop-memberPurchasedDiamondGuildPack", ("purchaseId", "p1"), ("offerId", "client.guild.shop.diamonds.20"));
        Assert.Equal((2, 1, 1), (Letters(Leader).Count, Letters(Mate).Count, Letters(Stranger).Count));
        Assert.Equal((true, false), ((bool)Letters(Leader)[0]["guildShopMessageData"]!["isSuccess"]!, (bool)Letters(Stranger)[0]["guildShopMessageData"]!["isSuccess"]!));

        List<JsonNode> Letters(int user) => crowd.World.Transact(() => crowd.World.Store.Children($"messages/{crowd[user]}")).ConvertAll(inboxMessage => inboxMessage.Parse());
    }

    [Fact]
    public void A_chat_is_heard_by_its_members_only_as_long_as_they_are()
    {
        using var crowd = Guild(out var id);
        var path = $"chats/guilds/{id}";
        List<string?> heard = [];
        List<int> denials = [];
        // Follows only the latest line of the chat. An empty chat adds null, and an error ends up
        // in denials.
        crowd.Session(Mate).Listen(new(path, "time", LimitToLast: 1), value => heard.Add((string?)value.Children().LastOrDefault()?.Json), error => denials.Add(error.Code));
        Say(Leader, "First");
        Assert.Contains("First", heard[^1]);
        crowd.Call(Leader, "guilds-kickMember", ("guildId", id), ("userId", crowd[Mate]));
        Say(Leader, "Second");
        // The kick must end the running subscription too, not only forbid new ones; the listener
        // hears of it once, as a denial.
        Assert.DoesNotContain(heard, line => line?.Contains("Second") == true);
        Assert.Equal([CloudException.PermissionDenied], denials);
        Assert.Equal((402, 5), (Say(Leader, "You idiot"), Say(Leader, new string('a', 141))));
        // With "First" and "Second" these make five messages with no pause, and one more is too
        // many.
        for (var line = 0; line < 3; line++) Say(Leader, "More");
        Assert.Equal(405, Say(Leader, "Too much"));

        int? Say(int user, string text) => crowd.Call(user, "chats-addChatMessage", ("channel", "guilds"), ("group", id), ("text", text));
    }

    [Fact]
    public void A_board_keeps_the_ten_fastest_and_each_player_once()
    {
        using var crowd = new Crowd(2);
        var board = crowd.Ask(0, "stageLeaderboard-getLeaderboard", ("stageId", "DungeonStage-Wisdom-3"), ("difficulty", "Normal"));
        // A board nobody has posted to already has simulated entries.
        Assert.InRange(board["entries"]!.AsArray().Count, 6, 10);
        Assert.Equal(1, (int)Post(0, 900, "a")["rank"]!);
        Assert.Equal(1, (int)Post(1, 800, "b")["rank"]!);
        // Slower than the 900 that user 0 already has, so the old entry stays.
        Assert.False((bool)Post(0, 1000, "c")["posted"]!);
        // Counts the two users, each once; simulated entries are not that fast.
        Assert.Equal(2, (int)crowd.Ask(0, "stageLeaderboard-getLeaderboard", ("stageId", "DungeonStage-Wisdom-3"), ("difficulty", "Normal"))["entries"]!.AsArray().Count(entry => (long)entry!["timeMs"]! < 1000));
        // A campaign stage has no board.
        Assert.Equal(5, crowd.Call(0, "stageLeaderboard-getLeaderboard", ("stageId", "CampaignStage-E01-S03"), ("difficulty", "Normal")));

        // The characters and artifacts are JSON within strings. Each run has its own nonce.
        JsonObject Post(int user, int time, string nonce) => crowd.Ask(user, "stageLeaderboard-postRun", ("stageId", "DungeonStage-Wisdom-3"), ("difficulty", "Normal"),
            ("timeMs", time), ("turns", 3), ("power", 10), ("nonce", nonce), ("characters", new[] { """{ "baseId": 18 }""" }), ("artifacts", "[]"));
    }

    [Fact]
    public void The_team_of_a_simulated_player_on_a_board_stays_as_it_was()
    {
        using var crowd = new Crowd(1);
        (string, object?)[] stage = [("stageId", "DungeonStage-Wisdom-3"), ("difficulty", "Normal")];
        // No user has posted here, so the first entry belongs to a simulated player.
        var entry = crowd.Ask(0, "stageLeaderboard-getLeaderboard", stage)["entries"]![0]!;
        // Simulated players grow over time, but the board must show the team with which the run
        // was made: same power and same heroes in the same order.
        crowd.Pass(TimeSpan.FromDays(100));
        var team = crowd.Ask(0, "stageLeaderboard-getTeam", [.. stage, ("userId", (string)entry["userId"]!)])["team"]!;
        Assert.Equal((int)entry["power"]!, (int)team["power"]!);
        Assert.Equal(entry["heroes"]!.AsArray().Select(hero => (int)hero!["baseId"]!), team["characters"]!.AsArray().Select(hero => (int)hero!["extendedCharacter"]!["baseId"]!));
    }

    /// <summary>
    /// Founds an open guild, lets three users join and promotes one to officer; Stranger stays
    /// outside. The caller has to dispose of the Crowd.
    /// </summary>
    static Crowd Guild(out string id)
    {
        var crowd = new Crowd(5);
        crowd.Found(Leader, "Test");
        id = crowd.Home(Leader)!;
        foreach (var user in (int[])[Officer, Member, Mate])
        {
            // Gives each member a different time of joining, so that it is certain who inherits
            // the guild.
            crowd.Pass(TimeSpan.FromSeconds(1));
            crowd.Call(user, "guilds-join", ("guildId", id));
        }
        crowd.Call(Leader, "guilds-promoteMember", ("guildId", id), ("userId", crowd[Officer]));
        return crowd;
    }
}
