/*
 * Checks helpers that clear, place and fade objects, block touches and seed random numbers, each
 * test on a fresh headless game. Points on the stage count downwards from its upper left corner,
 * while positions in the tree count upwards from the centre. Fades are posted to the loop and
 * driven by Run; placing is read at once.
 */
using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Platform;
using Engine.Spare;
using Engine.Tiles;
using SkiaSharp;
using Xunit;

namespace Tests.Engine;

public class BranchTests
{
    readonly HeadlessHost game = new();
    SceneObject Root => game.Scene.Root;

    [Fact]
    public void Children_go_at_once_or_with_the_frame()
    {
        var list = Root.Child("List");
        SceneObject[] cells = [.. Enumerable.Range(0, 4).Select(index => list.Child($"{index}"))];
        // With keepItems the surplus is gone at once, whereas the overload with exceptions leaves
        // the others among the children until a frame has run.
        list.DestroyAllChildern(keepItems: 3);
        Assert.Equal(cells[..3], list.Children);
        list.DestroyAllChildern([cells[1]]);
        Assert.Equal(3, list.Children.Count);
        game.Run(seconds: .1);
        Assert.Equal([cells[1]], list.Children);
        Assert.Equal([false, true, false, false], cells.Select(cell => cell.IsAlive));
        Assert.Equal("Game/List/1", cells[1].GetFullPath());
    }

    /// The position of a box of 100 on a stage of 720 × 1600. If it is larger than the stage, its upper right corner is visible.
    [Theory]
    [InlineData(0, 0, 100, 310, 750)]
    [InlineData(-400, 0, 100, 8, 750)]
    [InlineData(340, 760, 100, 612, 8)]
    [InlineData(0, -800, 100, 310, 1492)]
    [InlineData(0, 0, 2000, -1288, 8)]
    public void A_box_that_sticks_out_comes_back_onto_the_stage(float x, float y, float size, float left, float top)
    {
        var box = Root.Child("Box").Center(size, size, x, y);
        // At x = -400 the centre is at 360 - 400 = -40 and the left edge at -90; clamping brings
        // that edge to 8. A box of 2000 cannot fit, so its right edge goes to 712 and its left one
        // to 712 - 2000 = -1288.
        box.ClampToScreenEdges(offset: 3);
        var (min, max) = box.Bounds;
        Assert.Equal(new(left, top), box.PointAt(new(min.X, max.Y)));
    }

    [Fact]
    public void A_thing_flies_to_where_another_is_seen()
    {
        var world = Root.Child("World").Fill().Add(new Camera { Position = new(500, 0), Size = 400 });
        var coin = world.Child("Coin").Center(10, 10, x: 550);
        var currencyPanel = Root.Child("Panel").Center(300, 300, x: -50).Child("Purse").TopLeft(40, 40);
        currencyPanel.Position = TransformConversionHelper.Rect2Rect(coin, currencyPanel);
        // The coin is seen through the camera and the purse is not, so points on the stage are
        // compared, not world points.
        Assert.Equal(coin.PointAt(coin.GetCenterWorldPoint()), currencyPanel.PointAt(currencyPanel.GetCenterWorldPoint()));
    }

    [Fact]
    public void A_page_keeps_to_the_safe_part_of_the_stage()
    {
        var (page, fade) = (Root.Child("Page").Fill(), Root.Child("Fade").Fill());
        Root.Add(new CanvasSafeRect { safeAreaTransform = page, fadeTopTransform = fade });
        game.Stage.SafeAreaInsets = new(Top: 100, Bottom: 40);
        // Of the height of 1600, 100 and 40 are taken away, which leaves 1460; the fade covers
        // just the upper 100.
        Assert.Equal((new Vector2(720, 1460), new Vector2(720, 100)), (page.Size, fade.Size));
        Assert.Equal(new(0, 100), page.PointAt(new(page.Bounds.Min.X, page.Bounds.Max.Y)));
    }

    [Fact]
    public void A_fade_ends_in_time_and_another_takes_over_where_it_is()
    {
        var group = Root.Child("Page").Add(new Group());
        CancellationTokenSource? fade = null;
        // The shared ref variable is how a new fade gets at the one still running.
        void Fade(float target) => game.Scene.Loop.Post(_ => AnimationUtils.StartFade(group, target, 1, ref fade), null);
        Fade(0);
        game.Run(seconds: .5);
        Assert.Equal((.5f, false), (MathF.Round(group.Alpha, 1), group.BlocksTouches));
        Fade(1);
        game.Run(seconds: .2);
        Assert.InRange(group.Alpha, .5f, .7f);
        game.Run(seconds: 1);
        Assert.Equal((1, false), (group.Alpha, group.Enabled));

        var image = Root.Paint("Image", (_, _) => { });
        game.Scene.Loop.Post(_ => image.FadeIntoView(.2f, SKColors.Red, SKColors.White.WithAlpha(200)), null);
        game.Run(seconds: .3);
        Assert.Equal(SKColors.White.WithAlpha(200), image.Tint);
    }

    [Fact]
    public void Who_switches_touches_on_opens_nobody_elses_lock()
    {
        var system = new EventSystemUtil(game.Touches, game.Keyboard) { Enabled = false };
        system.Enabled = false;
        // Switching off counts: after two times off, one time on is not enough. Inside the lock,
        // the first switch uses up the other one and the second finds none of its own left, so the
        // lock still holds until it is disposed.
        system.Enabled = true;
        Assert.False(system.Enabled);
        using (system.Lock())
        {
            system.Enabled = true;
            system.Enabled = true;
            Assert.False(system.Enabled);
        }
        Assert.True(system.Enabled);
    }

    /// <summary>
    /// The seeds are fixed here because a change in how they are computed would change what is
    /// generated at each place.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 485501609)]
    [InlineData(1, 2, 312085500)]
    [InlineData(-3, 5, 621793751)]
    public void A_place_always_gives_the_same_numbers(int x, int y, int seed)
        => Assert.Equal(new Random(seed).Next(), new Cell(x, y, Z: 7).GetRandomGenerator().Next());
}
