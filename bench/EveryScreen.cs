using System.Diagnostics;
using Engine;
using Engine.Drawing;
using Game.Saves.Files;
using Game.Settings;
using Game.Shell;
using Game.Shell.Loading;
using Infrastructure.Device;
using SkiaSharp;
using Tests;
using Tests.Players;
using Tests.Screens;
using static SceneTime;

/// Measures all screens of the game, for a player after a year.
static class EveryScreen
{
    const int Day = 365, Shown = 5, TimedFrames = 60, ScreensBetweenPauses = 60, PauseSeconds = 200;

    /// Eight seconds, since showing ten summoned heroes takes more than five.
    const int SettlingFrames = 480;

    /// A quarter of a minute, since some animations run only every ten seconds.
    const int RestingFrames = 900;

    /// How long the map is visible before the next screen opens. It then draws its visible parts in higher resolution.
    const int ClosedFrames = 40;

    [Benchmark("screens", "opens every screen of a player of day 365, or those with the WORD in their names, and names the slowest")]
    public static void PrintOpenings(string word = "")
    {
        PrintOpenings(word, Stage.MinAspect);
        Console.WriteLine("in a window of 1920 × 1080:");
        PrintOpenings(word, Desktop);
    }

    static void PrintOpenings(string word, float aspect)
    {
        var (first, later) = (new List<Opening>(), new List<Opening>());
        Visit(word, aspect, (game, sample) =>
        {
            using var watch = new Watch(game);
            first.Add(watch.Open(sample));
            sample.Close(game);
            FinishPictures(game, ClosedFrames);                   // so that pictures of the map aren't counted for the screen
            later.Add(watch.Open(sample));
        });
        Print("the first time, with its pictures", first, goal: 150, isShort: word == "");
        Print("later", later, goal: 50, isShort: word == "");
    }

    [Benchmark("screens rest", "measures the processor time and garbage of all screens while idle, for a quarter of a minute each")]
    public static void PrintRest(string word = "")
    {
        var rests = new List<(string Screen, double Work, long Bytes, int Frames)>();
        Visit(word, Desktop, (game, sample) =>
        {
            sample.Show(game);
            using var nothing = new SKNoDrawCanvas((int)game.Host.Stage.WindowBounds.Width, (int)game.Host.Stage.Height);
            nothing.Translate(-game.Host.Stage.WindowBounds.Left, 0);
            for (var i = 0; i < SettlingFrames || game.Host.Scene.Pictures.Unfinished.Length > 0; i++) Step();
            var (bytes, frames) = (0L, 0);
            for (var i = 0; i < RestingFrames; i++)
            {
                var before = GC.GetAllocatedBytesForCurrentThread();
                Step();
                var left = GC.GetAllocatedBytesForCurrentThread() - before;
                bytes += left;
                if (left > 0) frames++;
            }
            rests.Add((sample.Name, Median(Enumerable.Range(0, TimedFrames).Select(_ => Work(Step))), bytes, frames));

            void Step()
            {
                game.Host.Run(seconds: 1 / 60.0);
                game.Host.Stage.Draw(nothing);
            }
        });
        Console.WriteLine($"{rests.Count} screens at rest, {rests.Count(rest => rest.Work > 2)} over 2 ms a frame; the slowest:");
        foreach (var (screen, work, _, _) in rests.OrderByDescending(rest => rest.Work).Take(Shown)) Console.WriteLine($"  {screen,-40}{work,8:0.00} ms");
        Console.WriteLine($"{rests.Count(rest => rest.Bytes > 0)} leave garbage, {rests.Count(rest => rest.Frames == RestingFrames)} of them in every frame; the most:");
        foreach (var (screen, _, bytes, frames) in rests.Where(rest => rest.Bytes > 0).OrderByDescending(rest => rest.Bytes).Take(word == "" ? Shown : rests.Count))
            Console.WriteLine($"  {screen,-40}{bytes,8:N0} bytes, in {frames} of {RestingFrames} frames");
    }

