using Game.Battles.Flow;
using Tests.Infrastructure;
using Xunit;

namespace Tests.Battles;

public sealed class BattleClockTests
{
    readonly FixedClock time = new() { Now = new(2026, 5, 4, 12, 0, 0) };
    readonly BattleClock clock;

    public BattleClockTests() => clock = new(time);

    [Fact]
    public void Pauses_do_not_count_and_a_clock_that_is_set_back_makes_nobody_faster()
    {
        time.Now = time.Now.AddMinutes(3);
        clock.Pause();
        time.Now = time.Now.AddMinutes(10);
        clock.Resume();
        time.Now = time.Now.AddMinutes(1);
        Assert.Equal(TimeSpan.FromMinutes(4), clock.Elapsed);
        time.Now = time.Now.AddMinutes(-30);
        Assert.True(clock.Elapsed > TimeSpan.Zero);
    }

    [Fact]
    public void Nothing_sets_it_going_again_after_the_last_blow()
    {
        time.Now = time.Now.AddMinutes(3);
        clock.Stop();
        clock.Resume();
        time.Now = time.Now.AddMinutes(1);
        Assert.Equal(TimeSpan.FromMinutes(3), clock.Elapsed);
    }
}
