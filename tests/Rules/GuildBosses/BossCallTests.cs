/*
 * Plays days of guild bosses against a simulated server whose clock the tests move. The
 * constructor puts Member and Mate into one guild and leaves Stranger outside. A test sends
 * battles with Report, lets time go by with crowd.Pass and reads the outcome through State, Easy
 * or IsOpen, which ask the server afresh. The nonce identifies a report, so the same one twice
 * must count once, while the timestamp decides for which day and guild it counts.
 */
using System.Text.Json.Nodes;
using Infrastructure.Cloud;
using Tests.Society;
using Xunit;

namespace Tests.GuildBosses;

/// Tests for several real users who fight guild bosses on one server.
public sealed class BossCallTests : IDisposable
{
    /// <summary>
    /// Indices into the crowd; crowd[Mate] is the id by which the server knows him.
    /// </summary>
    const int Member = 0, Mate = 1, Stranger = 2;

    readonly Crowd crowd = new(3);

    /// <summary>
    /// xUnit makes a new instance for each case, so each begins with its own server and no damage
    /// done.
    /// </summary>
    public BossCallTests()
    {
        crowd.Found(Member, "Larks");
        crowd.Call(Mate, "guilds-join", ("guildId", crowd.Home(Member)));
    }

    public void Dispose() => crowd.Dispose();

    /// Who reports a battle against which boss on which day, and how much damage is counted.
    [Theory]
    [InlineData(Member, "easy", "spider", 0, 500)]
    [InlineData(Member, "easy", "spider", -1, 0)]
    [InlineData(Member, "easy", "spider", 3, 500)]
    [InlineData(Member, "easy", "deathrider", 0, 0)]
    [InlineData(Member, "normal", "spider", 0, 0)]
    [InlineData(Stranger, "easy", "spider", 0, 0)]
    public void A_battle_counts_once_for_the_day_and_the_guild_of_the_fighter(int user, string difficulty, string boss, int days, int displayedXp)
    {
        // Both reports have the same nonce, so at most 500 counts, not 1,000. A battle dated
        // yesterday adds nothing to today, while one dated three days ahead counts as today's.
        for (var i = 0; i < 2; i++) Report(user, 500, "first", difficulty, boss, days);
        Assert.Equal((displayedXp, displayedXp), Easy(Member, user));
        // Mate shares the guild's total but has no damage of his own.
        Assert.Equal((displayedXp, 0), Easy(Mate));
    }

    [Fact]
    public void Simulated_members_fight_about_as_often_whether_the_game_asks_every_ten_minutes_or_once_a_day()
    {
        // One step of 23 hours is the measure for 138 steps of ten minutes. If it gave 40 battles,
        // 30 to 53 would pass; Math.Max keeps a day without battles from passing.
        var battles = BattlesInADay(every: 23 * 60);
        Assert.InRange(BattlesInADay(every: 10), Math.Max(1, battles * 3 / 4), battles * 4 / 3);

        static int BattlesInADay(int every)
        {
            // Both runs use the same seed, so they start from the same world.
            using var crowd = new Crowd(1, seed: 5);
            var guild = crowd.Ask(0, "guilds-getGuildsForUser", ("joinType", 0))["items"]!.AsArray()
                .First(guild => (int)guild!["memberCount"]! is >= 10 and < 20 && (int)guild["requiredPower"]! <= 50_000)!;
            // Call returns null when the server agrees, otherwise an error code.
            Assert.Null(crowd.Call(0, "guilds-join", ("guildId", (string)guild["guildId"]!)));
            for (var minute = 0; minute < 23 * 60; minute += every)
            {
                crowd.Pass(TimeSpan.FromMinutes(every));
                // The answer is dropped; how often the question is asked is what differs between
                // the two runs.
                crowd.Ask(0, "guilds-boss-getCurrentCycleData", ("category", "DailyGuildBoss"));
            }
            var id = (string)crowd.Ask(0, "guilds-boss-getCurrentCycleData", ("category", "DailyGuildBoss"))["cycleData"]!["id"]!;
            // A battle spends one energy, so the energy summed over members and difficulties is
            // the number of battles.
            return ((string[])["easy", "normal", "hard", "brutal", "nightmare", "ultranightmare"]).Sum(difficulty =>
                crowd.Ask(0, "guilds-boss-getAttackerLog", ("category", "DailyGuildBoss"), ("cycleId", id), ("difficulty", difficulty))["attackers"]!.AsArray()
                    .Sum(attacker => (int)attacker!["totalEnergySpent"]!));
        }
    }

    [Fact]
    public void Mates_hear_of_each_blow_at_once_and_others_hear_nothing()
    {
        var (path, heard) = ($"guild-news/{crowd.Home(Mate)}", new List<int>());
        using var line = crowd.Session(Mate).Listen(path, news => heard.Add((int?)JsonNode.Parse(news.Json!)![$"{GuildNewsTopic.Bosses}"] ?? 0), _ => { });
        // The listener hears 0 when it joins, 1 after the first blow and 2 after the second; the
        // repeated nonce is no news.
        foreach (var nonce in (string[])["first", "first", "second"]) Report(Member, 500, nonce);
        Assert.Equal([0, 1, 2], heard);

        string? refusal = null;
        crowd.Session(Stranger).Listen(path, _ => { }, error => refusal = error.Message);
        Assert.Equal("Permission denied", refusal);
    }

