/*
 * Checks the timing, texts and fill of the animated slider. The constructor puts one bar in a
 * HeadlessHost, and Show binds it to a new view model through which a test then asks for
 * animations. Time passes only in game.Run, so a test can look at the bar just before and just
 * after a step should end.
 */
using Engine.Building;
using Engine.Platform;
using Game.Campaign;
using Game.Kit;
using Game.Widgets.Sliders;
using SkiaSharp;
using Xunit;
using static Game.Widgets.Sliders.GenericAnimatedSliderViewModel;

namespace Tests.Widgets;

public class SliderTests
{
    readonly HeadlessHost game = new();
    readonly GenericAnimatedSliderView bar;

    public SliderTests() => bar = game.Scene.Root.AnimatedBar(BarColor.Ally).Center(200, 30);

    /// The bar decreases three times as fast as it increases.
    [Theory]
    [InlineData(20, 80, 1)]
    [InlineData(80, 20, 1 / 3f)]
    public void A_bar_takes_its_time(int from, int to, float seconds)
    {
        var model = Show(new(0, 100, from));
        var steps = 0;
        model.OnStateStepFinishedAnimating += (_, _) => steps++;
        model.AnimateState(new(0, 100, to));
        // Looks .05 seconds before the expected end and again .05 after it, so a bar that is too
        // fast fails as well as one that is too slow.
        game.Run(seconds: seconds - .05);
        Assert.Equal(0, steps);
        game.Run(seconds: .1);
        Assert.Equal((1, to / 100f, $"{to}/100"), (steps, bar.slider.Part, bar.slider.Label.Text));
    }

    /// The background of a bar is dark, and so is the colour of the highest difficulty.
    [Fact]
    public void A_bar_in_the_colour_of_a_difficulty_looks_filled()
    {
        var looks = RealContent.Tables.Table<SagaDifficultiesConfigObject>().UI;
        Assert.All(Enum.GetValues<SagaDifficulty>(), difficulty =>
        {
            ((SKColor)BarColor.Of(looks[difficulty].buttonColor).Full).ToHsv(out _, out _, out var brightness);
            // ToHsv gives brightness from 0 to 100.
            Assert.InRange(brightness, 60, 100);
        });
    }

    [Fact]
    public void Steps_follow_each_other_after_their_pauses()
    {
        var model = Show(new(0, 100, 50));
        var told = new List<(int, int, double)>();
        model.OnStateStepFinishedAnimating += (step, count) => told.Add((step, count, Math.Round(game.Scene.Loop.UnscaledTime, 1)));
        // A rise takes one second whatever its length. The first step ends at 1, the pause lasts
        // until 1.5, and the second step ends at 2.5. The times are read from UnscaledTime,
        // because the scaled clock stands still here.
        model.AnimateStateChanges([new(new(0, 100, 50), new(0, 100, 100), postDelayInSeconds: .5f), new(new(0, 200, 0), new(0, 200, 30))]);
        game.Scene.Loop.TimeScale = 0;                            // screens must also be animated while the game is paused
        game.Run(seconds: 4);
        Assert.Equal([(0, 2, 1), (1, 2, 2.5)], told);
        Assert.Equal("30/200", bar.slider.Label.Text);
    }

    [Fact]
    public void What_was_asked_of_a_hidden_bar_is_played_when_it_is_seen()
    {
        var model = Show(new(0, 100, 0));
        bar.Object.SetActive(false);
        model.AnimateState(new(0, 100, 100));
        game.Run(seconds: 3);
        bar.Object.SetActive(true);
        // The three hidden seconds don't count: half a second after the bar is shown, it is half
        // full.
        game.Run(seconds: .5);
        Assert.Equal(.5f, bar.slider.Part, precision: 1);
    }

    [Theory]
    [InlineData(1, 1000, 0, .05f, "1/1,000")]
    [InlineData(0, 1000, 0, 0, "0/1,000")]
    [InlineData(1, 1000, 9, .001f, "10/1,000")]
    [InlineData(7, int.MaxValue, 0, 1, "7/2,147,483,647")]
    public void A_little_is_seen_and_no_limit_is_full(int value, int max, int second, float part, string text)
    {
        // 1 of 1,000 would be .001 and is raised to .05 to be visible, while 0 stays empty. With a
        // second value the part is not raised, and the text shows the sum, 1 + 9 = 10. A maximum
        // of int.MaxValue fills the bar whatever the value.
        Show(new(0, max, value, secondValue: second));
        Assert.Equal((part, text), (bar.slider.Part, bar.slider.Label.Text));
    }

    [Fact]
    public void A_moving_bar_leaves_no_garbage()
    {
        var model = Show(new(0, 5000, 0));
        model.AnimateState(new(0, 5000, 5000));
        // What is allocated once at the start falls into this run and is not counted. The rise
        // lasts one second, so the bar still moves during the whole measured time, from .2 to .7.
        game.Run(seconds: .2);
        var before = GC.GetAllocatedBytesForCurrentThread();
        game.Run(seconds: .5);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    GenericAnimatedSliderViewModel Show(State state)
    {
        var model = new GenericAnimatedSliderViewModel(state);
        bar.Init(model);
        return model;
    }
}
