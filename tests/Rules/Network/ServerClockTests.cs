using Infrastructure.Clocks;
using Tests.Cloud;
using Tests.Infrastructure;
using Xunit;

namespace Tests.Network;

/// The game gets the server's time once. An hour later, without the server, the machine's clock has been changed, and the machine or the game restarted.
public sealed class ServerClockTests
{
    static readonly DateTime start = new(2026, 5, 4, 12, 0, 0, DateTimeKind.Local);

    /// <param name="wrong">By how many hours the machine's clock was wrong before.</param>
    /// <param name="set">By how many hours it is changed.</param>
    /// <param name="gained">By how many hours the game is then ahead of the server.</param>
    [Theory]
    [InlineData(0, 24, "", 0)]
    [InlineData(0, -24, "", 0)]
    [InlineData(0, 24, "game", 0)]
    [InlineData(0, -24, "game", 0)]
    [InlineData(0, 0, "machine", 0)]
    [InlineData(-50, 0, "machine", 0)]
    [InlineData(0, -24, "machine", -1)]                           // continues from the last known time
    [InlineData(0, 24, "machine", 24)]                            // this can't be detected until the server is back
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

        machine.Ahead = TimeSpan.Zero;                            // the next start of the game can't detect it either
        truth.Now += TimeSpan.FromHours(1);
        clock = machine.Start(disk);
        Assert.Equal(truth.Now.AddHours(gained), clock.Now);
        clock.Synchronize(truth.Now.toTimestamp());
        clock.Synchronize(truth.Now.AddMilliseconds(-300).toTimestamp());     // this answer was delayed more
        Assert.Equal(truth.Now, clock.Now);
    }
}
