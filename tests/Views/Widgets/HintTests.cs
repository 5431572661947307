/*
 * Checks the hints that open when an element is touched, and the bubbles of the kingdom screen
 * that fade out and in on signals. The hint tests click on an owner in a bare headless host and
 * measure the plate that appears; the bubble test needs a whole played game, fires signals on its
 * bus and reads the canvas group.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Platform;
using Game.Home;
using Game.Widgets.Hints;
using Infrastructure.Signals;
using SkiaSharp;
using Xunit;

namespace Tests.Widgets;

public class HintTests
{
    readonly HeadlessHost game = new();

    [Theory]
    [InlineData(30)]
    [InlineData(120)]
    public void A_hint_stays_two_seconds_and_fades_in_two_at_any_pace_of_frames(int framesASecond)
    {
        game.Scene.Loop.TimeScale = 0;
        var hint = Hint(game.Scene.Root).Center(100, 100);

        game.Click(360, 800);
        var sight = hint.Object.FindComponentInChildren<Group>()!;
        // Full at 1.9 seconds; at 3.0 one of the two fading seconds is over, so half is left. The
        // second click starts the count anew: full at 1.9, gone at 4.1.
        Assert.Equal(1, After(1.9));
        Assert.Equal(.5, After(1.1), tolerance: .04);
        game.Click(360, 800);
        Assert.Equal(1, After(1.9));
        Assert.Equal(0, After(2.2));

        float After(double seconds)
        {
            for (var i = 0; i < seconds * framesASecond; i++) game.Scene.Loop.Step(1f / framesASecond);
            // A group that is switched off counts as unseen, whatever alpha it was left with.
            return sight.IsOn ? sight.Alpha : 0;
        }
    }

    [Fact]
    public void At_the_edge_of_a_small_list_it_is_seen_whole_and_goes_with_its_owner()
    {
        // The owner is 120 wide at half scale, so it just fills the viewport of 60 at the right
        // edge.
        var hint = Hint(game.Scene.Root.Viewport().TopRight(60, 60, y: 300).Object).Center(120, 120);
        hint.Object.Scale = new(.5f);

        game.Click(690, 330);

        var plate = hint.Object.Children.Single();
        var (min, max) = plate.PointBounds;
        using var picture = game.Picture();
        // The plate must keep its full width although its owner is halved.
        Assert.Equal(plate.Size.X, max.X - min.X, tolerance: .1);
        Assert.InRange(max.X, 700, 720);
        // A painted pixel near the plate's lower left corner shows that the small viewport doesn't
        // cut it off.
        Assert.NotEqual(SKColors.Empty, picture.GetPixel((int)min.X + 20, (int)max.Y - 20));
        hint.Object.SetActive(false);
        hint.Object.SetActive(true);
        Assert.False(plate.IsActive);
    }

    [Fact]
    public void The_kingdoms_bubbles_come_back_from_half_a_fade()
    {
        var played = new PlayedGame();
        var signals = played.Kingdom.Get<IProjectContextSignalBus>();
        var bubbles = played.Shown<KingdomScreen>()!.places[HomeHudSlot.Task].GetInParents<BubblesContainerView>()!;

        played.Open(() => Fire(new FadeOutHudElementSignal(.25f)));
        // Makes sure that the fade is really caught halfway, as otherwise the return would prove
        // nothing.
        Assert.InRange(bubbles.canvasGroup.Alpha, .1, .9);
        played.Open(() => Fire(new FadeInHudElementSignal(.05f)));
        played.Host.Run(seconds: .5);

        Assert.Equal((1, false, false), (bubbles.canvasGroup.Alpha, bubbles.canvasGroup.IsOn, bubbles.towerAttackView!.Object.IsActive));

        Task Fire<T>(T signal) where T : notnull
        {
            signals.Fire(signal);
            return Task.CompletedTask;
        }
    }

    static TooltipHandler Hint(SceneObject parent)
        => parent.Child("Owner").Add(new TouchArea()).Touchable(new TooltipHandler { toolTipText = "Opens at level 12", matchParentScale = true });
}
