using Game.Battles.Flow;
using Tests.Infrastructure;
using Xunit;

namespace Tests.Battles;

public sealed class BattleClockTests
{
    [Fact]
    public void Pauses_do_not_count_and_a_clock_that_is_set_back_makes_nobody_faster()
    {
        var time = new FixedClock { Now = new(2026, 5, 4, 12, 0, 0) };
        var clock = new BattleClock(time);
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
        var time = new FixedClock { Now = new(2026, 5, 4, 12, 0, 0) };
        var clock = new BattleClock(time);
        time.Now = time.Now.AddMinutes(3);
        clock.Stop();
        clock.Resume();
        time.Now = time.Now.AddMinutes(1);
        Assert.Equal(TimeSpan.FromMinutes(3), clock.Elapsed);
    }
}
