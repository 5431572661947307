using Xunit;

namespace Tests.Society;

/// Tests for actions that are reported after the end of their day or event, and for wrong times in reports.
public sealed class LateReportTests
{
    const long Hour = 60 * 60 * 1000;

    /// A server accepts reports for an hour. A local world has the same clock as the game.
    [Theory]
    [InlineData(1, -.3, .5, true)]
    [InlineData(1, -.5, 1.5, false)]
    [InlineData(1, -200, 1.5, false)]
    [InlineData(1, 30, 1.5, false)]
    [InlineData(7 * 24, -.5, 20, true)]
    public void It_counts_there_only_when_it_comes_soon(double timeout, double fought, double told, bool isInTime)
    {
        using var crowd = new Crowd(1, limits: new() { ReportGracePeriod = TimeSpan.FromHours(timeout) });
        crowd.Found(0, "Larks");
        crowd.Pass(TimeSpan.FromDays(1));
        var common = crowd.Ask(0, "events-getEventsData")["events"]!.AsArray().First(one => one!["guild"] != null)!;
        var end = (long)common["endTime"]!;
        crowd.Pass(TimeSpan.FromMilliseconds(end - crowd.Now - Hour));
        var yesterday = Cycle();
        crowd.Pass(TimeSpan.FromHours(1 + told));
        var today = Cycle();

        Report("first");
        Assert.Equal(isInTime ? (300, 0, 40) : (0, 300, 0), (Dealt(yesterday), Dealt(today), Given()));
        crowd.Pass(TimeSpan.FromHours(24));
        Report("first");                                          // the answer was lost, and the game was closed
        Assert.Equal((300, 0), (Dealt(yesterday) + Dealt(today), Dealt(Cycle())));

        string Cycle() => (string)crowd.Ask(0, "guilds-boss-getCurrentCycleData", ("category", "DailyGuildBoss"))["cycleData"]!["id"]!;

        int Dealt(string cycle) =>
            (int)crowd.Ask(0, "guilds-boss-getCycleData", ("category", "DailyGuildBoss"), ("cycleId", cycle))["bossDataPerType"]!["Spider"]!["Easy"]!["playerTotalDamage"]!;

        int Given() => (int)crowd.Ask(0, "guilds-events-getProgress", ("eventId", (string)common["id"]!))["myContribution"]!;

        void Report(string nonce)
        {
            crowd.Ask(0, "guilds-boss-reportBattle", ("category", "DailyGuildBoss"), ("bossType", "spider"), ("difficulty", "easy"), ("damage", 300), ("nonce", nonce),
                ("timestamp", end + (long)(fought * Hour)), ("power", 100), ("characters", Array.Empty<string>()));
            crowd.Ask(0, "guilds-events-reportPoints", ("eventId", (string)common["id"]!), ("guildId", crowd.Home(0)), ("contributionTotal", 40), ("origin", "PendingRetry"));
        }
    }
}
