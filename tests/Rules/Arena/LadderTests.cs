/*
 * Checks the arithmetic behind the arena's ladder and the daily classes of a raid cycle: which
 * tier a score belongs to, when a score change crosses tiers, and which day and class a moment
 * falls on. Most cases call one calculation with fixed inputs. The last test runs a whole cycle
 * instead, moving a clock and stepping the frame loop while it notes the signals. Times are
 * written in UTC and converted by Local to the machine's time zone, because the calculations take
 * local times.
 */
using Engine;
using Game.Arena;
using Game.Characters;
using Infrastructure.Signals;
using Tests.Players;
using Xunit;

namespace Tests.Arena;

public sealed class LadderTests
{
    [Theory]
    [InlineData(-5, "Bronze1", "Bronze1")]
    [InlineData(99, "Bronze1", "Bronze2")]
    [InlineData(100, "Bronze2", "Bronze3")]
    [InlineData(599, "Bronze4", "Silver1")]
    [InlineData(9999, "Diamond", "Diamond")]
    public void A_score_stands_on_its_tier_and_below_the_next(int score, string current, string next)
    {
        using var home = new Household(new(), content: RealContent.Tables);
        // A tier begins at its lower bound: 99 is still Bronze1 and 100 is Bronze2. At the ends
        // both results are the same tier, so -5 gives Bronze1 twice and 9999 gives Diamond twice,
        // and neither is null.
        var (own, above) = home.Get<IRuzOriTierConfigProvider>().TierModels.GetPlayerTiers(score);
        Assert.Equal((current, next), ($"{own!.Type}", $"{above!.Type}"));
    }

    [Theory]
    [InlineData(99, 100, "(Bronze1, Bronze2)")]
    [InlineData(100, 99, "(Bronze2, Bronze1)")]
    [InlineData(100, 120, "")]
    [InlineData(9999, 599, "")]                                    // from the highest tier
    public void A_score_may_lead_into_another_tier(int oldScore, int newScore, string expected)
    {
        using var home = new Household(new(), content: RealContent.Tables);
        // The result is formatted as text, where null becomes an empty string. A change within
        // Bronze2, from 100 to 120, gives null, and so does a fall from the highest tier, although
        // 599 belongs to Bronze4.
        Assert.Equal(expected, $"{home.Get<IRuzOriTierConfigProvider>().TierModels.FindTierChange(oldScore, newScore)}");
    }

    [Theory]
    [InlineData("2026-01-08T00:00Z", 0, CharacterClasses.Faith)]
    [InlineData("2026-01-08T23:59Z", 0, CharacterClasses.Faith)]
    [InlineData("2026-01-09T00:00Z", 1, CharacterClasses.Force)]
    [InlineData("2026-01-14T12:00Z", 6, CharacterClasses.Wisdom)]
    [InlineData("2026-02-01T00:00Z", 6, CharacterClasses.Wisdom)]
    public void A_day_of_a_cycle_lasts_24_hours_and_has_its_class(string now, int day, CharacterClasses activeClass)
    {
        var start = Local("2026-01-08T00:00Z");
        var cycle = new EventModel(start, start.AddDays(7), [], 1) { DailyClasses = [0, 1, 2, 3, 0, 1, 2] };
        // The day index picks the class from DailyClasses: the 14th is index 6, whose entry 2 is
        // Wisdom. After the end the index stays at 6, so the 1st of February gives the same answer
        // instead of running past the list.
        Assert.Equal((day, activeClass), (cycle.DayIndex(Local(now)), cycle.ActiveClass(Local(now))));
    }

    /// <summary>
    /// Dividing 6.5 days by 7 would give about 80,229 seconds, but a full day of 86,400 is
    /// returned. Seven hours for 7 days do give 3,600 each. Zero days must return 0 instead of
    /// dividing by zero.
    /// </summary>
    [Theory]
    [InlineData(7 * 86400, 7, 86400)]
    [InlineData(6.5 * 86400, 7, 86400)]
    [InlineData(7 * 3600, 7, 3600)]
    [InlineData(0, 7, 0)]
    [InlineData(100, 0, 0)]
    public void Only_a_cycle_that_is_much_too_short_has_shorter_days(double seconds, int days, double length) =>
        Assert.Equal(length, TowersArenaCycleTiming.GetDayLengthSeconds(seconds, days));

    /// Daylight saving time begins in the night to the 29th of March.
    [Fact]
    public void A_day_keeps_its_length_when_the_clocks_change() =>
        Assert.Equal(TimeSpan.FromDays(1), TowersArenaCycleTiming.AddRealSeconds(Local("2026-03-28T12:00Z"), 86400).ToUniversalTime() - Local("2026-03-28T12:00Z").ToUniversalTime());

    [Fact]
    public async Task The_clock_turns_the_raids_to_the_next_class_and_ends_them()
    {
        using var day = new ArenaDay(isRaids: true);
        var (signals, told) = (day.Home.Get<IProjectContextSignalBus>(), new List<string>());
        signals.Subscribe<TowersArenaActiveClassChangedSignal>(turn => told.Add($"{(CharacterClasses)turn.activeClass}"));
        signals.Subscribe<TowersArenaHandleCycleEndedSignal>(_ => told.Add("over"));
        await day.Mode.Stats.UpdateStatsFromBackend();
        for (var passed = 0; passed < 7; passed++)
        {
            // The clock moves before the loop steps, because the step is what notices the new
            // time. Both signals write to one list, so their order is checked too: the end of the
            // cycle must be told before the next class, Valor.
            day.Home.Clock.Now = day.Home.Clock.Now.AddDays(1);
            day.Home.Get<FrameLoop>().Step(1);
        }
        Assert.Equal("Force Wisdom Valor Faith Force Wisdom over Valor", string.Join(' ', told));
    }

    static DateTime Local(string time) => DateTimeOffset.Parse(time).LocalDateTime;
}
