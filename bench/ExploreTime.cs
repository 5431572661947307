/*
 * Opens each land in a headless game and prints how long that took and how evenly a walk through
 * it runs. Print loads the kingdom with a party of five, steps the game until the land is ready,
 * and collects the frame times from Walk. Walk is lazy, so its frames run only while Print fills
 * the list. Step keeps the pace of a window, but returns only the time spent working. The lands
 * share one game and party, so each is ended before the next starts.
 */
using System.Diagnostics;
using System.Numerics;
using Engine.Input;
using Engine.Platform;
using Game.Explore;
using Game.Explore.Party;
using Game.Shell;
using Infrastructure.Content;

/// Measures walks through the lands with five heroes, at the speed of a window. Frames are measured without rendering.
static class ExploreTime
{
    const double FrameMilliseconds = 1000 / 60.0;
    const int Frames = 1500;

    [Benchmark("explore", "measures how long a land takes to open, and the frames of a walk with five heroes")]
    public static void Print()
    {
        var game = new HeadlessHost();
        var (services, player) = GrownKingdom.Begin(game);
        game.Scene.Pictures.WaitsForSprites = false;
        game.Run(() =>
        {
            services.Get<GameFlow>().SetInitialParty(18, 23, 13, 25, 14);
            return services.Get<IGameSceneManager>().LoadKingdomScene();
        });

        foreach (var (name, zone) in services.Get<Rows<ExploreZoneData>>())
        {
            var (explore, clock) = (services.Get<IExploreOrchestrator>(), Stopwatch.StartNew());
            // Doesn't wait for the land, so the loop below must step the frames in which it loads,
            // until the walking hero exists and the loading screen has gone.
            game.Run(() =>
            {
                explore.StartExplore(new(zone, player.Party));
                return Task.CompletedTask;
            });
            while (game.Scene.Root.GetAll<ExplorePlayerController>(includeInactive: false).FirstOrDefault() is null || services.Get<ILoadingProgressOverlay>().IsDisplaying()) Step(game);
            Console.Write($"{name}: open after {clock.ElapsedMilliseconds} ms, loading screen and all; ");

            List<double> times = [.. Walk(game, zone)];
            times.Sort();
            Console.WriteLine($"a walk: {times[times.Count / 2]:0.00} ms a frame, the longest {times[^1]:0.0}, {times.Count(time => time > 33)} of {times.Count} over 33 ms");
            game.Run(explore.EndExplore);
        }
        foreach (var error in game.Errors) Console.Error.WriteLine(error);
    }

    /// Walks from south to north and back, through trees and rocks, but around enemies.
    static IEnumerable<double> Walk(HeadlessHost game, ExploreZoneData zone)
    {
        var wanderer = game.Scene.Root.GetAll<ExplorePlayerController>(includeInactive: false).First();
        var (ground, fights) = (zone.Ground, zone.Objects.Values.Where(one => one.stageId is not null).Select(one => zone.Ground.PlaceOf(one.At[0]).X).ToList());
        // Takes the column whose nearest fight is farthest away. In a land 30 wide with fights at
        // 10 and 20, column 3.5 wins with a distance of 6.5, while 14.5 has only 4.5.
        var column = Enumerable.Range(3, ground.Width - 6).Select(x => x + .5f).MaxBy(x => fights.Min(fight => Math.Abs(fight - x)));
        wanderer.SetPosition(new Vector2(column, 3));             // the jump to the other end isn't measured
        for (var i = 0; i < 30; i++) Step(game);
        for (var frame = 0; frame < Frames; frame++)
        {
            // Falls from 1 to 0 at frame 750 and rises again, so the hero goes from 3 up to the
            // height less 3, and back.
            var share = MathF.Abs(1 - 2f * frame / Frames);
            if (frame % 3 == 0) wanderer.SetPosition(new Vector2(column, 3 + (ground.Height - 6) * (1 - share)));
            game.Keyboard.Hold(frame < Frames / 2 ? Key.Up : Key.Down, true);
            game.Keyboard.Hold(frame < Frames / 2 ? Key.Down : Key.Up, false);
            yield return Step(game);
        }
    }

    /// <summary>
    /// A frame of 12 ms sleeps for almost 5 more and returns 12; one of 20 ms doesn't sleep.
    /// </summary>
    static double Step(HeadlessHost game)
    {
        var clock = Stopwatch.StartNew();
        DrawingTime.Step(game);
        var milliseconds = clock.Elapsed.TotalMilliseconds;
        if (milliseconds < FrameMilliseconds) Thread.Sleep(TimeSpan.FromMilliseconds(FrameMilliseconds - milliseconds));      // waits for the next frame, while other threads draw pictures
        return milliseconds;
    }
}
