/*
 * Measures opening, dragging and zooming Mystery Island in a headless game whose frames don't wait
 * for pictures. Print prepares a player and the kingdom, opens the screen repeatedly, dismisses
 * what lies above it, and then sends touch input one frame at a time. Step advances the game and
 * returns the time of each frame, and Tell summarizes them. The drags and zooms act on the island
 * left open by the last opening.
 */
using System.Diagnostics;
using Engine.Input;
using Engine.Platform;
using Game.HexIsland;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Shell;

/// Measures the screen of Mystery Island as shown in a window. Frames are measured without rendering.
static class IslandTime
{
    const int Openings = 20, Moves = 600;

    [Benchmark("island", "measures how long Mystery Island takes to open, and the frames of dragging and zooming it")]
    public static void Print()
    {
        var game = new HeadlessHost();
        var (services, player) = GrownKingdom.Begin(game);
        game.Scene.Pictures.WaitsForSprites = false;
        // Marked as shown before the kingdom is loaded, so that it starts with these indexes
        // already recorded.
        player.data.VazovidiManagerData.ShownCutsceneIndexes.AddRange([0, 1, 2, 3]);
        var kingdom = game.Run(() =>
        {
            services.Get<GameFlow>().SetInitialParty(18, 23, 13, 25, 14);
            return services.Get<IGameSceneManager>().LoadKingdomScene();
        })!;
        Step(game, frames: 120);

        List<double> openings = [];
        // Only Show and the first frame after it are timed. The 5 frames before let the closing
        // finish, and the 60 after keep later work of this opening out of the next.
        for (var i = 0; i < Openings; i++)
        {
            kingdom.Get<IScreensStackManager>().CloseAllScreens();
            Step(game, frames: 5);
            var clock = Stopwatch.StartNew();
            game.Run(() => kingdom.Get<IUIController<SpecificStageInput>>().Show(new()));
            DrawingTime.Step(game);
            openings.Add(clock.Elapsed.TotalMilliseconds);
            Step(game, frames: 60);
        }
        // Of 20 sorted times this takes index 10, the upper of the two middle ones.
        Console.WriteLine($"milliseconds to open the island: {openings.Order().ElementAt(Openings / 2):0.0}, the first time with its scene {openings[0]:0}");

        while (kingdom.Get<IScreensStackManager>().TopScreen is not VazovidiView)           // an introduction is shown before
        {
            game.Keyboard.Press(Key.Escape);
            Step(game, frames: 60);
        }
        var touchDispatcher = services.Get<TouchDispatcher>();
        touchDispatcher.Down(360, 800);
        // The spread runs all moves at once, before Up below; a lazy query would move the finger
        // only after it was lifted.
        List<double> drags = [.. Enumerable.Range(0, Moves).SelectMany(move =>
        {
            // The finger stays within 300 of its start, so x runs from 60 to 660 and y from 500 to
            // 1100. The different divisors keep it from tracing the same loop again and again.
            touchDispatcher.Move(360 + 300 * MathF.Sin(move / 20f), 800 + 300 * MathF.Cos(move / 27f));
            return Step(game, frames: 1);
        })];
        touchDispatcher.Up(360, 800);
        List<double> zooms = [.. Enumerable.Range(0, Moves).SelectMany(move =>
        {
            // Integer division changes the direction every 30 moves: 0 to 29 give 1, 30 to 59 give
            // -1. The 600 moves hold ten blocks of each, so the steps add up to 0.
            touchDispatcher.Turn(360, 800, distance: move / 30 % 2 == 0 ? 1 : -1);
            return Step(game, frames: 1);
        })];
        Tell("dragging", drags);
        Tell("zooming", zooms);
        foreach (var error in game.Errors) Console.Error.WriteLine(error);
    }

    /// <summary>
    /// The times must not be empty, as both the median and the maximum need one. A frame of exactly
    /// 33 ms isn't counted as over.
    /// </summary>
    static void Tell(string what, List<double> times) => Console.WriteLine(
        $"{what} it: {times.Order().ElementAt(times.Count / 2):0.00} ms a frame, the longest {times.Max():0.0}, {times.Count(time => time > 33)} of {times.Count} over 33 ms");

    /// <summary>
    /// All frames are stepped before it returns, so callers that ignore the result still advance
    /// the game.
    /// </summary>
    static double[] Step(HeadlessHost game, int frames) => [.. Enumerable.Range(0, frames).Select(_ =>
    {
        var clock = Stopwatch.StartNew();
        DrawingTime.Step(game);
        return clock.Elapsed.TotalMilliseconds;
    })];
}
