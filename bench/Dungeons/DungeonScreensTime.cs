/*
 * Times how long a player waits between asking for a dungeon's levels and seeing them. All rounds
 * share one headless game and kingdom, so only the first opening of each dungeon meets it
 * unprepared; it is printed beside the median. Each round closes the previous screen outside the
 * measured time.
 */
using Engine.Platform;
using Game.Dungeons;
using Game.Dungeons.Levels;
using Game.Dungeons.List;
using Game.Screens;
using Game.Screens.Routing;
using static SceneTime;

/// Measures the main thread's time for opening a dungeon's levels at home on day 30, without rendering.
static class DungeonScreensTime
{
    const int Rounds = 20;

    [Benchmark("dungeons screens", "measures how long the levels of a dungeon take to open")]
    public static void Print()
    {
        var game = new HeadlessHost();
        var kingdom = GrownKingdom.Open(game, day: 30);
        game.Scene.Pictures.WaitsForSprites = false;                    // as in the game's window, where frames never wait for pictures
        var (router, stack) = (kingdom.Get<MapScreensManager>(), kingdom.Get<IScreensStackManager>());
        foreach (var type in (RovuvodeType[])[RovuvodeType.Courage, RovuvodeType.Artifacts2, RovuvodeType.PinkPhantom])
        {
            var dungeon = kingdom.Get<IRovuvodeDefinitionModelProvider>().GetByType(type)!;
            // ToList runs the rounds once, here; a lazy sequence would open the screens again at
            // each use.
            var times = Enumerable.Range(0, Rounds).Select(_ =>
            {
                if (stack.TopScreen is RovuvodeLevelsScreenView open) stack.CloseScreen(open);
                DrawingTime.Step(game);
                return Time(() =>
                {
                    // The request is only queued, and the steps below carry it out. The last step
                    // adds one frame with the screen already on top.
                    game.Scene.Loop.Post(_ => router.Open(new ShowDungeonLevelsSignal(dungeon)), null);
                    while (stack.TopScreen is not RovuvodeLevelsScreenView) DrawingTime.Step(game);
                    DrawingTime.Step(game);
                });
            }).ToList();
            Console.WriteLine($"milliseconds to open the {dungeon.LevelDefinitions.Count} levels of {dungeon.DisplayName}: {Median(times):0.0} (goal 50), the first time {times[0]:0}");
        }
    }
}
