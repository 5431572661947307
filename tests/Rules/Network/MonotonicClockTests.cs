using Server;
using Tests.Infrastructure;
using Xunit;

namespace Tests.Network;

public sealed class MonotonicClockTests
{
    static readonly DateTime lastSeen = new(2026, 5, 4, 12, 0, 0, DateTimeKind.Utc);

    /// <param name="days">The days since the server last ran, according to the machine's clock.</param>
    /// <param name="followed">By how many days the world's time advances. Null if the server doesn't start.</param>
    /// <param name="leap">By how many days the machine's clock is then changed.</param>
    /// <param name="then">By how many days the world's time then advances.</param>
    [Theory]
    [InlineData(0, false, 0, 7, 7)]
    [InlineData(7, false, 7, -3, 0)]
    [InlineData(0, false, 0, 3650, 0)]
    [InlineData(3650, false, null, 0, 0)]
    [InlineData(30, true, 30, 1, 1)]
    [InlineData(-3, false, 0, 4, 4)]
    [InlineData(-3650, false, 0, 1, 1)]
    [InlineData(-60, true, -60, 1, 1)]
    [InlineData(-3650, true, null, 0, 0)]
    public void A_world_never_goes_back_nor_leaps_ahead_unless_it_is_told_that_the_machine_is_right(int days, bool isMachineRight, int? followed, int leap, int then)
    {
        var machine = new FixedClock { Now = lastSeen.AddDays(days).ToLocalTime() };
        if (followed == null)
        {
            Assert.Throws<SystemClockException>(() => new MonotonicClock(machine, lastSeen, isMachineRight));
            return;
        }
        var clock = new MonotonicClock(machine, lastSeen, isMachineRight);
        Assert.Equal(lastSeen.AddDays(followed.Value), clock.Now.ToUniversalTime());
        machine.Now = machine.Now.AddDays(leap);
        Assert.Equal(lastSeen.AddDays(followed.Value + then), clock.Now.ToUniversalTime());
    }
}
