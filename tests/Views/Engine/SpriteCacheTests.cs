/*
 * Checks when SpriteCache draws a picture anew, what it drops, and what a window shows while slow
 * or blurred pictures are still in the making. Some tests use a cache directly, through Show and a
 * small bitmap; others run a headless game and look at one pixel of its picture. Square writes
 * each real drawing into a shared list, which tells a cached picture from a new one, and Slow
 * waits at a gate, so that a test decides when its drawing may finish.
 */
using System.Numerics;
using Engine.Building;
using Engine.Drawing;
using Engine.Platform;
using Game.Kit;
using SkiaSharp;
using Xunit;

namespace Tests.Engine;

public class SpriteCacheTests
{
    static readonly Vector2 size = new(10, 10);
    readonly List<Exception> errors = [];
    /// <summary>
    /// Gets one entry for each time a Square is really drawn; a picture taken from the cache adds
    /// none.
    /// </summary>
    readonly List<SKColor> drawn = [];
    readonly SKBitmap screen = new(40, 20);

    [Fact]
    public void Equal_pictures_are_drawn_once_for_each_density()
    {
        var store = new SpriteCache(errors.Add);
        ShowTwice(store, density: 1);
        ShowTwice(store, density: 1);
        // While redrawing is paused, the new density adds no drawing. It gets its own one, the
        // second in the list, as soon as the pause ends.
        store.IsRedrawPaused = true;
        ShowTwice(store, density: 2);
        Assert.Single(drawn);
        store.IsRedrawPaused = false;
        ShowTwice(store, density: 2);
        Assert.Equal(2, drawn.Count);
        // At density 2 a square of 10 covers 20 pixels, so the first ends at column 19 and the
        // second, moved by 10 units, ends at column 39.
        Assert.Equal([SKColors.Red, SKColors.Red], [screen.GetPixel(19, 19), screen.GetPixel(39, 19)]);
    }

    [Fact]
    public void What_was_not_shown_for_longest_makes_room()
    {
        var store = new SpriteCache(errors.Add, capacity: 2200);             // slightly less than three squares
        SKColor[] frames = [SKColors.Red, SKColors.Blue, SKColors.Lime, SKColors.Lime, SKColors.Blue, SKColors.Red];
        // Lime is one too many and drives out red, which was shown longest ago. The next lime and
        // blue come from the cache, and the last red must be drawn again, which makes four
        // drawings for six frames.
        foreach (var color in frames) Show(store, 1, new Square(color, drawn), 0);
        Assert.Equal([SKColors.Red, SKColors.Blue, SKColors.Lime, SKColors.Red], drawn);
    }

    /// In a window, a slow portrait appears when it is ready. The previous one stays until then.
    [Fact]
    public void A_slow_picture_holds_up_no_frame()
    {
        var game = new HeadlessHost();
        // Without this the host would wait for slow sprites, and there would be no time in between
        // to look at.
        game.Scene.Pictures.WaitsForSprites = false;
        using var gate = new ManualResetEventSlim();
        var spriteGraphic = game.Scene.Root.Paint(new Slow(SKColors.Red, null)).Fill();
        while (SeenIn(game) != SKColors.Red) Thread.Sleep(1);
        // The gate is still closed, so the blue drawing can't finish before the next line looks at
        // the picture.
        spriteGraphic.Show(new Slow(SKColors.Blue, gate));
        Assert.Equal(SKColors.Red, SeenIn(game));
        gate.Set();
        while (SeenIn(game) != SKColors.Blue) Thread.Sleep(1);
    }

    [Fact]
    public void What_lies_below_a_slow_picture_is_seen_until_it_is_ready()
    {
        var game = new HeadlessHost();
        game.Scene.Pictures.WaitsForSprites = false;
        using var gate = new ManualResetEventSlim();
        game.Scene.Root.Paint(new Square(SKColors.Red, drawn)).Fill();
        game.Scene.Root.Paint(new Slow(SKColors.Blue, gate)).Fill();
        // The blue picture lies on top but is held at the gate, so its place must let the red one
        // through instead of staying empty.
        Assert.Equal(SKColors.Red, SeenIn(game));
        gate.Set();
        while (SeenIn(game) != SKColors.Blue) Thread.Sleep(1);
    }

    /// Even with many portraits, a frame waits only for pictures that it needs at once.
    [Fact]
    public async Task Slow_pictures_let_those_go_first_that_a_frame_needs()
    {
        var game = new HeadlessHost();
        game.Scene.Pictures.WaitsForSprites = false;
        using var gate = new ManualResetEventSlim();
        // Each picture has a colour of its own, because equal ones could share a single drawing
        // and wouldn't keep many threads busy.
        for (var i = 0; i < 100; i++) game.Scene.Root.Paint(new Slow(new((uint)i), gate)).Fill();
        game.Scene.Root.Paint(new Square(SKColors.Red, drawn)).Fill();
        // Opens the gate after a minute, so that a frame that does wait for the slow pictures
        // makes the test fail instead of hang.
        using var timeout = new Timer(_ => gate.Set(), null, dueTime: 60_000, period: Timeout.Infinite);
        using var picture = await Task.Factory.StartNew(() => game.Picture(pixelsPerUnit: .1f), TaskCreationOptions.LongRunning);     // not a thread of the pool, as in a window
        // Must be read before the gate is opened below, or it would be true in any case.
        var hasWaited = gate.IsSet;
        gate.Set();
        // The drawings still use the gate, so they have to end before it is disposed at the end of
        // the method.
        await Task.WhenAll(game.Scene.Pictures.Unfinished);
        Assert.False(hasWaited);
        Assert.Equal(SKColors.Red, picture.GetPixel(9, 9));
    }

