/*
 * Moves a Crowd, a server world with a few real users, through time and checks what the simulated
 * players do: joining, answering, chatting and growing. A test calls server functions as a user,
 * lets time pass and then reads the store or asks the server again. Live moves the clock and runs
 * the simulation once, so one long step and many short ones are different cases. Call returns null
 * when the server accepts, Ask returns the answer, and Home returns the user's guild or null.
 */
using System.Text.Json.Nodes;
using Backend.Store;
using Backend.Users;
using Infrastructure.Localization;
using Xunit;

namespace Tests.Society;

/// Tests for what simulated players do with real users and over time.
public sealed class LifeTests
{
    [Fact]
    public void A_request_is_answered_by_letter_within_ten_minutes()
    {
        using var crowd = new Crowd(1);
        var guild = crowd.Ask(0, "guilds-getGuildsForUser", ("joinType", 1), ("offset", 0))["items"]![0]!;
        Assert.Null(crowd.Call(0, "guilds-addJoinRequest", ("guildId", (string)guild["guildId"]!)));
        // After 59 seconds the request must still be open, so that the answer does not come at
        // once.
        Live(crowd, TimeSpan.FromSeconds(59));
        Assert.Null(crowd.Home(0));
        Live(crowd, TimeSpan.FromMinutes(10));
        Assert.Equal((string?)guild["guildId"], crowd.Home(0));
    }

    [Theory, InlineData(18, 27_000), InlineData(40, 243_000), InlineData(80, 459_000)]       // on days 7, 30 and 180
    public void A_founder_is_not_alone_for_long(int level, int power)
    {
        using var crowd = new Crowd(1);
        crowd.Call(0, "users-login", ("power", power), ("playerLevel", level));
        // The power given here is the least that members need, which is checked again after a
        // week.
        crowd.Found(0, "Fresh", power: 1000);
        Live(crowd, TimeSpan.FromMinutes(10));
        Assert.Equal(2, Members().Count);
        // Single also fails if more than one other member has joined.
        var first = crowd.Read($"{UserRecords.Full}/{Members().Select(member => (string)member!["userId"]!).Single(member => member != crowd[0])}")!;
        Assert.InRange((int)first["playerLevel"]!, level - 4, level + 4);
        Assert.InRange((long)first["lastSeenTime"]!, crowd.Now - 10 * 60_000, crowd.Now);
        Assert.All(Said(crowd, crowd.Home(0)!), line => Assert.Contains("joined", line));      // they don't refer to earlier days or to the founder
        // The week is lived in steps of a day, so the simulation runs seven times and not once for
        // the whole time.
        for (var day = 0; day < 7; day++) Live(crowd, TimeSpan.FromDays(1));
        Assert.InRange(Members().Count, 14, 18);
        Assert.All(Members(), member => Assert.True((int)member!["power"]! >= 1000));
        var said = Said(crowd, crowd.Home(0)!);                   // messages of the night come before those of the morning
        // The newest line comes first here: the last two messages tell of someone joining, and the
        // one before them does not.
        Assert.Equal([true, true, false], said.AsEnumerable().Reverse().Select(line => line.Contains("joined")).Take(3));

        JsonArray Members() => crowd.Ask(0, "guilds-getExtendedData", ("guildId", crowd.Home(0)))["members"]!.AsArray();
    }

    [Fact]
    public void Whoever_asks_to_join_was_just_there()
    {
        using var crowd = new Crowd(1);
        Assert.Null(crowd.Found(0, "Picky", joinType: 1));
        Live(crowd, TimeSpan.FromMinutes(10));
        // The keys under this node are the ids of the users who ask, so they lead straight to
        // their records.
        var requests = $"guild-requests/{crowd.Home(0)}";
        var asking = crowd.World.Transact(() => crowd.World.Store.Children(requests)).Select(request => request.Key).ToList();
        Assert.NotEmpty(asking);
        Assert.All(asking, userId => Assert.InRange((long)crowd.Read($"{UserRecords.Full}/{userId}")!["lastSeenTime"]!, crowd.Now - 10 * 60_000, crowd.Now));
    }

    [Fact]
    public void A_founder_is_not_alone_because_the_clock_once_stood_ahead()
    {
        using var crowd = new Crowd(1);
        Live(crowd, TimeSpan.FromDays(3));
        Assert.Null(crowd.Found(0, "Early"));
        Assert.Null(crowd.Call(0, "chats-postRecruitingMessage"));
        // The guild and the first message now carry times three days ahead. The second message
        // must still be accepted and mates must come within minutes, not only when the clock has
        // caught up.
        Live(crowd, TimeSpan.FromDays(-3));
        Assert.Null(crowd.Call(0, "chats-postRecruitingMessage"));
        Live(crowd, TimeSpan.FromMinutes(10));
        Assert.InRange((int)crowd.Ask(0, "guilds-getBaseData", ("guildId", crowd.Home(0)))["memberCount"]!, 2, 5);
    }

