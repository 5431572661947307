/*
 * Checks when and in which order EventScheduler fires. Two times are at work: game.Run turns the
 * game loop so that the scheduler gets to look, while the clock that decides what is due moves
 * only when a test sets it. Fired events leave their names in fired, and failures end up in
 * reports.
 */
using Engine;
using Engine.Platform;
using Infrastructure.Clocks;
using Xunit;

namespace Tests.Infrastructure;

public sealed class SchedulerTests : IDisposable
{
    static readonly DateTime start = new(2030, 1, 1, 10, 0, 0);
    readonly Reports reports = new();
    readonly HeadlessHost game = new();
    readonly FixedClock clock = new() { Now = start };
    readonly List<string> fired = [];
    readonly EventScheduler scheduler;

    public SchedulerTests() => scheduler = new(clock, new GameLoopTimer(game.Scene.Loop));

    public void Dispose() => reports.Dispose();

    [Fact]
    public void Events_come_in_order_of_their_moments()
    {
        Schedule("second", 1);
        Schedule("first", 0);
        // Notes its name before it throws, so the test sees both that it ran and that the later
        // events still come.
        Schedule("broken", 0, () => throw new InvalidOperationException("no"));
        Schedule("third", 2);
        Assert.Empty(fired);
        game.Run(seconds: 0.1);
        Assert.Equal("first, broken", string.Join(", ", fired));
        clock.Now = start.AddSeconds(2);
        game.Run(seconds: 0.1);
        Assert.Equal("first, broken, second, third", string.Join(", ", fired));
        Assert.StartsWith("EventScheduler Exception InvalidOperationException:", Assert.Single(reports.All).Header);
        // Its moment has passed already, as the clock stands at two seconds, so it fires in the
        // next run.
        Schedule("after a rest", 1);
        game.Run(seconds: 0.1);
        Assert.Equal("after a rest", fired[^1]);
    }

    [Fact]
    public void A_replacement_keeps_the_id_and_equal_events_stay_apart()
    {
        var equal = new ScheduledEvent(start, () => fired.Add("equal"));
        Assert.Equal(1, scheduler.Schedule(equal));
        Assert.Equal(2, scheduler.Schedule(equal));
        // The replacement takes over id 1. The equal event under id 2 is untouched by that and has
        // to be removed separately.
        Assert.Equal(1, scheduler.Schedule(new(start, () => fired.Add("new")), eventIdToReplace: 1));
        scheduler.Remove(2);
        game.Run(seconds: 0.1);
        // Removing an event that has already fired must do no harm.
        scheduler.Remove(1);
        Assert.Equal(["new"], fired);
    }

    [Fact]
    public void An_event_may_plan_itself_anew()
    {
        // Declared before it gets its value because Again captures it. Schedule returns before the
        // loop runs, so the id is set when Again first needs it.
        long id = 0;
        id = scheduler.Schedule(new(start, Again));
        game.Run(seconds: 0.1);
        clock.Now = start.AddSeconds(1);
        game.Run(seconds: 0.1);
        Assert.Equal(["again", "again"], fired);
        // By now a third call is planned for two seconds after the start; without the removal it
        // would fire at nine.
        scheduler.Remove(id);
        clock.Now = start.AddSeconds(9);
        game.Run(seconds: 0.1);
        Assert.Equal(2, fired.Count);

        void Again()
        {
            fired.Add("again");
            // Planning under the same id lets the one Remove in the test stop the whole chain.
            scheduler.Schedule(new(clock.Now.AddSeconds(1), Again), id);
        }
    }

    void Schedule(string name, int seconds, Action? then = null) => scheduler.Schedule(new(start.AddSeconds(seconds), () =>
    {
        fired.Add(name);
        then?.Invoke();
    }));
}
