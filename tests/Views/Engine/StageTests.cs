/*
 * Builds small scenes on a headless stage and checks the pixels that come out: clipping, tints,
 * groups, fills, canvas order, occlusion and how far things reach in a wide window. The cases are
 * functions that fill the scene's root; the tests call them, let the game run briefly so that
 * everything gets its place, and then read a picture. The middle of the usual stage is at 360,
 * 800, and the pictures count rows downwards while positions in the scene count upwards. The
 * helpers at the end paint plain colours, so that a single pixel tells what is on top.
 */
using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Particles;
using Engine.Platform;
using Engine.Spare;
using SkiaSharp;
using Xunit;

namespace Tests.Engine;

public class StageTests
{
    readonly HeadlessHost game = new();

    /// Each case adds a red square 300 above the middle of the stage, which must not be visible.
    public static TheoryData<string, Action<SceneObject>> Hidden => new()
    {
        { "outside its view", root => Red(root.Viewport().Center(100, 100).Child("Row").Center(100, 100, y: 300)) },
        { "with a canvas of its own", root => Red(OnCanvas(root.Viewport().Center(100, 100).Child("Row").Center(100, 100, y: 300))) },
        { "in a view in a view", root => Red(root.Viewport().Center(100, 100).Viewport().Center(100, 800)) },
        { "in a hidden canvas", root => Red(OnCanvas(OnCanvas(root.Child("Cover").Fill(), isVisible: false).Child("Row").Center(100, 800))) },
    };

    [Theory]
    [MemberData(nameof(Hidden))]
    public void What_is_cut_off_stays_unseen(string where, Action<SceneObject> build)
    {
        build(game.Scene.Root);
        game.Run(seconds: .1);
        using var picture = game.Picture();
        // The middle is at 800, so a square 300 above it would show at 500. The cases that don't
        // move up are 800 high, from 400 to 1200, and cover this point too.
        Assert.True(picture.GetPixel(360, 500) != SKColors.Red, where);
    }

    /// Each case changes the colour in the middle of the stage.
    public static TheoryData<string, string, Action<SceneObject>> Looks => new()
    {
        { "tint", "#800000", root => Plate(root, SKColors.White).Tint(new(0x80, 0, 0)) },
        { "material", "#4C4C4C", root => Plate(root, SKColors.Red).Grey() },
        { "half a group", "#7F007F", root =>
        {
            Plate(root, SKColors.Blue);
            var half = root.Child("Half").Fill().Add(new Group { Alpha = .5f });
            Plate(half, SKColors.Lime);
            Plate(half, SKColors.Red);
        } },
        { "grey group, canvas inside", "#4C4C4C", root =>
            Plate(OnCanvas(root.Child("Grey").Fill().Add(new Group { Material = Material.Greyscale }).Child("Page").Fill()), SKColors.Red) },
        { "filled from the left", "#FF0000", root => Part(root, .6f, FillOrigin.Left) },
        { "empty at the right", "#000000", root => Part(root, .4f, FillOrigin.Left) },
        { "turned as far", "#FF0000", root => Part(root, .34f, FillOrigin.Turn).Move(x: -20, y: 10) },
        { "turned no farther", "#000000", root => Part(root, .3f, FillOrigin.Turn).Move(x: -20, y: 10) },
        { "line", "#FF0000", root => root.Child("Line").TopLeft(0, 0).Add(new Line { Width = 9, Points = [new(0, -800), new(720, -800)] }).Tint(SKColors.Red) },
        { "leaning", "#FF0000", root =>
        {
            // Upright, the tower would span 300 to 320. The pixel at 360 is red only if the slant
            // moves that height by 40 to 60.
            var tower = root.Child("Tower").Center(20, 200, x: -50);
            tower.Add(new Skew { Slant = new(.5f, 0) });
            Plate(tower, SKColors.Red);
        } },
        { "layer before order", "#FF0000", root =>
        {
            // Red has the lower order, 1 against 9, but the later layer, and the layer decides.
            Plate(OnCanvas(root.Child("Top").Fill(), SortingLayer.UI), SKColors.Red);
            Plate(OnCanvas(root.Child("Hero").Fill(), SortingLayer.Characters, order: 9), SKColors.Blue);
        } },
        { "a group keeps its canvases", "#FF0000", root =>
        {
            var below = OnCanvas(root.Child("Below").Fill(), order: 1);
            // The inner order of 9 counts only within the group. Seen from outside, the group has
            // order 1 and stays below the red canvas with 2.
            below.Get<Canvas>()!.IsGroup = true;
            Plate(OnCanvas(root.Child("Above").Fill(), order: 2), SKColors.Red);
            Plate(OnCanvas(below.Child("Inside").Fill(), order: 9), SKColors.Blue);
        } },
        { "occluded but for one", "#0000FF", root =>
        {
            var screen = root.Child("Screen").Fill();
            var spared = screen.Child("Spared").Fill();
            Plate(spared, SKColors.Blue);
            Plate(screen, SKColors.Red);
            // Red was painted last and would cover the spared blue plate, so blue shows that just
            // the rest of the screen is hidden.
            new RenderOcclusionState().SetOccluded(screen, true, [spared]);
        } },
    };

    [Theory]
    [MemberData(nameof(Looks))]
    public void Branches_are_seen_as_they_should_be(string what, string color, Action<SceneObject> build)
    {
        build(game.Scene.Root);
        game.Run(seconds: .1);
        using var picture = game.Picture();
        // The colour's text has its alpha first, so cutting three characters leaves the six digits
        // of red, green and blue.
        Assert.Equal((what, color), (what, $"#{picture.GetPixel(360, 800).ToString()[3..].ToUpperInvariant()}"));
    }

