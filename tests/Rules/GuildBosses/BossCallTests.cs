using System.Text.Json.Nodes;
using Tests.Society;
using Xunit;

namespace Tests.GuildBosses;

/// Several real users against the bosses of the guilds, on one server.
public sealed class BossCallTests : IDisposable
{
    const int Member = 0, Mate = 1, Stranger = 2;

    readonly Crowd crowd = new(3);

    public BossCallTests()
    {
        crowd.Found(Member, "Larks");
        crowd.Call(Mate, "guilds-join", ("guildId", crowd.Home(Member)));
    }

    public void Dispose() => crowd.Dispose();

    /// Whoever hits, when, and what counts of it.
    [Theory]
    [InlineData(Member, "easy", "spider", 0, 500)]
    [InlineData(Member, "easy", "spider", -1, 0)]
    [InlineData(Member, "easy", "deathrider", 0, 0)]
    [InlineData(Member, "normal", "spider", 0, 0)]
    [InlineData(Stranger, "easy", "spider", 0, 0)]
    public void A_battle_counts_once_for_the_day_and_the_guild_of_the_fighter(int user, string difficulty, string boss, int days, int counted)
    {
        for (var i = 0; i < 2; i++) Report(user, 500, "first", difficulty, boss, days);
        Assert.Equal((counted, counted), Easy(Member, user));
        Assert.Equal((counted, 0), Easy(Mate));
    }

    [Fact]
    public void Who_brings_a_boss_down_opens_the_next_difficulty_for_good()
    {
        Assert.False(IsOpen("Normal"));
        var first = Report(Member, int.MaxValue, "first");
        Assert.True((bool)first["didKill"]!);
        Report(Mate, int.MaxValue, "second");
        Assert.Equal((int.MaxValue, int.MaxValue), Easy(Mate));
        crowd.Pass(TimeSpan.FromDays(1));
        Assert.Equal((0, 0), Easy(Mate));
        Assert.True(IsOpen("Normal"));
        Assert.False(IsOpen("Hard"));

        var past = crowd.Ask(Mate, "guilds-boss-getCycleData", ("category", "DailyGuildBoss"), ("cycleId", (string)first["cycleId"]!));
        Assert.True((bool)past["bossDataPerType"]!["Spider"]!["Easy"]!["didKill"]!);
    }

    /// Chests are drawn by it: with the same one they would come again.
    [Fact]
    public void No_cycle_has_the_name_of_another_though_the_clock_be_set_back()
    {
        HashSet<string> names = [];
        foreach (var days in new[] { 0, 1, 1, -2, 1, 30, -30 })
        {
            crowd.Pass(TimeSpan.FromDays(days));
            foreach (var category in new[] { "DailyGuildBoss", "WeeklyGuildBoss" })
            {
                var cycle = crowd.Ask(Member, "guilds-boss-getCurrentCycleData", ("category", category))["cycleData"]!;
                Assert.True((long)cycle["startTime"]! <= crowd.Now + 86_400_000 && crowd.Now < Math.Max((long)cycle["endTime"]!, (long)cycle["removalTime"]!));
                Assert.True(names.Add((string)cycle["id"]!) || category == "WeeklyGuildBoss" && Math.Abs(days) < 7);
            }
        }
    }

    JsonObject Report(int user, int damage, string nonce, string difficulty = "easy", string boss = "spider", int days = 0) => crowd.Ask(user, "guilds-boss-reportBattle",
        ("category", "DailyGuildBoss"), ("bossType", boss), ("difficulty", difficulty), ("damage", damage), ("nonce", nonce), ("timestamp", crowd.Now + days * 86_400_000L),
        ("power", 100), ("characters", Array.Empty<string>()));

    /// What all have dealt today, and the fighter himself.
    (int Total, int Own) Easy(int user, int? fighter = null)
    {
        var easy = State(user)["bossDataPerType"]!["Spider"]!["Easy"]!;
        return ((int)easy["totalDamage"]!, fighter is { } other && other != user ? (int)State(other)["bossDataPerType"]!["Spider"]!["Easy"]!["playerTotalDamage"]! : (int)easy["playerTotalDamage"]!);
    }

    bool IsOpen(string difficulty) => (bool)State(Member)["lifetimeData"]!["bossDataPerType"]!["Spider"]![difficulty]!["isUnlocked"]!;

    JsonObject State(int user) => crowd.Ask(user, "guilds-boss-getCurrentCycleData", ("category", "DailyGuildBoss"));
}
