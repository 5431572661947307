/*
 * Checks when the daily calendar gives a reward, mostly by moving the household's clock and trying
 * to collect. Each test starts from a copy of the same save, in which the first day is already
 * collected. The tests cover midnight, clocks put forward and back, two full years of gifts,
 * seasons of the year and the unlocking of the first calendar.
 */
using Game.DailyCalendar;
using Game.Players;
using Game.Rewards;
using Tests.Players;
using Tests.Saves;
using Xunit;

namespace Tests.DailyCalendar;

public sealed class DailyCalendarTests : IDisposable
{
    /// <summary>
    /// Made once for all tests. Each household gets its own copy, so what one test collects stays
    /// out of the others.
    /// </summary>
    static readonly FakeDisk day1 = GrownPlayer.Disk(1);

    readonly Household home = new(day1.Copy(), content: RealContent.Tables);

    DailyCalendarUtils Calendars => home.Get<DailyCalendarUtils>();
    DailyCalendarData Relevant => Calendars.RelevantCalendar!;

    public void Dispose() => home.Dispose();

    /// Whether a reward is available after each change of the clock. The last one was collected at noon.
    [Theory]
    [InlineData("11:59", false)]
    [InlineData("12:00", true)]
    [InlineData("5.00:00", true)]
    [InlineData("-1.00:00", false)]
    public void Every_midnight_brings_one_gift(string later, bool hasNext)
    {
        // From noon, 11:59 more is still the same day and 12:00 is midnight. Five days away bring
        // one gift, not five, as the second attempt shows.
        home.Clock.Now += TimeSpan.Parse(later);
        Assert.Equal(hasNext, Collect());
        Assert.False(Collect());
        home.Clock.Now = new DateTime(2026, 5, 4, 12, 0, 0);
        Assert.False(Collect());
    }

    [Fact]
    public void A_clock_that_was_far_ahead_holds_it_up_for_a_day_at_most()
    {
        var today = home.Clock.Now;
        home.Clock.Now = today.AddYears(3);
        Assert.True(Collect());
        // The gift collected three years ahead must not block the calendar until then: only today
        // is lost, and tomorrow gives again.
        home.Clock.Now = today;
        Assert.False(Collect());
        home.Clock.Now = today.AddDays(1);
        Assert.True(Collect());
    }

    [Fact]
    public void A_clock_put_back_and_right_again_brings_no_second_gift()
    {
        home.Clock.Now = home.Clock.Now.AddDays(1);
        var today = home.Clock.Now;
        Assert.True(Collect());
        // Going back must not make the calendar forget the collected day, or the return to today
        // would bring a second gift.
        home.Clock.Now = today.AddDays(-3);
        Assert.False(Collect());
        home.Clock.Now = today;
        Assert.False(Collect());
        home.Clock.Now = today.AddDays(1);
        Assert.True(Collect());
    }

    /// Collects the rewards of two years. Each day has exactly one, and all promised heroes are given.
    [Fact]
    public void No_day_is_without_a_gift()
    {
        // Starts at 2 because the save has already collected day 1.
        for (var day = 2; day <= 730; day++)
        {
            home.Clock.Now = home.Clock.Now.AddDays(1);
            // Fetched again for each day, since the relevant calendar can change on the way, while
            // the day numbers run on to 730. The tile has to be read before collecting, while it
            // is still the current one.
            var calendar = Relevant;
            var tile = Calendars.QueryTile(calendar, Calendars.GetCollectibleRewardTileIndex(calendar));
            Assert.Equal((day, RewardTierState.Current), (tile.day, tile.state));
            Assert.True(Collect(), $"day {day}");
            Assert.False(Collect());
        }
        Assert.All(Calendars.Calendars, calendar => Assert.True(home.Player.HasCharacterInArmy(calendar.HeroBanner!.Hero), calendar.Name));
        Assert.Equal(730, Calendars.GetLastCalendarDayCollected());
    }

    /// <summary>
    /// Both ends belong to the season. If the end comes before the start in the year, as with 12/24
    /// to 1/6, the season is open from the start to the end of December and again from January to
    /// the end.
    /// </summary>
    [Theory]
    [InlineData(12, 1, 12, 31, "2026-12-31", true)]
    [InlineData(12, 1, 12, 31, "2027-01-01", false)]
    [InlineData(12, 24, 1, 6, "2026-01-06", true)]
    [InlineData(12, 24, 1, 6, "2026-12-24", true)]
    [InlineData(12, 24, 1, 6, "2026-01-07", false)]
    [InlineData(3, 10, 4, 5, "2026-04-06", false)]
    public void A_season_of_the_year_may_lie_around_the_new_year(int monthStart, int dayStart, int monthEnd, int dayEnd, string today, bool isOpen)
    {
        // Late in the evening, so that the last day has to count as a whole and not just its first
        // moment.
        home.Clock.Now = DateTime.Parse(today).AddHours(23);
        var season = new DailyCalendarDateRangeUnlockCondition { MonthStart = monthStart, DayStart = dayStart, MonthEnd = monthEnd, DayEnd = dayEnd };
        Assert.Equal(isOpen, season.IsUnlocked(Calendars));
    }

    /// On the first evening, the player sees enough new things.
    [Fact]
    public void The_first_calendar_waits_for_the_second_visit()
    {
        home.Player.data.sessionsCount = 1;
        Assert.False(Calendars.IsUnlocked(Calendars.Calendars[0]));
        home.Player.data.sessionsCount++;
        Assert.True(Calendars.IsUnlocked(Calendars.Calendars[0]));
    }

    /// <summary>
    /// Looks up the calendar at the clock's present time and returns false if nothing is due, so a
    /// second call on the same day tests for double gifts.
    /// </summary>
    bool Collect() => home.Get<DailyCalendarCollector>().TryCollect(Relevant);
}
