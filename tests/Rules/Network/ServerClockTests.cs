using Infrastructure.Clocks;
using Tests.Cloud;
using Tests.Infrastructure;
using Xunit;

namespace Tests.Network;

/// The server is heard once. An hour later, without it, the machine's clock has been set, and what is named has been started again.
public sealed class ServerClockTests
{
    static readonly DateTime start = new(2026, 5, 4, 12, 0, 0, DateTimeKind.Local);

    /// <param name="wrong">By so many hours the machine's clock was wrong before.</param>
    /// <param name="set">By so many it is moved.</param>
    /// <param name="gained">By so many the game is ahead of the world.</param>
    [Theory]
    [InlineData(0, 24, "", 0)]
    [InlineData(0, -24, "", 0)]
    [InlineData(0, 24, "game", 0)]
    [InlineData(0, -24, "game", 0)]
    [InlineData(0, 0, "machine", 0)]
    [InlineData(-50, 0, "machine", 0)]
    [InlineData(0, -24, "machine", -1)]                           // it goes on from what it last knew
    [InlineData(0, 24, "machine", 24)]                            // nobody knows better, until the server is back
    public void A_game_goes_by_the_worlds_time_whatever_its_machine_shows(int wrong, int set, string restarted, int gained)
    {
        var (truth, disk) = (new FixedClock { Now = start }, new MemoryDisk());
        var machine = new SetClock(truth) { Ahead = TimeSpan.FromHours(wrong) };
        var clock = machine.Start(disk);
        clock.Synchronize(truth.Now.toTimestamp());
        Assert.Equal(truth.Now, clock.Now);

        truth.Now += TimeSpan.FromHours(1);
        machine.Ahead += TimeSpan.FromHours(set);
        if (restarted == "machine") machine.RestartMachine();
        if (restarted != "") clock = machine.Start(disk);
        Assert.Equal(truth.Now.AddHours(gained), clock.Now);

        machine.Ahead = TimeSpan.Zero;                            // the next start of the game knows no better
        truth.Now += TimeSpan.FromHours(1);
        clock = machine.Start(disk);
        Assert.Equal(truth.Now.AddHours(gained), clock.Now);
        clock.Synchronize(truth.Now.toTimestamp());
        clock.Synchronize(truth.Now.AddMilliseconds(-300).toTimestamp());     // it was longer on its way
        Assert.Equal(truth.Now, clock.Now);
    }
}
