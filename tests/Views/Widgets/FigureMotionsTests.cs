/*
 * Checks the motions of dialogs, flying coins, gliding leaves and small decorations by running a
 * headless stage for a set time and comparing places, scales and alphas. The constructor stops the
 * game's time scale, so the tests also show which motions go on during a pause; the one about
 * frame rates sets it back to 1 and steps the loop itself.
 */
using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Platform;
using Game.Kit;
using Game.Spare;
using Game.Widgets.Flights;
using Xunit;

namespace Tests.Widgets;

public class FigureMotionsTests
{
    readonly HeadlessHost game = new();

    public FigureMotionsTests() => game.Scene.Loop.TimeScale = 0;        // buttons must also react while the game is paused

    [Fact]
    public void A_dialog_pops_in_to_its_full_size_and_is_answered_or_left_only_then()
    {
        var (answers, leavings) = (0, 0);
        game.Scene.Root.BlurBehind().Touchable().Clicked += () => leavings++;
        var dialog = game.Scene.Root.Dialog("Title", 600, 400);
        dialog.ActionButton("Yes", Palette.Green).Center(300, 100).Clicked += () => answers++;
        // The first click hits the button in the middle of the stage, the second the blur above
        // the dialog. In turn 0 they come .15 seconds into the pop and count for nothing; in turn
        // 1, at .6 seconds, each counts once.
        for (var turn = 0; turn < 2; turn++)
        {
            game.Run(seconds: .15);
            game.Click(360, 800);
            game.Click(360, 200);
            Assert.Equal((turn, turn), (answers, leavings));
            game.Run(seconds: .3);
        }
        Assert.Equal(Vector2.One, dialog.Object.Scale);
    }

    [Fact]
    public void What_flies_arrives_and_its_target_keeps_its_size()
    {
        var chest = game.Scene.Root.Child("Chest").Center(100, 100, x: 200, y: 300);
        // The array keeps one set of coins. Left as a lazy query, it would make new coins each
        // time it is gone through.
        var flights = Enumerable.Range(0, 3).Select(_ =>
        {
            var coin = game.Scene.Root.Child("Coin").Center(50, 50);
            var flight = game.Scene.Root.Add(new FlyToTargetAnimation { animatedObject = coin });
            flight.Init(chest);
            return (coin, flight);
        }).ToArray();
        var landed = game.Scene.Loop.Begin(() => Task.WhenAll(flights.Select((one, index) => Fly(one.flight, index * .1))));
        game.Run(seconds: 2);
        Assert.True(landed.IsCompletedSuccessfully);
        Assert.Equal(Vector2.One, chest.Scale);
        Assert.All(flights, one => Assert.Equal((false, chest.Position), (one.coin.ActiveSelf, one.coin.Position)));

        async Task Fly(FlyToTargetAnimation flight, double after)
        {
            // The coins start at 0, .1 and .2 seconds, so their arrivals follow closely on each
            // other and the chest must still end at its own scale. The delay is unscaled because
            // game time stands still here.
            await game.Scene.Loop.Delay(after, unscaled: true);
            await flight.FlyTo();
        }
    }

    /// <summary>
    /// The leaf must still be there after 1.3 seconds when it plays once or restarts, and be gone
    /// when neither is set.
    /// </summary>
    [Theory]
    [InlineData(true, false, true)]
    [InlineData(false, false, false)]
    [InlineData(false, true, true)]
    public void What_glides_stays_begins_again_or_goes(bool playOnce, bool restartOnEnd, bool isThere)
    {
        var (start, exit) = (game.Scene.Root.Child("Start").Move(x: -300), game.Scene.Root.Child("Exit").Move(x: 300));
        var leaf = game.Scene.Root.Child("Leaf").Add(new FlyToAnimation
        {
            ExitTarget = exit,
            startPositionObject = start,
            playOnce = playOnce,
            restartOnEnd = restartOnEnd,
            delayAtEnd = .2f,
        });
        game.Run(seconds: .3);
        // Strictly between start and exit: it has left -300 but not yet reached 300.
        Assert.InRange(leaf.WorldPosition.X, -250, 290);
        game.Run(seconds: 1);
        Assert.Equal(isThere, leaf.IsAlive);
    }

    [Theory]
    [InlineData(30)]
    [InlineData(120)]
    public void Small_motions_go_by_the_clock_and_not_by_frames(int framesASecond)
    {
        game.Scene.Loop.TimeScale = 1;
        var root = game.Scene.Root;
        var (wheel, picture, cell) = (root.Child("Wheel").Spins(seconds: 2), root.Icon("star", 50), root.Child("Cell").Center(200, 200));
        picture.Object.Add(new FadeOutImage()).FadeOut(picture, speed: 10);
        var walker = root.Child("Walker").Add(new MoveToPosition { positionToGoTo = new(300, 0), moveSpeed = 400 });
        var flyer = root.Child("Flyer");
        var flight = game.Scene.Loop.Begin(() => AnimationHelper.ScaleAnimation(flyer, default, new(0, 100), Vector2.One, new(3), speed: 1)(default));
        // The cell is 200 wide and the original size 100, so the picture must end at scale 2.
        cell.Add(new ScalableSceneObjects(originalSize: 100, picture.Object));

        Run(seconds: .5);
        // Each value is brought to the same half. The wheel turns 180 degrees a second, so -90 /
        // -180 = .5; the walker has gone 400 * .5 = 200, and 200 / 400 = .5. The tolerance of .04
        // is a little more than one frame at 30 a second.
        Assert.Equal([.5f, .5f, .5f, .5f], [wheel.Rotation / -180, picture.Tint.Alpha / 255f, walker.WorldPosition.X / 400, flyer.WorldPosition.Y / 100],
            (one, other) => Math.Abs(one - other) < .04f);
        Run(seconds: .6);
        // The walker needs 300 / 400 = .75 seconds, so by 1.1 it has stopped exactly at its goal
        // and switched itself off.
        Assert.Equal((0, false, 300f, true), ((int)picture.Tint.Alpha, walker.IsOn, walker.WorldPosition.X, flight.IsCompleted));
        Assert.Equal((new(3), new(2)), (flyer.Scale, picture.Object.Scale));

        void Run(double seconds)
        {
            for (var i = 0; i < seconds * framesASecond; i++) game.Scene.Loop.Step(1f / framesASecond);
        }
    }

    /// An element can be moved while it is bobbing.
    [Fact]
    public void What_bobs_can_be_moved_and_leaves_no_garbage()
    {
        var arrow = game.Scene.Root.Child("Arrow").Bobs(height: 10, seconds: .5f).Pulses(times: 1).Wiggles();
        game.Run(seconds: .3);
        // The bobbing must add to the position: were it to write back a remembered place, these
        // 100 would be lost.
        arrow.Position += new Vector2(100, 0);
        // Counted only after the first .3 seconds, so that what the motions allocate at their
        // start is left out. From here on a single allocated byte fails the test.
        var before = GC.GetAllocatedBytesForCurrentThread();
        game.Run(seconds: 3);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
        Assert.InRange(arrow.Position.Y, 0, 10);
        Assert.Equal((100, Vector2.One), (arrow.Position.X, arrow.Scale));
    }
}