    [Fact]
    public void Who_brings_a_boss_down_opens_the_next_difficulty_for_good()
    {
        Assert.False(IsOpen("Normal"));
        var first = Report(Member, int.MaxValue, "first");
        Assert.True((bool)first["didKill"]!);
        // The total already stands at the highest int, and a second such blow must leave it there
        // instead of overflowing.
        Report(Mate, int.MaxValue, "second");
        Assert.Equal((int.MaxValue, int.MaxValue), Easy(Mate));
        // Damage belongs to the day, but an unlocked difficulty to the lifetime data, so only the
        // damage is gone tomorrow.
        crowd.Pass(TimeSpan.FromDays(1));
        Assert.Equal((0, 0), Easy(Mate));
        Assert.True(IsOpen("Normal"));
        Assert.False(IsOpen("Hard"));

        var past = crowd.Ask(Mate, "guilds-boss-getCycleData", ("category", "DailyGuildBoss"), ("cycleId", (string)first["cycleId"]!));
        Assert.True((bool)past["bossDataPerType"]!["Spider"]!["Easy"]!["didKill"]!);
        Assert.True(IsOpenFor(Mate));

        crowd.Call(Mate, "guilds-leave", ("guildId", crowd.Home(Mate)));
        crowd.Pass(TimeSpan.FromDays(1));
        crowd.Found(Stranger, "Owls");
        Assert.Null(crowd.Call(Mate, "guilds-join", ("guildId", crowd.Home(Stranger))));
        // The same cycle id is asked for as before, but what the old guild has unlocked doesn't
        // follow Mate into the new one.
        Assert.False(IsOpenFor(Mate));

        bool IsOpenFor(int user) => (bool)crowd.Ask(user, "guilds-boss-getCycleData", ("category", "DailyGuildBoss"), ("cycleId", (string)first["cycleId"]!))
            ["lifetimeData"]!["bossDataPerType"]!["Spider"]!["Normal"]!["isUnlocked"]!;
    }

    /// The damage counts for the guild in which the battle was fought, and for the player himself, even in another guild.
    [Fact]
    public void A_report_that_comes_late_counts_for_the_guild_of_the_battle()
    {
        Report(Mate, 300, "first");
        // Kept before the clock moves on: this time lies before Mate's departure and ties the late
        // report to his old guild.
        var fought = crowd.Now;
        crowd.Pass(TimeSpan.FromMinutes(10));
        crowd.Call(Mate, "guilds-leave", ("guildId", crowd.Home(Mate)));
        crowd.Pass(TimeSpan.FromDays(2));
        crowd.Found(Stranger, "Owls");
        Assert.Null(crowd.Call(Mate, "guilds-join", ("guildId", crowd.Home(Stranger))));
        // The repeated nonce counts once, so 300 + 200 makes 500, not 700.
        for (var i = 0; i < 2; i++) Report(Mate, 200, "second", at: fought);
        Assert.Equal(500, Past(Member, "totalDamage"));
        Assert.Equal(0, Past(Stranger, "totalDamage"));
        Assert.Equal(500, Past(Mate, "playerTotalDamage"));

        // `checksum` is the name of the JSON field to read.
        int Past(int user, string checksum) => (int)crowd.Ask(user, "guilds-boss-getCycleData", ("category", "DailyGuildBoss"), ("cycleId", "day-1"))["bossDataPerType"]!["Spider"]!["Easy"]![checksum]!;
    }

    /// How many minutes after his removal the battle is reported, and the damage counted for both the guild and the player.
    [Theory]
    [InlineData(20, 500)]
    [InlineData(70, 300)]
    public void Who_is_removed_in_the_middle_of_a_battle_has_still_fought_it_for_the_guild(int minutes, int displayedXp)
    {
        Report(Mate, 300, "first");
        crowd.Pass(TimeSpan.FromMinutes(10));
        Assert.Null(crowd.Call(Member, "guilds-kickMember", ("guildId", crowd.Home(Member)), ("userId", crowd[Mate])));
        var inboxMessage = Assert.Single(crowd.World.Transact(() => crowd.World.Store.Children($"messages/{crowd[Mate]}"))).Parse();
        Assert.Equal(("Larks", "Guilds.Removed"), ((string)inboxMessage["displayText"]!, (string)inboxMessage["infoPath"]!));
        crowd.Pass(TimeSpan.FromMinutes(minutes));
        // The battle is dated now, after the removal. After 20 minutes 300 + 200 still counts,
        // after 70 the sum stays at 300, so the respite ends somewhere between.
        Assert.Equal(displayedXp, (int)Report(Mate, 200, "second")["playerTotalDamage"]!);
        Assert.Equal((displayedXp, 0), Easy(Member));
    }

