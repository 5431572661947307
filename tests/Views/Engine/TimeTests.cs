/*
 * Checks what depends on the game's clock: fixed steps, waiting with a timeout, routines, delayed
 * calls, managed updates and a repeating service. Time passes only when a test calls game.Run or
 * Loop.Step, so the expected counts follow from the seconds given there. The small classes at the
 * end count or record their calls, and the tests compare these records.
 */
using Engine;
using Engine.Building;
using Engine.Platform;
using Engine.Spare;
using Infrastructure.Waiting;
using Xunit;

namespace Tests.Engine;

public class TimeTests
{
    readonly HeadlessHost game = new();
    FrameLoop Loop => game.Scene.Loop;

    [Theory]
    [InlineData(30, 1, 50)]
    [InlineData(144, 1, 50)]
    [InlineData(60, 2, 100)]
    [InlineData(60, 0, 0)]
    public void Fixed_steps_follow_the_game_s_time_and_not_its_frames(int framesPerSecond, float timeScale, int steps)
    {
        var mill = game.Scene.Root.Add(new Mill());
        game.Run(seconds: .1);
        // Steps from the warm-up don't count. The second that follows is measured from here.
        mill.Turns = 0;
        Loop.TimeScale = timeScale;
        for (var i = 0; i < framesPerSecond; i++) Loop.Step(1f / framesPerSecond);
        // A step lasts .02 seconds of game time, so one second gives 50, or 100 at double speed.
        // One more or less is allowed, because time left over from earlier frames can move a step
        // across the border.
        Assert.InRange(mill.Turns, steps - 1, steps + 1);
    }

    [Fact]
    public async Task Patience_has_an_end()
    {
        var (door, wall) = (false, false);
        // Each task yields true if its condition came about and false if the timeout was first.
        // After .6 seconds only the door's task is done, and after 1.1 seconds the wall's has
        // given up too.
        var (opens, stays) = (Loop.Until(() => door, timeout: 1), Loop.Until(() => wall, timeout: 1));
        game.Run(seconds: .5);
        door = true;
        game.Run(seconds: .1);
        Assert.True(opens.IsCompleted && !stays.IsCompleted);
        game.Run(seconds: .5);
        Assert.Equal((true, false), (await opens, await stays));
    }

    /// Routines stop when their component is disabled, delayed calls only when it is destroyed.
    [Fact]
    public void What_is_switched_off_stops_its_routine()
    {
        var clock = game.Scene.Root.Child("Clock").Add(new Clock());
        // The ticks come at .1, .2 and so on up to 1.0. The extra .05 keeps the tenth clear of the
        // moment of switching off.
        game.Run(seconds: 1.05);
        clock.Object.SetActive(false);
        game.Run(seconds: 2);
        Assert.Equal((10, true), (clock.Ticks, clock.HasRung));
        // Cancelling the routine must not be reported as an error.
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Managed_updates_change_only_between_passes()
    {
        var manager = game.Scene.Root.Add(new UpdateManager());
        var told = new List<string>();
        var late = new Managed(() => told.Add("late"));
        // The variable once must exist before its lambda, which unregisters the very object that
        // it is assigned to.
        Managed once = null!, broken = new(() => throw new InvalidOperationException());
        once = new(() =>
        {
            told.Add("once");
            manager.Unregister(once);
            manager.Register(late);
        });
        foreach (var managed in new[] { once, broken, new(() => told.Add("always")) }) manager.Register(managed);
        game.Run(seconds: 3 / 60.0);
        // The first pass still runs "always" after the exception, but not "late", which was
        // registered during that pass. The second and third run "always" and "late". The broken
        // one has left a single error after three passes.
        Assert.Equal("once, always, always, late, always, late", string.Join(", ", told));
        Assert.Single(game.Errors);
    }

    [Fact]
    public void A_service_looks_again_and_again_until_it_ends()
    {
        var watch = new Watch(new GameLoopTimer(game.Scene.Loop));
        watch.Initialize();
        game.Run(seconds: 1);
        watch.Dispose();
        game.Run(seconds: 1);
        // With an interval of 300 milliseconds, the looks come at 300, 600 and 900. One during
        // Initialize, or any after Dispose, would make more than 3.
        Assert.Equal(3, watch.Looks);
    }

    class Watch(GameLoopTimer timer) : CustomTickable(timer)
    {
        public int Looks { get; private set; }
        protected override double Interval => 300;
        protected override void OnTimerCheck() => Looks++;
    }

    class Mill : Component, IFixedUpdate
    {
        public int Turns { get; set; }
        public void FixedUpdate() => Turns++;
    }

    class Clock : Component
    {
        public int Ticks { get; private set; }
        public bool HasRung { get; private set; }

        protected override void OnEnable()
        {
            // This call hangs on the component's destruction, so it rings at 2 seconds although
            // the clock is disabled after 1.05.
            Loop.Later(2, () => HasRung = true, token: DestroyToken);
            _ = Run(async token =>
            {
                // The loop ends only when the token cancels the delay, which throws out of it.
                while (true)
                {
                    await Loop.Delay(.1, token: token);
                    Ticks++;
                }
            });
        }
    }

    class Managed(Action update) : IManagedUpdatable
    {
        public void OnManagedUpdate() => update();
    }
}