    [Benchmark("screens memory", "measures the memory after closing all screens, in several ROUNDS")]
    public static void PrintMemory(int rounds = 3)
    {
        using var started = new StartedGame(disk: GrownPlayer.Disk(Day));
        var game = started.Game;
        game.Host.Run(() => Task.FromResult(started.Player));
        Sample.OpenKingdom(game);
        game.Host.Scene.Pictures.WaitsForSprites = false;
        game.Host.Services.Get<IdleMemoryCleaner>().Watch();
        Tell("at home");
        var features = Features().Where(feature => feature.Day >= 30).ToList();      // each feature caches the data for its samples
        var shown = 0;
        for (var round = 1; round <= rounds; round++)
        {
            foreach (var feature in features)
            {
                if (round == 1) feature.Prepare(game);
                foreach (var sample in feature.Samples.Where(sample => !sample.IsMain(game)))
                {
                    if (!TryShow(sample)) continue;
                    FinishPictures(game);
                    if (sample.Opening is null) sample.Leave(game);         // without a controller, nothing else unloads it
                    else game.Stack.CloseAllScreens();
                    game.Host.Run(seconds: .1);
                    if (++shown % ScreensBetweenPauses == 0) Pause();
                }
            }
            Tell($"after round {round}");
        }
        foreach (var error in game.Host.Errors) Console.Error.WriteLine(error);

        // Runs the game for some minutes without input.
        void Pause()
        {
            game.Host.Touches.Move(0, 0);
            var loop = game.Host.Scene.Loop;
            for (var end = loop.UnscaledTime + PauseSeconds; loop.UnscaledTime < end;) loop.Step(1 / 4f);
        }

        // Returns false if no screen opened, since some need something that only newer players have.
        bool TryShow(Sample sample)
        {
            try { sample.Show(game); }
            catch (Exception e) { Console.Error.WriteLine($"{sample.Name}: {e.Message}"); }
            return game.Stack.TopScreen != null;
        }

        // Prints the memory before and after the clean-up that the game does after each battle and when the player is idle.
        static void Tell(string when)
        {
            var before = Environment.WorkingSet;
            GC.Collect();
            GC.WaitForPendingFinalizers();
            Memory.Compact();
            Memory.ReleaseFreeMemory();
            Console.WriteLine($"{when}: {before >> 20} MB, tidied up {Environment.WorkingSet >> 20}, of which the game's objects are {GC.GetTotalMemory(forceFullCollection: true) >> 20}");
        }
    }

