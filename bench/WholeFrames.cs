/*
 * Draws the game into a bitmap in memory and prints the average time of a frame for two window
 * sizes. Home and battle each get a new host and surface. Both use Step, which advances the game
 * by a sixtieth of a second and draws the stage once. Tell repeats it for the views of the home,
 * while the battle is driven by ShownBattleTime.
 */
using System.Numerics;
using Engine.Platform;
using Game.Empire.Land;
using Game.Home;
using Game.Screens;
using SkiaSharp;
using Tests.Players;

/// Measures the time for a whole frame with rendering on the processor, as without a graphics chip.
sealed class WholeFrames : IDisposable
{
    const int Day = 30, WarmUp = 120, Frames = 1000;
    readonly HeadlessHost game;
    readonly SKSurface window;

    WholeFrames(int width, int height)
    {
        // The cast matters: as integers, 540 / 1200 would be 0 instead of .45.
        game = new(width / (float)height);
        game.Stage.CachesStaticLayer = true;
        window = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Premul));
    }

    [Benchmark("frames", "measures the processor time of a frame including rendering, at home and in a battle")]
    public static void Print()
    {
        foreach (var (width, height) in new[] { (540, 1200), (1920, 1080) })
        {
            Console.WriteLine($"processor's milliseconds for each of {Frames:N0} frames at {width} × {height}:");
            using (var home = new WholeFrames(width, height)) home.MeasureHome();
            using (var battle = new WholeFrames(width, height)) battle.MeasureBattle();
        }
    }

    void MeasureHome()
    {
        var stack = GrownKingdom.Open(game, GrownPlayer.Disk(Day, DateTime.Now)).Get<IScreensStackManager>();
        var land = game.Scene.Root.GetAll<KingdomScreen>(includeInactive: false).Single().map.pinchableScrollRect;
        Tell("home, in the season's weather", stack, Step);
        // The weather stays hidden from here on, so the dragged map is measured without it too.
        land.Object.GetAll<KingdomMapSeasonalAssetsLoader>(includeInactive: false).Single().overlayContainer.SetActive(false);
        Tell("home, without weather", stack, Step);
        var (middle, angle) = (land.Position, 0f);
        Tell("home, while the map is dragged", stack, () =>
        {
            // Moves the map on a circle with a radius of 50 around its first position. At .05 per
            // frame, a round takes about 126 frames, and the position changes in each of them.
            land.Position = middle + 50 * new Vector2(MathF.Sin(angle += .05f), MathF.Cos(angle));
            Step();
        });
    }

    void MeasureBattle()
    {
        var work = 0.0;
        // Only the work inside Step is added up. The sum is divided by Frames, so the average is
        // right only if the action runs that many times.
        ShownBattleTime.Watch(game, Frames, () => work += SceneTime.Work(Step));
        Console.WriteLine($"  a battle that fights itself: {work / Frames:0.0}");
    }

    /// Repeats the measurement if a popup has covered the map meanwhile.
    void Tell(string what, IScreensStackManager stack, Action step)
    {
        double work;
        do
        {
            stack.CloseAllScreens();
            for (var i = 0; i < WarmUp; i++) step();
            work = SceneTime.Work(() =>
            {
                for (var i = 0; i < Frames; i++) step();
            });
        }
        while (!stack.IsEmpty);
        Console.WriteLine($"  {what}: {work / Frames:0.0}");
    }

    void Step()
    {
        game.Run(seconds: 1 / 60.0);
        var canvas = window.Canvas;
        // The canvas keeps its matrix between frames, so without this the scale and shift would
        // pile up.
        canvas.ResetMatrix();
        canvas.Clear();
        // Fits the stage's height to the bitmap's. The shift that follows is therefore in units of
        // the stage, and brings the window's left edge to 0.
        canvas.Scale(canvas.DeviceClipBounds.Height / game.Stage.Height);
        canvas.Translate(-game.Stage.WindowBounds.Left, 0);
        game.Stage.Draw(canvas);
    }

    public void Dispose() => window.Dispose();
}
