/*
 * Prints how long the campaign takes to open, how long frames last while it zooms into a land, and
 * the managed memory before and after many such zooms. The constructor starts a headless game,
 * completes the story stages except the last, and loads the kingdom. Print then calls Open before
 * Dive on one instance, and this order matters: Open leaves the campaign on top, where Visit
 * expects it. Both advance the game with DrawingTime.Step, directly or through Frames.
 */
using System.Diagnostics;
using Engine.Input;
using Engine.Platform;
using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Screens;
using Game.Shell;
using Infrastructure.Wiring;

/// Measures the campaign's screen as shown in a window. Frames are measured without rendering.
sealed class MapTimes
{
    const int Openings = 20, Visits = 100;
    const double FrameMilliseconds = 1000 / 60.0;

    readonly HeadlessHost game = new();
    readonly Container kingdom;
    readonly int lands;

    MapTimes()
    {
        var (services, player) = GrownKingdom.Begin(game);
        game.Scene.Pictures.WaitsForSprites = false;
        var episodes = services.Get<IEpisodeMapLookupService>();
        // The last stage is dropped after the episodes are joined, so a single stage is left out
        // of the whole campaign, not one in each episode.
        foreach (var stage in episodes.GetAllStagesInGame().OrderBy(episode => episode.Key.Number).SelectMany(episode => episode.Value).SkipLast(1))
            services.Get<ISagaProgressManager>().HandleStageCompletion(EpisodeType.Story, stage.stageId, SagaDifficulty.Normal, StageStars.ThreeStars, null, null, null);
        player.data.lastShownCutsceneEpisodeIndex = lands = episodes.MaxEpisodeNumber;

        kingdom = game.Run(() => services.Get<IGameSceneManager>().LoadKingdomScene())!;
        Frames(count: 120);
    }

    IScreensStackManager Screens => kingdom.Get<IScreensStackManager>();

    [Benchmark("campaign maps", "opens the campaign and zooms into its lands, and measures frames and memory")]
    public static void Print()
    {
        var maps = new MapTimes();
        maps.Open();
        maps.Dive();
        foreach (var error in maps.game.Errors) Console.Error.WriteLine(error);
    }

    void Open()
    {
        List<double> times = [];
        for (var i = 0; i < Openings; i++)
        {
            Screens.CloseAllScreens();
            // Closing gets a frame of its own, so that it does not count in the time to open.
            Frames(count: 1);
            var clock = Stopwatch.StartNew();
            game.Run(() => kingdom.Get<ICampaignSceneUIController>().Show());
            DrawingTime.Step(game);
            times.Add(clock.Elapsed.TotalMilliseconds);
            Frames(count: 5);
        }
        // Order leaves the list itself as it was, so times[0] is still the first opening; index 10
        // of the 20 sorted times serves as the median.
        Console.WriteLine($"milliseconds to open the campaign: {times.Order().ElementAt(Openings / 2):0.0}, the first time with its pictures {times[0]:0}");
    }

    void Dive()
    {
        var (firstWaits, firstFrames) = (new List<double>(), new List<double>());
        for (var episode = 0; episode < lands; episode++)
        {
            var (wait, frames) = Visit(episode);
            firstWaits.Add(wait);
            firstFrames.AddRange(frames);
        }
        Console.WriteLine($"into {lands} lands for the first time: the dive begins after {firstWaits.Average():0} ms; " +
            $"its longest frame {firstFrames.Max():0.0} ms, {firstFrames.Count(time => time > 33)} of {firstFrames.Count} over 33 ms");

        var before = GC.GetTotalMemory(forceFullCollection: true);
        // The remainder goes round the lands again: with 12 lands, visit 14 opens land 2.
        List<double> later = [.. Enumerable.Range(0, Visits).SelectMany(visit => Visit(visit % lands).Frames).Order()];
        Console.WriteLine($"later dives: {later[later.Count / 2]:0.00} ms a frame, the longest {later[^1]:0.0}, {later.Count(time => time > 33)} of {later.Count} over 33 ms");
        Console.WriteLine($"managed memory before and after {Visits} lands: {before / 1e6:0.0} and {GC.GetTotalMemory(forceFullCollection: true) / 1e6:0.0} MB");
    }

    /// Returns all frames from the tap to the end of the zoom into the land.
    (double Wait, List<double> Frames) Visit(int episode)
    {
        var screen = (CampaignSceneView)Screens.TopScreen!;
        var (chart, frames, clock) = (screen.storyMap, new List<double>(), Stopwatch.StartNew());
        // Posted to the loop, so that the work of the click falls into a measured frame.
        game.Scene.Loop.Post(_ => chart.nodes[episode].button.Click(), null);
        while (chart.pinchableScrollRect.Enabled) frames.AddRange(Frames(count: 1));
        // This is real time including the pauses in Frames, while the frame times leave those out.
        var wait = clock.Elapsed.TotalMilliseconds;
        frames.AddRange(Frames(count: 40));
        game.Keyboard.Press(Key.Escape);
        Frames(count: 45);
        return (wait, frames);
    }

    /// Runs frames at the speed of a window while other threads draw pictures.
    double[] Frames(int count) => [.. Enumerable.Range(0, count).Select(_ =>
    {
        var clock = Stopwatch.StartNew();
        DrawingTime.Step(game);
        var taken = clock.Elapsed.TotalMilliseconds;
        // Pauses only while pictures are unfinished, to give the other threads their time; a frame
        // of 4.2 ms is followed by 12 ms of sleep, since the cast cuts 12.47.
        if (taken < FrameMilliseconds && game.Scene.Pictures.Unfinished.Length > 0) Thread.Sleep((int)(FrameMilliseconds - taken));
        return taken;
    })];
}