    [Fact]
    public void A_broken_picture_is_reported_once_and_seen()
    {
        var store = new SpriteCache(errors.Add);
        Show(store, 1, new Broken(), 0);
        // This is another instance, but the two records are equal, so the failure of the first has
        // to be remembered for it as well.
        Show(store, 1, new Broken(), 0);
        Assert.Single(errors);
        // Something visible takes the place of the picture that failed.
        Assert.NotEqual(SKColor.Empty, screen.GetPixel(1, 1));
    }

    [Fact]
    public void An_empty_place_is_no_error()
    {
        using var canvas = new SKCanvas(screen);
        // A width of -30 and a height of 0 leave nothing to draw, which must pass without a
        // report.
        new SpriteCache(errors.Add).Draw(canvas, new Square(SKColors.Red, drawn), new(-30, 0));
        Assert.Empty(errors);
    }

    [Fact]
    public void Memory_that_is_used_again_shows_nothing_of_before()
    {
        // With no capacity, no picture can stay for the next turn, so memory is free to be used
        // again at once.
        var (store, large) = (new SpriteCache(errors.Add, capacity: 0), new Vector2(400, 300));
        using var page = new SKBitmap(400, 300);
        using var canvas = new SKCanvas(page);
        for (var turn = 0; turn < 10; turn++)
        {
            store.Begin(1);
            canvas.Clear();
            // A transparent square leaves its pixels as they were, so red from the turn before
            // would shine through if the memory weren't cleared. Even turns are red, odd ones
            // transparent.
            store.Draw(canvas, new Square(turn % 2 == 0 ? SKColors.Red : SKColors.Transparent, drawn), large);
            Assert.Equal(turn % 2 == 0 ? SKColors.Red : SKColors.Empty, page.GetPixel(200, 150));
        }
    }

    /// In a window, the blurred picture is drawn by another thread.
    [Fact]
    public void What_lies_below_a_dialog_is_seen_until_it_is_blurred()
    {
        var game = new HeadlessHost();
        game.Scene.Pictures.WaitsForSprites = false;
        game.Scene.Root.Paint(new Square(SKColors.Red, drawn)).Fill();
        game.Scene.Root.Child("Veil").Add(new BlurredBackground { Shade = SKColors.Blue }).Fill();
        List<SKColor> seen = [];
        // Goes on until the last picture has no red left, which means that the blue shade covers
        // the ground completely.
        while (seen is not [.., { Red: 0 }])
        {
            game.Run(seconds: 1 / 60.0);
            using var picture = game.Picture(pixelsPerUnit: .1f);
            seen.Add(picture.GetPixel(9, 9));
        }
        Assert.Equal(SKColors.Red, seen[0]);
        // Red and blue add up to about 255 in each picture, for example 127 and 128 halfway. A gap
        // between the ground and the shade would fall below the range.
        Assert.All(seen, color => Assert.InRange(color.Red + color.Blue, 250, 260));
    }

    /// Lists create their new rows after everything else has its position.
    [Fact]
    public void In_another_window_a_dialog_shows_what_has_come_to_rest_below_it()
    {
        var game = new HeadlessHost();
        var page = game.Scene.Root.Paint(new Square(SKColors.Red, drawn)).FillWindow();
        // A transparent shade adds no colour, so the pixel read later is that of the page below.
        game.Scene.Root.Child("Veil").Add(new BlurredBackground { Shade = SKColors.Transparent }).FillWindow();
        Assert.Equal(SKColors.Red, Seen());
        // Changes the page one step after the stage has settled, so a backdrop taken at the moment
        // of settling would still be red.
        game.Stage.Settled += () => game.Scene.Loop.Later(0, () => page.Show(new Square(SKColors.Lime, drawn)));
        game.Stage.Resize(1.5f);
        Assert.Equal(SKColors.Lime, Seen());

        SKColor Seen()
        {
            // Pictures are taken along the way too, because drawing them is part of what brings
            // the backdrop up to date.
            for (var frame = 0; frame < 20; frame++)
            {
                game.Run(seconds: 1 / 60.0);
                game.Picture(pixelsPerUnit: .1f).Dispose();
            }
            using var picture = game.Picture(pixelsPerUnit: .1f);
            return picture.GetPixel(9, 9);
        }
    }