    [Fact]
    public void A_small_guild_is_lively_two_weeks_after_a_real_player_joins()
    {
        using var crowd = new Crowd(1);
        // Up to 100 guilds are searched for one with fewer than 6 members and a low required
        // power; First throws if there is none.
        var small = Enumerable.Range(0, 5).SelectMany(page => crowd.Ask(0, "guilds-getGuildsForUser", ("joinType", 0), ("offset", 20 * page))["items"]!.AsArray())
            .First(guild => (int)guild!["memberCount"]! < 6 && (int)guild["requiredPower"]! < 50_000)!;
        Assert.Null(crowd.Call(0, "guilds-join", ("guildId", (string)small["guildId"]!)));
        // The two weeks pass in a single step, so one run of the simulation must make up for all
        // of them.
        Live(crowd, TimeSpan.FromDays(14));
        Assert.InRange((int)crowd.Ask(0, "guilds-getBaseData", ("guildId", crowd.Home(0)))["memberCount"]!, 16, 20);
    }

    [Fact]
    public void Mates_greet_a_newcomer_and_share_what_they_buy()
    {
        using var crowd = new Crowd(1);
        var lively = (string)crowd.Ask(0, "guilds-getGuildsForUser", ("joinType", 0), ("offset", 0))["items"]![0]!["guildId"]!;
        crowd.Call(0, "guilds-join", ("guildId", lively));
        Live(crowd, TimeSpan.FromMinutes(5));
        // The second run finds the welcome of the first already in the chat and must not add
        // another.
        Live(crowd, TimeSpan.FromMinutes(5));
        var said = Said(crowd, lively);
        var expectedMembers = said.FindIndex(line => line.Contains("User 0 has joined"));
        // One to three lines stand before the news of the joining, and exactly one, the welcome,
        // comes after it.
        Assert.InRange(expectedMembers, 1, 3);
        Assert.Contains("Welcome, User 0", Assert.Single(said.Skip(expectedMembers + 1)));
        for (var day = 0; day < 14; day++) Live(crowd, TimeSpan.FromDays(1));
        // In 14 days at least one letter arrives, and on average no more than one a day.
        Assert.InRange(crowd.World.Transact(() => crowd.World.Store.Children($"messages/{crowd[0]}")).Count, 1, 14);
        Assert.InRange(crowd.World.Transact(() => crowd.World.Store.Children($"chats/guilds/{lively}"))
            .Count(line => line.Json.Contains("chest is full") || line.Json.Contains("Another chest!") || line.Json.Contains("Chest time!")), 2, 14);
    }

    [Fact]
    public void A_mate_answers_a_question_once()
    {
        using var crowd = new Crowd(1);
        var lively = (string)crowd.Ask(0, "guilds-getGuildsForUser", ("joinType", 0), ("offset", 0))["items"]![0]!["guildId"]!;
        crowd.Call(0, "guilds-join", ("guildId", lively));
        // Two of the three texts are about the chest, yet the explanation may come only once, also
        // over two runs of the simulation.
        foreach (var text in (string[])["How do we fill our chest?", "My chest is empty.", "How are you?"])
            Assert.Null(crowd.Call(0, "chats-addChatMessage", ("channel", "guilds"), ("group", lively), ("text", text)));
        Live(crowd, TimeSpan.FromMinutes(5));
        Live(crowd, TimeSpan.FromMinutes(5));
        Assert.Single(Said(crowd, lively), line => line.Contains("brings it one point"));
    }

    [Fact]
    public void A_guild_outlives_the_leaving_of_its_founder()
    {
        using var crowd = new Crowd(1);
        Assert.Null(crowd.Found(0, "Left behind"));
        var guild = crowd.Home(0)!;
        // Mates need time to join first, since the guild can go on only with members who stay.
        Live(crowd, TimeSpan.FromDays(1));
        Assert.Null(crowd.Call(0, "guilds-leave"));
        Live(crowd, TimeSpan.FromDays(3));
        Assert.InRange((int)crowd.Ask(0, "guilds-getBaseData", ("guildId", guild))["memberCount"]!, 1, 20);
    }

