using Infrastructure.Clocks;
using Xunit;

namespace Tests.Infrastructure;

public sealed class ClockTests : IDisposable
{
    static readonly DateTime monday = new(2030, 1, 7, 12, 0, 0, DateTimeKind.Local);
    readonly FixedClock clock = new() { Now = monday };
    readonly IDisposable scope;

    public ClockTests() => scope = GameClock.Replace(clock);

    public void Dispose() => scope.Dispose();

    [Fact]
    public void A_timestamp_is_a_moment_of_the_players_day()
    {
        Assert.Equal(monday, monday.AddMilliseconds(999).toRoundedTimestamp().localTimeFromTimestamp());
        Assert.Equal(monday, monday.Ticks.localTimeFromTimestamp());
        Assert.Equal(0, 0L.toTimestamp());
        Assert.Equal(monday.toTimestamp(), monday.ToUniversalTime().toTimestamp());
    }

    [Fact]
    public void No_timestamp_is_past_and_the_present_is_neither()
    {
        var now = monday.toTimestamp();
        Assert.Equal((true, false), (0L.isInPast(), 0L.isInFuture()));
        Assert.Equal((false, false), (now.isInPast(), now.isInFuture()));
        clock.Now = monday.AddMilliseconds(-400);
        Assert.False(now.IsInPastOrEqual(clock));
        clock.Now = monday.AddMilliseconds(400);
        Assert.True((now + 900).IsInPastOrEqual(clock));
    }

    [Theory]
    [InlineData(10.5, 10, -10)]
    [InlineData(11.5, 12, -12)]
    [InlineData(-3, 0, 3)]
    public void Seconds_round_to_the_even_neighbour(double ahead, int until, int since)
    {
        var moment = monday.AddSeconds(ahead).toTimestamp();
        Assert.Equal((until, since), (moment.LocalSecondsUntilTimestamp(), moment.LocalSecondsSinceTimestamp()));
    }

    [Theory]
    [InlineData(1, 0, 10, "2030-01-08 00:00")]
    [InlineData(1, 12, 10, "2030-01-08 12:00")]
    [InlineData(7, 0, 10, "2030-01-10 00:00")]
    [InlineData(7, 0, 2, "2030-01-09 00:00")]
    [InlineData(7, 15, 2, "2030-01-09 12:00")]
    public void A_period_ends_inside_its_cycle(int days, int hour, int cycleEnd, string expected)
    {
        var end = DateTimeUtils.UpdateToEndOfNextPeriod(clock, monday.AddDays(cycleEnd).toTimestamp(), days, hour);
        Assert.Equal(expected, $"{end.localTimeFromTimestamp():yyyy-MM-dd HH:mm}");
    }

    [Theory]
    [InlineData(28, 7, "4 0 0 1 3 4")]
    [InlineData(28, 1, "28 1 6 7 27 28")]
    public void Periods_of_a_cycle_are_counted(int cycle, int resolution, string expected)
    {
        var daysLeft = new[] { cycle, cycle - 1, cycle - 6, cycle - 7, 1, 0 };
        Assert.Equal(expected, string.Join(' ', daysLeft.Select(days => DateTimeUtils.GetPeriodIndexRelativeToEndDate(clock, monday.AddDays(days), cycle, resolution))));
    }

    [Fact]
    public void A_week_starts_where_it_is_told_to()
    {
        Assert.Equal(monday.Date.AddDays(-1), monday.StartOfWeek(DayOfWeek.Sunday));
        Assert.Equal(monday.Date.AddDays(-6), monday.StartOfWeek(DayOfWeek.Tuesday));
        Assert.Equal(monday.Date, monday.StartOfWeek(DayOfWeek.Monday));
    }
}
