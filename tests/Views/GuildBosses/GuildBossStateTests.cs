/*
 * Checks the state and the remaining time that a boss cycle reports. The clock stands still, so
 * every offset in hours gives an exact number of seconds.
 */
using Game.GuildBosses;
using Infrastructure.Clocks;
using Tests.Infrastructure;
using Xunit;
using static Game.GuildBosses.GuildBossStateHelper;

namespace Tests.GuildBosses;

public sealed class GuildBossStateTests
{
    /// The hours until the beginning, the end, and the day on which chests are sent by letter.
    [Theory]
    [InlineData(1, 5, 7, EventState.Upcoming, 1)]
    [InlineData(-1, 5, 7, EventState.Active, 5)]
    [InlineData(-5, -1, 7, EventState.Ended, 7)]
    [InlineData(-9, -5, -1, EventState.Ended, 0)]
    [InlineData(-1, 5, null, EventState.Active, 5)]
    [InlineData(-5, -1, null, EventState.Ended, 0)]
    public void A_cycle_tells_where_it_stands_and_how_long(int start, int end, int? removal, EventState state, int hoursLeft)
    {
        var clock = new FixedClock { Now = new(2026, 5, 4, 12, 0, 0) };
        // Without a removal the time is 0, and an ended cycle has nothing left to count: (-5, -1,
        // null) gives 0, but (-5, -1, 7) gives 7 * 3600 = 25200 seconds.
        var cycle = new GuildBossCycleData { startTime = At(start), endTime = At(end), removalTime = removal is { } hours ? At(hours) : 0 };
        Assert.Equal((state, 3600 * hoursLeft), (cycle.CurrEventState(clock), cycle.SecondsLeft(clock)));
        // Asking for the time left in a state other than the current one must give 0.
        foreach (var other in Enum.GetValues<EventState>()) Assert.Equal(other == state ? 3600 * hoursLeft : 0, cycle.SecondsLeftIn(other, clock));

        long At(int hours) => clock.Now.AddHours(hours).toTimestamp();
    }
}