    [Fact]
    public void Nobody_gets_weaker_whatever_the_clock_does()
    {
        using var crowd = new Crowd(1);
        Live(crowd, TimeSpan.Zero);
        var before = Look();
        // Counted from the start, the clock stands at day 3, -397, -395, -395 and -365, so after
        // the first step it never reaches its highest point again. Levels and power must not fall
        // in any of these steps.
        foreach (var days in (int[])[3, -400, 2, 0, 30])
        {
            Live(crowd, TimeSpan.FromDays(days));
            var after = Look();
            Assert.All(before.Zip(after), pair => Assert.True(pair.First.Level <= pair.Second.Level && pair.First.Power <= pair.Second.Power));
            before = after;
        }

        // The numbers 0, 15, 30 up to 885 give the same 60 players in the same order each time, so
        // that Zip compares each player with their own earlier state.
        List<(int Level, int Power)> Look() => [.. Enumerable.Range(0, 60).Select(number => crowd.Session(0).Read($"{UserRecords.Public}/lord-{number * 15}").Json!)
            .Select(json => JsonNode.Parse(json)!).Select(record => ((int)record["playerLevel"]!, (int)record["totalArmyPower"]!))];
    }

    [Fact]
    public void The_world_talks_and_never_says_a_line_twice_in_a_day()
    {
        using var crowd = new Crowd(1);
        for (var hour = 0; hour < 24; hour++) Live(crowd, TimeSpan.FromHours(1));
        // The clock goes back 166 minutes and then lives through them a second time, which must
        // not repeat any line.
        Live(crowd, TimeSpan.FromMinutes(-166));
        Live(crowd, TimeSpan.FromMinutes(166));
        // The key of a message is its time in milliseconds, and dividing it by the length of a day
        // gives the number of the day. The pairs of day and text must be distinct, so a text may
        // return on another day.
        var lines = crowd.World.Transact(() => crowd.World.Store.Children("chats/global/main"))
            .FindAll(line => !line.Json.Contains("guildName")).ConvertAll(line => (Day: long.Parse(line.Key) / (long)TimeSpan.FromDays(1).TotalMilliseconds, Text: (string)line.Parse()["text"]!));
        Assert.InRange(lines.Count, 90, 120);
        Assert.Distinct(lines);
    }

    [Fact]
    public void The_world_goes_on_talking_after_a_clock_that_stood_ahead()
    {
        using var crowd = new Crowd(1);
        Live(crowd, TimeSpan.FromDays(30));
        var last = Lines()[^1].Key;
        // This leads back to 14 minutes after the start, while the chat already holds lines from
        // 30 days later.
        Live(crowd, TimeSpan.FromMinutes(14 - 30 * 24 * 60));
        Live(crowd, TimeSpan.FromHours(3));
        // Children come in the order of their keys, so new lines are counted only if they stand
        // behind the last one from the time ahead, although the clock is now earlier.
        Assert.InRange(Lines().SkipWhile(line => line.Key != last).Skip(1).Count(line => !line.Json.Contains("guildName")), 10, 14);

        List<Child> Lines() => crowd.World.Transact(() => crowd.World.Store.Children("chats/global/main"));
    }

    [Fact]
    public void The_world_speaks_the_language_of_who_came_last_also_when_that_player_chooses_another()
    {
        using var crowd = new Crowd(1);
        crowd.Call(0, "users-login", ("langCode", "fr"));
        // Another function than the login reports the new language here, and it must count as
        // well.
        crowd.Call(0, "users-logEnergyUsage", ("langCode", "de"));
        Live(crowd, TimeSpan.FromHours(2));
        // The texts are replaced for the whole process, so they must be put back at the end of the
        // test, which using does.
        using var german = Texts.Replace(GameLanguages.German);
        // The lines are numbered from 1 and read until the first number without a translation, so
        // a gap in the numbers would end the set early.
        var known = Enumerable.Range(1, 1000).Select(number => $"WorldChat.Line{number}".TryTranslate()).TakeWhile(line => line != null).ToHashSet();
        var said = crowd.World.Transact(() => crowd.World.Store.Children("chats/global/main")).FindAll(line => !line.Json.Contains("guildName"));
        Assert.NotEmpty(said);
        Assert.All(said, line => Assert.Contains((string)line.Parse()["text"]!, known));
    }