    /// The window's width isn't a multiple of the blurred picture's pixels.
    [Fact]
    public void What_lies_below_a_dialog_is_blurred_up_to_the_last_column()
    {
        const int Wide = 1366, High = 768;
        var game = new HeadlessHost(Wide / (float)High);
        game.Scene.Root.Paint(new Square(SKColors.Red, drawn)).FillWindow();
        game.Scene.Root.Child("Veil").Add(new BlurredBackground { Shade = SKColors.Blue.WithAlpha(100) }).FillWindow();
        game.Run(seconds: 1);
        // Pixels per unit are chosen so that the picture is 768 pixels high, whatever height the
        // stage has in units.
        using var picture = game.Picture(High / game.Stage.Height);
        // The ground has one colour, so a last column that the blur missed or mixed with emptiness
        // would differ from the middle.
        Assert.Equal(picture.GetPixel(Wide / 2, High / 2), picture.GetPixel(picture.Width - 1, High / 2));
    }

    /// Only some of many equal columns are stored. Round corners can differ slightly.
    [Theory]
    [InlineData(1, 620.5f), InlineData(1.37f, 301), InlineData(2, 90)]
    public void A_wide_frame_looks_as_if_it_were_kept_whole(float density, float width)
    {
        // Pixels left free on each side, so that whatever a frame draws beyond its own size is
        // compared as well.
        const int Border = 60;
        var (store, root, place) = (new SpriteCache(errors.Add), new HeadlessHost().Scene.Root, new Vector2(width, 180));
        store.Begin(density);
        foreach (var frame in (StaticSprite[])[root.Frame().Picture!, root.SunkField().Picture!, root.DarkPanel().Picture!, root.Card().Picture!, root.ListRow(place.Y).Picture!])
        {
            // The same frame is drawn once through the cache and once directly, at the same place
            // and density.
            var (shown, whole) = (Look(canvas => store.Draw(canvas, frame, place)), Look(canvas => frame.Draw(canvas, place)));
            // Compares byte by byte, and the worst difference in any channel may be 10 of 255.
            Assert.InRange(shown.Zip(whole).Max(pair => Math.Abs(pair.First - pair.Second)), 0, 10);
        }

        byte[] Look(Action<SKCanvas> draw)
        {
            using var page = new SKBitmap((int)(width * density) + 2 * Border, (int)(place.Y * density) + 2 * Border, SKColorType.Rgba8888, SKAlphaType.Premul);
            using var canvas = new SKCanvas(page);
            canvas.Clear(SKColors.Transparent);
            // Moving before scaling keeps the border at 60 pixels for each density. At 1.37 a
            // width of 301 becomes 412 pixels, and the page 532.
            canvas.Translate(Border, Border);
            canvas.Scale(density);
            draw(canvas);
            return page.Bytes;
        }
    }

    /// <summary>
    /// Shows two equal but separate squares side by side, in two passes of the cache.
    /// </summary>
    void ShowTwice(SpriteCache store, float density)
    {
        Show(store, density, new Square(SKColors.Red, drawn), 0);
        Show(store, density, new Square(SKColors.Red, drawn), 10);
    }

    /// <summary>
    /// Begin must come before Draw and get the density by which the canvas is scaled. The offset is
    /// in units, because the canvas is scaled first.
    /// </summary>
    void Show(SpriteCache store, float density, StaticSprite staticSprite, float x)
    {
        using var canvas = new SKCanvas(screen);
        canvas.Scale(density);
        canvas.Translate(x, 0);
        store.Begin(density);
        store.Draw(canvas, staticSprite, size);
    }

    /// <summary>
    /// Takes a new picture on each call. At a tenth of a pixel per unit, pixel 9, 9 covers the
    /// units from 90 to 100 from the upper left corner.
    /// </summary>
    static SKColor SeenIn(HeadlessHost game)
    {
        using var picture = game.Picture(pixelsPerUnit: .1f);
        return picture.GetPixel(9, 9);
    }

    /// <summary>
    /// As a record, it equals another square with the same colour and the same list instance. The
    /// cache relies on that equality to find a picture again.
    /// </summary>
    sealed record Square(SKColor Color, List<SKColor> Drawn) : StaticSprite
    {
        public override void Draw(SKCanvas canvas, Vector2 size)
        {
            Drawn.Add(Color);
            using var paint = new SKPaint { Color = Color };
            canvas.DrawRect(0, 0, size.X, size.Y, paint);
        }
    }

    sealed record Slow(SKColor Color, ManualResetEventSlim? Gate) : StaticSprite
    {
        public override bool LoadsAsynchronously => true;
        public override bool IsOpaque => true;

        public override void Draw(SKCanvas canvas, Vector2 size)
        {
            // Holds the drawing thread until the gate opens; without a gate it draws at once.
            Gate?.Wait();
            canvas.DrawColor(Color);
        }
    }

    sealed record Broken : StaticSprite
    {
        public override void Draw(SKCanvas canvas, Vector2 size) => throw new FileNotFoundException();
    }
}
