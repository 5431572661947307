/*
 * Checks text timers on a headless host: a timer reads the seconds left through a delegate, turns
 * them into text and reports its end through a handler. The tests build a timer with Timer(), hand
 * it a delegate with SetRefreshMethod, let time run where ticks matter, and compare the text or
 * the number of reports. Most delegates close over local variables, so writing to the variable
 * changes the time left.
 */
using Engine.Building;
using Engine.Platform;
using Game.Kit;
using Game.Widgets.Timers;
using Xunit;

namespace Tests.Widgets;

public class TimerTests
{
    readonly HeadlessHost game = new();

    /// The displayed times, and how often the end was reported.
    [Theory]
    [InlineData(false, "5 1 0", "5S 1S 0S", 1)]
    [InlineData(false, "5 0", "5S 0S", 0)]                        // if it isn't strict, the timer only counts down
    [InlineData(true, "5 0 0 3 0", "5S Now 3S Now", 1)]
    [InlineData(true, "-3", "Now", 1)]
    public void A_timer_ends_once(bool isStrict, string seconds, string expected, int ends)
    {
        var (left, finished, shown) = (0L, 0, new List<string>());
        var timer = Timer();
        timer.ZeroText = "Now";
        // left is still 0 here, so a strict timer that read it at once would end before the first
        // listed second. Without isStrict the step from 1 to 0 is reported, the jump from 5 to 0
        // isn't, and ZeroText stays unused.
        timer.SetRefreshMethod(() => left, executeOnSet: false, () => finished++, isStrict: isStrict);
        foreach (var second in seconds.Split(' '))
        {
            left = long.Parse(second);
            game.Run(seconds: .1);
            // Equal neighbours are kept once: "5 0 0 3 0" shows "Now" for both zeros in a row, but
            // a second "Now" after 3S.
            if (shown.LastOrDefault() != timer.displayText.Text) shown.Add(timer.displayText.Text);
        }
        Assert.Equal((expected, ends), (string.Join(' ', shown), finished));
    }

    [Fact]
    public void A_timer_that_runs_leaves_no_garbage()
    {
        var (left, timer) = (7300L, Timer());
        timer.SetRefreshMethod(() => left--);
        // The first ticks may allocate, so they run before the measurement starts.
        game.Run(seconds: .1);

        var before = GC.GetAllocatedBytesForCurrentThread();
        game.Run(seconds: 2);

        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    [Fact]
    public void A_format_stands_around_the_time()
    {
        var timer = Timer();
        timer.SetRefreshMethod(() => 5, format: "Ends in {time}!");
        Assert.Equal("Ends in 5S!", timer.displayText.Text);
        // An empty custom text counts as a text: 5 is above 4, so the label becomes empty and
        // doesn't fall back to "5S".
        timer.SetRefreshMethod(() => 5, toCustomText: seconds => seconds > 4 ? "" : null);
        Assert.Equal("", timer.displayText.Text);
    }

    /// <summary>
    /// Hours appear once there are any, and days stand before the clock: 90,061 seconds are one day
    /// and 3,661 seconds, which gives 1D 01:01:01.
    /// </summary>
    [Theory]
    [InlineData(90, "01:30")]
    [InlineData(86_399, "23:59:59")]
    [InlineData(86_400 + 3_661, "1D 01:01:01")]
    public void A_clock_counts_days_too(long seconds, string expected)
    {
        var timer = Timer(isClock: true);
        timer.SetRefreshMethod(() => seconds);
        Assert.Equal(expected, timer.displayText.Text);
    }

    /// Elements are rebuilt at the end, and start their timer again.
    [Fact]
    public void A_timer_that_begins_at_its_end_ends_once()
    {
        var (timer, ends) = (Timer(), 0);
        Begin();
        game.Run(seconds: .1);
        Assert.Equal(1, ends);

        // The handler starts the same timer at zero again. If that start reported an end too, the
        // handler would call itself without limit.
        void Begin() => timer.SetRefreshMethod(() => 0, isStrict: true, onTimerFinished: () =>
        {
            ends++;
            Begin();
        });
    }

    /// A handler of the end can restart the timer.
    [Fact]
    public void A_timer_can_begin_again_at_its_end()
    {
        var (timer, ends) = (Timer(), 0);
        var left = 0L;
        timer.SetRefreshMethod(() => left, onTimerFinished: Restart, isStrict: true);
        game.Run(seconds: .1);
        left = 0;
        game.Run(seconds: .1);
        Assert.Equal(2, ends);

        void Restart()
        {
            ends++;
            // Must be set before the timer starts again, so that the new countdown begins above
            // zero and its end counts as a new one.
            left = 9;
            timer.SetRefreshMethod(() => left, onTimerFinished: () => ends++, isStrict: true);
        }
    }

    TextTimerVisuals Timer(bool isClock = false)
    {
        var label = game.Scene.Root.Text("", TextStyles.Body(25));
        return label.Object.Add(new TextTimerVisuals { displayText = label, shouldShorten = true, timeUnitCount = 1, digitalClockFormat = isClock });
    }
}