    /// Random calls of five real users over time.
    [Theory, InlineData(1), InlineData(2), InlineData(3)]
    public void Guilds_and_records_always_agree(int seed)
    {
        using var crowd = new Crowd(5);
        // The seed makes a failure repeatable, and the message of each check names the seed and
        // the step.
        var random = new Random(seed);
        string[] functions = ["guilds-create", "guilds-join", "guilds-addJoinRequest", "guilds-acceptJoinRequest", "guilds-sendInvite", "guilds-joinViaInvite", "guilds-kickMember",
            "guilds-promoteMember", "guilds-demoteMember", "guilds-leave", "guilds-update", "guilds-activities-getState"];
        for (var step = 0; step < 400; step++)
        {
            var (user, other) = (random.Next(5), crowd[random.Next(5)]);
            var guild = crowd.Home(random.Next(5)) ?? $"banner-{random.Next(100)}";
            // Many of these random calls are refused, so their results are ignored. What counts is
            // that guilds and records agree whatever was accepted.
            crowd.Call(user, functions[random.Next(functions.Length)],
                [("guildId", guild), ("userId", other), ("targetUserId", other), .. Crowd.Form($"Guild {random.Next(6)}", joinType: random.Next(2))]);
            // About every fourth step moves the clock, from an hour back to more than a day
            // forward.
            if (random.Next(4) == 0) crowd.Pass(TimeSpan.FromMinutes(random.Next(-60, 2000)));
            if (step % 20 == 0) Check($"seed {seed}, step {step}");
        }

        // Checks the rules that must hold after any sequence of calls: nobody is in two guilds, a
        // guild has at most 20 members and exactly one of rank 1, and each member's record names
        // the same guild, rank and tag as the guild itself.
        void Check(string when)
        {
            var guilds = crowd.World.Transact(() => crowd.World.Store.Children("guilds")).ConvertAll(child => child.Parse());
            var members = guilds.SelectMany(guild => guild["members"]!.AsObject().Select(member => (Guild: guild, Id: member.Key, Rank: (int)member.Value!["rank"]!))).ToList();
            Assert.True(members.DistinctBy(member => member.Id).Count() == members.Count, when);
            Assert.All(guilds, guild => Assert.True(guild["members"]!.AsObject() is { Count: <= 20 } all && all.Count(member => (int)member.Value!["rank"]! == 1) == 1, when));
            foreach (var (guild, id, rank) in members)
            {
                var record = crowd.Read($"{UserRecords.Full}/{id}")!;
                Assert.True(((string?)record["guild"]!["guildId"], (int)record["guild"]!["rank"]!, (string?)record["guildTag"]) == ((string?)guild["guildId"], rank, (string?)guild["tag"]), when);
            }
            // This is the opposite direction: a user whose record names a guild must also be
            // listed there.
            for (var user = 0; user < 5; user++) Assert.True(crowd.Home(user) is not { } ownGuildId || members.Exists(member => member.Id == crowd[user] && (string?)member.Guild["guildId"] == ownGuildId), when);
        }
    }

    static List<string> Said(Crowd crowd, string guild) => crowd.World.Transact(() => crowd.World.Store.Children($"chats/guilds/{guild}")).ConvertAll(line => (string)line.Parse()["text"]!);

    static void Live(Crowd crowd, TimeSpan time)
    {
        // The clock must move first, because the simulation acts up to the current time.
        crowd.Pass(time);
        crowd.World.SimulatePlayers();
    }

    [Fact]
    public void A_refused_call_does_not_undo_what_the_simulated_players_have_done()
    {
        using var crowd = new Crowd(1, seed: 5);
        // Only the clock moves here, without a run of the simulation. The next call makes up for
        // the three days itself, and this progress must remain although the call is refused.
        crowd.Pass(TimeSpan.FromDays(3));
        Assert.NotNull(crowd.Call(0, "guilds-join", ("guildId", "none")));
        Assert.Equal(3, (int)crowd.Read("world/society")!["day"]!);
    }

    [Fact]
    public void A_deleted_account_stays_on_no_list_of_guilds_and_events()
    {
        using var crowd = new Crowd(2);
        crowd.Found(0, "Larks");
        var (id, guildId) = (crowd[1], crowd.Home(0)!);
        crowd.Ask(1, "guilds-join", ("guildId", guildId));
        crowd.Ask(1, "events-getEventsData", ("langCode", "en"));
        crowd.Ask(1, "guilds-leave");
        // The user's id is still listed in both places after leaving the guild, so the deletion
        // really has something to remove.
        Assert.Equal((true, true), (IsListed($"guilds"), IsListed("event-groups")));
        crowd.Session(1).DeleteAccount();
        Assert.Equal((false, false), (IsListed($"guilds"), IsListed("event-groups")));

        // Looks at the children of the node itself and of each parent below it, and searches their
        // whole JSON text, so the id is found wherever it stands in an entry.
        bool IsListed(string node) => crowd.World.Store.ParentsIn(node).Select(parent => $"{node}/{parent}").Append(node)
            .Any(parent => crowd.World.Store.Children(parent).Exists(child => child.Json.Contains(id)));
    }
}
