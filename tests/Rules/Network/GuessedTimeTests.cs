using Game.Players.Energy;
using Game.Saves;
using Infrastructure.Clocks;
using Network;
using Tests.Analytics;
using Tests.Cloud;
using Tests.Infrastructure;
using Xunit;
using static Game.Players.Energy.IPlayerEnergyManager;

namespace Tests.Network;

/// The player has ten tickets, and gets one an hour. The server is away for five hours. Then the machine is restarted three times, and each time its clock is
/// changed and tickets are used.
public sealed class GuessedTimeTests : IPlayerEnergyNotifier
{
    /// <param name="had">The tickets that the player had when the last answer came from the server. A full store has been full for days.</param>
    /// <param name="set">By how many hours the clock is changed each time.</param>
    /// <param name="spent">How many tickets are used each time.</param>
    /// <param name="bought">How many tickets are bought at the end.</param>
    /// <param name="left">The tickets when the server is back.</param>
    /// <param name="later">The tickets 19 hours later.</param>
    [Theory]
    [InlineData(0, 0, 1, 0, 2, 10)]
    [InlineData(0, 100, 1, 0, 2, 10)]                             // the same result as with the right clock
    [InlineData(0, 100, 10, 0, 0, 0)]                             // uses the tickets of 30 hours
    [InlineData(0, 100, 10, 4, 4, 4)]
    [InlineData(10, 100, 10, 0, 0, 4)]                            // uses the tickets of 20 hours
    [InlineData(14, 100, 1, 0, 11, 11)]
    [InlineData(5, -24, 1, 0, 7, 10)]
    public void A_clock_that_is_set_while_the_server_is_away_brings_no_tickets(int had, int set, int spent, int bought, int left, int later)
    {
        var (truth, disk) = (new FixedClock { Now = new(2026, 5, 4, 12, 0, 0, DateTimeKind.Local) }, new MemoryDisk());
        var machine = new SetClock(truth);
        var clock = machine.Start(disk);
        clock.Synchronize(truth.Now.toTimestamp());
        var data = new EnergyData { energyRemaining = had, lastUpdatedRoundedTimestamp = truth.Now.AddDays(had < 10 ? 0 : -5).toTimestamp() };

        truth.Now += TimeSpan.FromHours(5);
        for (var time = 0; time < 3; time++)
        {
            machine.Ahead += TimeSpan.FromHours(set);
            machine.RestartMachine();
            machine.Start(disk);
            clock = machine.Start(disk);                          // restarts only the game
            Tickets().UseEnergy(spent, "Test");
        }
        Tickets().AddEnergy(bought);

        clock.Synchronize(truth.Now.toTimestamp());
        Assert.Equal(left, Tickets().EnergyRemaining);
        truth.Now += TimeSpan.FromHours(19);
        Assert.Equal(later, Tickets().EnergyRemaining);

        PlayerEnergyManager Tickets() => TicketsBy(clock, data);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Tickets_of_a_kingdom_begun_by_a_clock_far_ahead_come_back_as_soon_as_the_server_is_there(bool wasHeard)
    {
        var (truth, disk) = (new FixedClock { Now = new(2026, 5, 4, 12, 0, 0, DateTimeKind.Local) }, new MemoryDisk());
        var machine = new SetClock(truth);
        if (wasHeard) machine.Start(disk).Synchronize(truth.Now.toTimestamp());
        machine.Ahead = TimeSpan.FromDays(400);
        machine.RestartMachine();
        var clock = machine.Start(disk);
        using var scope = GameClock.Replace(clock);
        var save = new PlayerSaveData { playerData = new([], clock) };
        save.InitPlayerEnergy(new());
        var tickets = TicketsBy(clock, save.playerData.ruzoriEnergyData);
        tickets.UseEnergy(3, "Test");
        tickets.UseEnergy(3, "Test");

        clock.Synchronize(truth.Now.toTimestamp());
        Assert.Equal(4, tickets.EnergyRemaining);
        truth.Now += TimeSpan.FromHours(2);
        Assert.Equal(6, tickets.EnergyRemaining);
    }

    PlayerEnergyManager TicketsBy(ServerClock clock, EnergyData data) =>
        new(EnergyType.RuzOriArena, data, () => 10, new() { secondsToGain = 3600 }, this, clock, new HeardAnalytics());

    void IPlayerEnergyNotifier.UpdateNotifications(EnergyType energyType, int missingEnergy, int energyCap, int currentSecondsToNextGain, int normalSecondsToGain) { }
}