    static IEnumerable<SceneTests> Features() => typeof(SceneTests).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(SceneTests)) && !type.IsAbstract).OrderBy(type => type.Name, StringComparer.Ordinal)
        .Select(type => (SceneTests)Activator.CreateInstance(type)!);

    /// Shows the screens of each feature in a separate game on its own thread, since they replace global state that is stored per thread.
    static void Visit(string word, float aspect, Action<PlayedGame, Sample> visit)
    {
        SaveCodec.WarmUp();                                       // as the program does on another thread
        foreach (var feature in Features())
        {
            var samples = feature.Samples.Where(sample => $"{feature.GetType().Name} {sample.Name}".Contains(word, StringComparison.OrdinalIgnoreCase)).ToList();
            if (samples.Count == 0) continue;
            var playing = new Thread(() => Play(feature, samples, aspect, visit));
            playing.Start();
            playing.Join();
        }
    }

    static void Play(SceneTests feature, IReadOnlyList<Sample> samples, float aspect, Action<PlayedGame, Sample> visit)
    {
        try
        {
            using var started = feature.Start(feature.Day < 30 ? feature.Day : Day, isOnline: true);         // as for players who return home
            var game = started.Game;
            game.Kingdom.Get<PlayerSettings>().Set(PlayerSettings.Walkers, 0);      // heroes who walk below a screen would be measured, too
            game.Host.Scene.Pictures.WaitsForSprites = false;
            game.Host.Stage.Resize(aspect);
            FinishPictures(game);                                 // so that the map is complete before the first screen opens
            game.Kingdom.Get<ScenesPreloader>().WarmUp().Wait();      // as the program does in the background
            GC.Collect();                                         // garbage from the start must not be counted for the first screen
            foreach (var sample in samples.Where(sample => !sample.IsMain(game)))
            {
                sample.Leave(game);                               // it may have been preloaded
                visit(game, sample);
                sample.Leave(game);
            }
            foreach (var error in game.Host.Errors) Console.Error.WriteLine($"{feature.GetType().Name}: {error}");
        }
        catch (Exception e) { Console.Error.WriteLine($"{feature.GetType().Name}: {e}"); }
    }

    static void FinishPictures(PlayedGame game, int leastFrames = 10)
    {
        for (var frames = 0; frames < leastFrames || game.Host.Scene.Pictures.Unfinished.Length > 0; frames++) DrawingTime.Step(game.Host);
    }

    static void Print(string when, List<Opening> openings, double goal, bool isShort)
    {
        Console.WriteLine($"{openings.Count} screens, {when}: {Median(openings.Select(opening => opening.Time)):0} ms, {openings.Count(opening => opening.Time > goal)} over {goal}; the slowest:");
        foreach (var opening in openings.OrderByDescending(opening => opening.Time).Take(isShort ? Shown : openings.Count))
            Console.WriteLine($"  {opening.Screen,-40}{opening.Time,6:0} ms, of which the main thread works {opening.Work:0}, and all threads {opening.AllWork:0}");
    }

    /// The times of a screen. Work is processor time, so it doesn't depend on other programs.
    sealed record Opening(string Screen, double Time, double Work, double AllWork);

    /// Runs a game at the speed of a window, and records when everything visible has appeared.
    sealed class Watch : IDisposable
    {
        const double Frame = 1000 / 60.0;
        const int FramesAfterwards = 6;

        readonly PlayedGame game;
        readonly Stopwatch clock = new();
        (double Time, double Work, double AllWork)? complete;
        double next, work, allWork;
        int steadyFrames;
        bool isAsked, hasRun;
        string? scene;

        public Watch(PlayedGame game)
        {
            this.game = game;
            game.Host.Scene.Loop.Input += Look;
        }

        public Opening Open(Sample sample)
        {
            if (sample.Below is { } below)
            {
                below(game);
                FinishPictures(game);
            }
            (complete, steadyFrames, isAsked, hasRun, scene) = (null, 0, false, false, sample.Scene);
            (work, allWork, next) = (Processor(), Environment.CpuUsage.TotalTime.TotalMilliseconds, Frame);
            clock.Restart();
            sample.Appear(game);
            isAsked = true;
            while (!IsOpen) game.Host.Run(seconds: 1 / 60.0);
            clock.Stop();
            return new(sample.Name, complete!.Value.Time, complete.Value.Work, complete.Value.AllWork);
        }

        public void Dispose() => game.Host.Scene.Loop.Input -= Look;

        /// True if nothing new has appeared for a while. Animations that add things later don't delay the player.
        bool IsOpen => steadyFrames > FramesAfterwards;

        /// Draws the previous frame's result, and checks whether it is complete.
        void Look()
        {
            if (!clock.IsRunning || IsOpen) return;
            if (!hasRun)                                          // lists create their rows, and screens their layout, only in this frame
            {
                hasRun = true;
                return;
            }
            using var recorder = new SKPictureRecorder();
            game.Host.Stage.Draw(recorder.BeginRecording(game.Host.Stage.WindowBounds));
            recorder.EndRecording().Dispose();
            var isThere = isAsked || game.Stack.TopScreen is not null || game.Host.Services.Get<Scenes>().Main?.Name == scene;
            var isComplete = isThere && game.Host.Scene.Pictures.Unfinished.Length == 0
                && !game.Stack.IsScreenAboutToShow && !game.Host.Services.Get<ILoadingProgressOverlay>().IsDisplaying();
            steadyFrames = isComplete ? steadyFrames + 1 : 0;
            if (steadyFrames == 1) complete = (clock.Elapsed.TotalMilliseconds, Processor() - work, Environment.CpuUsage.TotalTime.TotalMilliseconds - allWork);
            var spare = next - clock.Elapsed.TotalMilliseconds;
            if (spare > 0) Thread.Sleep(TimeSpan.FromMilliseconds(spare));
            next = Math.Max(next, clock.Elapsed.TotalMilliseconds - Frame) + Frame;
        }
    }
}