    [Fact]
    public void A_boss_whom_the_new_guild_has_slain_counts_for_who_fights_for_it()
    {
        crowd.Found(Stranger, "Owls");
        Report(Stranger, int.MaxValue, "first");
        Report(Mate, 300, "second");
        crowd.Call(Mate, "guilds-leave", ("guildId", crowd.Home(Mate)));
        crowd.Pass(TimeSpan.FromHours(2));
        Assert.Null(crowd.Call(Mate, "guilds-join", ("guildId", crowd.Home(Stranger))));
        // Mate sees the new guild's total at once, but the kill only after his own first blow for
        // it.
        Assert.Equal((int.MaxValue, false), (Easy(Mate).Total, IsSlain()));
        Report(Mate, 1, "third");
        Assert.True(IsSlain());

        bool IsSlain() => (bool)State(Mate)["bossDataPerType"]!["Spider"]!["Easy"]!["didKill"]!;
    }

    [Fact]
    public void Only_the_guild_sees_who_has_fought_and_its_rows_add_up()
    {
        Report(Member, 300, "first");
        Report(Mate, 500, "second");
        Report(Mate, 100, "third");
        var cycle = (string)State(Member)["cycleData"]!["id"]!;
        // Sorted on both sides, so the order of the server's rows doesn't matter. Mate's two
        // battles share a row: 500 + 100 damage, 2 energy.
        var rows = Log(Member).Select(row => ((string)row!["userId"]!, (int)row["totalDamage"]!, (int)row["totalEnergySpent"]!)).Order();
        Assert.Equal(new[] { (crowd[Member], 300, 1), (crowd[Mate], 600, 2) }.Order(), rows);
        Assert.Equal(1, crowd.Call(Stranger, "guilds-boss-getAttackerLog", Which()));

        JsonArray Log(int user) => crowd.Ask(user, "guilds-boss-getAttackerLog", Which())["attackers"]!.AsArray();
        (string, object?)[] Which() => [("category", "DailyGuildBoss"), ("cycleId", cycle), ("bossType", "spider"), ("difficulty", "easy")];
    }

    /// The random contents of chests depend on this name, so they would be repeated.
    [Fact]
    public void No_cycle_has_the_name_of_another_though_the_clock_be_set_back()
    {
        HashSet<string> names = [];
        // Each step starts from the last: after 0, 1 and 1, the -2 leads back to the first day,
        // whose name is taken, and still a new one must come.
        foreach (var days in new[] { 0, 1, 1, -2, 1, 30, -30 })
        {
            crowd.Pass(TimeSpan.FromDays(days));
            foreach (var category in new[] { "DailyGuildBoss", "WeeklyGuildBoss" })
            {
                var cycle = crowd.Ask(Member, "guilds-boss-getCurrentCycleData", ("category", category))["cycleData"]!;
                // A cycle may be announced a day (86,400,000 ms) before it starts, and stays until
                // its end or its removal, whichever is later.
                Assert.True((long)cycle["startTime"]! <= crowd.Now + 86_400_000 && crowd.Now < Math.Max((long)cycle["endTime"]!, (long)cycle["removalTime"]!));
                // A known name is excused only for the weekly boss and a step of less than seven
                // days, when the same cycle may still be running.
                Assert.True(names.Add((string)cycle["id"]!) || category == "WeeklyGuildBoss" && Math.Abs(days) < 7);
            }
        }
    }

    /// <summary>
    /// `at` sets the battle's time outright and overrides `days`, which counts from now. A new
    /// battle needs a new nonce, or it is taken for a repetition.
    /// </summary>
    JsonObject Report(int user, int damage, string nonce, string difficulty = "easy", string boss = "spider", int days = 0, long? at = null) => crowd.Ask(user, "guilds-boss-reportBattle",
        ("category", "DailyGuildBoss"), ("bossType", boss), ("difficulty", difficulty), ("damage", damage), ("nonce", nonce), ("timestamp", at ?? crowd.Now + days * 86_400_000L),
        ("power", 100), ("characters", Array.Empty<string>()));

    /// Today's damage by the whole guild, and by one member.
    (int Total, int Own) Easy(int user, int? fighter = null)
    {
        // An answer holds only the asker's own playerTotalDamage, so another fighter's share is
        // read from his own answer.
        var easy = State(user)["bossDataPerType"]!["Spider"]!["Easy"]!;
        return ((int)easy["totalDamage"]!, fighter is { } other && other != user ? (int)State(other)["bossDataPerType"]!["Spider"]!["Easy"]!["playerTotalDamage"]! : (int)easy["playerTotalDamage"]!);
    }

    bool IsOpen(string difficulty) => (bool)State(Member)["lifetimeData"]!["bossDataPerType"]!["Spider"]![difficulty]!["isUnlocked"]!;

    JsonObject State(int user) => crowd.Ask(user, "guilds-boss-getCurrentCycleData", ("category", "DailyGuildBoss"));
}