    /// Each case paints something red, with its left and right edge in a window of 1970 × 1108 whose column is 831 wide.
    public static TheoryData<string, int, int, Action<SceneObject>> Widths => new()
    {
        { "a ground", 0, 1968, root => Plate(root.Child("Page").Fill(), SKColors.Red).FillWindow() },
        { "a picture in a page that is cut off", 0, 1968, root => Plate(root.Viewport().FillWindow(), SKColors.Red).FillWindow() },
        { "a part of the column", 569, 984, root => Plate(root.Child("Half").Share(0, .5f), SKColors.Red) },
        { "a wall", 0, 1968, root => Plate(root, SKColors.Red).DockBottom(900).FromEdgeToEdge() },
        { "the window's corner", 0, 99, root => Plate(root.Child("Corners").Fill().FromEdgeToEdge().Child("Corner").TopLeft(100, 900), SKColors.Red) },
        { "what keeps to its edge", 17, 116, root => Plate(root.Child("Page").FullHeight(500).Move(x: 100), SKColors.Red).TopLeft(100, 900, x: 17).AtWindowEdge() },
        { "a page that glides in", 100, 1968, root => Plate(root.Child("Page").Fill().Move(x: 100), SKColors.Red).FillWindow() },
        { "the ground of a page beside another", 1069, 1768, root => Plate(root.Child("Page").FullHeight(700).Move(x: 434), SKColors.Red).FillWindow() },
    };

    [Theory]
    [MemberData(nameof(Widths))]
    public void What_fills_the_window_is_seen_and_touched_there(string what, int left, int right, Action<SceneObject> build)
    {
        var wide = new HeadlessHost(16 / 9f);
        build(wide.Scene.Root);
        // Makes the painted pictures answer touches, so that the visible and the touchable range
        // can be compared.
        foreach (var spriteGraphic in wide.Scene.Root.GetAll<SpriteGraphic>(includeInactive: false)) spriteGraphic.IsTouchTarget = true;
        wide.Run(seconds: .1);
        using var picture = wide.Picture();
        int[] red = [.. Enumerable.Range(0, picture.Width).Where(x => picture.GetPixel(x, 500) == SKColors.Red)];
        Assert.Equal((what, left, right), (what, red[0], red[^1]));
        // Column x is touched in its middle, hence the half, and moved by the window's left edge,
        // because touches use the stage's coordinates while the picture starts at 0.
        int[] touched = [.. Enumerable.Range(0, picture.Width).Where(x => wide.Touches.At(new(x + .5f + wide.Stage.WindowBounds.Left, 500)) is not [])];
        Assert.Equal((what, left, right), (what, touched[0], touched[^1]));
    }

    [Fact]
    public void An_occluded_screen_pauses_its_particles_and_goes_on_with_them()
    {
        var screen = game.Scene.Root.Child("Screen").Fill();
        Emitter[] sparks = [.. Enumerable.Range(0, 2).Select(_ => screen.Child("Sparks").Add(new Emitter(new() { Flow = float.PositiveInfinity })
        {
            Picture = new Disc(),
            PictureSize = new(9),
        }))];
        // One emitter is paused beforehand, so the end of the occlusion must restore what was
        // playing and not simply start everything.
        sparks[1].Pause();
        // The same instance takes both calls, as it has to know which emitters were playing.
        var state = new RenderOcclusionState();
        state.SetOccluded(screen, true);
        Assert.DoesNotContain(sparks, emitter => emitter.IsPlaying);
        state.SetOccluded(screen, false);
        Assert.Equal([true, false], sparks.Select(emitter => emitter.IsPlaying));
    }

    static SpriteGraphic Part(SceneObject root, float amount, FillOrigin start)
        => root.Child("Part").Add(new SpriteGraphic(() => new Disc(SKColors.Red)) { Amount = amount, FillsFrom = start }).Center(100, 100);

    /// <summary>
    /// Fills its parent at first. The graphic is returned so that a case can place it anew, for
    /// example with FillWindow.
    /// </summary>
    static SpriteGraphic Plate(ISceneElement parent, SKColor color) => parent.Paint("Plate", (canvas, size) =>
    {
        using var paint = new SKPaint { Color = color };
        canvas.DrawRect(0, 0, size.X, size.Y, paint);
    }).Fill();

    /// <summary>
    /// Returns the object it was given, so that canvases can be put in the middle of a chain of
    /// calls.
    /// </summary>
    static SceneObject OnCanvas(SceneObject o, SortingLayer layer = SortingLayer.Default, int order = 1)
    {
        o.Add(new Canvas { Layer = layer, Order = order });
        return o;
    }

    static SceneObject OnCanvas(SceneObject o, bool isVisible)
    {
        o.Add(new Canvas { Order = 1, Visible = isVisible });
        return o;
    }

    static void Red(ISceneElement parent) => parent.Paint("Red", (canvas, _) => canvas.DrawColor(SKColors.Red)).Fill();

    sealed record Disc(SKColor Color = default) : StaticSprite
    {
        public override void Draw(SKCanvas canvas, Vector2 size)
        {
            // The default colour is transparent, so the alpha is set to full and a disc without a
            // colour comes out black.
            using var paint = new SKPaint { IsAntialias = true, Color = Color.WithAlpha(255) };
            canvas.DrawOval(size.X / 2, size.Y / 2, size.X / 2, size.Y / 2, paint);
        }
    }
}
