/*
 * Times the work of the kingdom scene in a headless game and prints medians. The start after a
 * night is measured in households without a scene. Then a whole game is opened for each of two
 * window shapes and goes through returns from battle, dialogs and a stroll. These steps share one
 * game, so each ends by closing its popups, and the stroll, which adds heroes to the player, comes
 * last.
 */
using Engine;
using Engine.Drawing;
using Engine.Platform;
using Game.Battles;
using Game.Battles.Starts;
using Game.Campaign;
using Game.Characters;
using Game.Empire;
using Game.Empire.Walkers;
using Game.Home;
using Game.Players;
using Game.Screens;
using Game.Shell;
using Infrastructure.Signals;
using Infrastructure.Wiring;
using Tests;
using Tests.Players;
using static SceneTime;

/// Measures the kingdom on day 180 with many heroes on its roads. Frames are measured without rendering.
sealed class KingdomTime
{
    const int Day = 180, Rounds = 15, Frames = 600, Walkers = 40;
    readonly HeadlessHost game;
    readonly Container kingdom;
    readonly IScreensStackManager stack;

    /// <summary>
    /// Popups that appear when the kingdom opens are closed here, so that they don't fall into the
    /// first measurement.
    /// </summary>
    KingdomTime(float aspect)
    {
        game = new(aspect);
        kingdom = GrownKingdom.Open(game, GrownPlayer.Disk(Day, DateTime.Now));
        stack = kingdom.Get<IScreensStackManager>();
        Rest();
    }

    [Benchmark("kingdom", "measures a frame at home, the return from a battle, a building's dialog, a night's absence, and raids")]
    public static void Print()
    {
        RaidBalance.Print();
        Console.WriteLine($"milliseconds to start the kingdom's rules after a night: {Median(Nights().ToList()):0.0}");
        new KingdomTime(Stage.MinAspect).Measure();
        Console.WriteLine("in a window of 1920 × 1080:");
        new KingdomTime(Desktop).Measure();
    }

    void Measure()
    {
        Console.WriteLine($"milliseconds of work to come back from a battle: {Median(Returns().ToList()):0}");
        OpenDialogs();
        Stroll();
    }

    static IEnumerable<double> Nights()
    {
        // The kingdom is started once at 22:00 to write the evening's state to the disk. Each
        // round then starts at 07:00 from a copy, so that nine hours are due every time and no
        // round finds the mines already paid by the one before.
        var (evening, disk) = (new DateTime(2026, 5, 4, 22, 0, 0), GrownPlayer.Disk(Day));
        using (var home = new Household(disk, evening, RealContent.Tables)) home.Create<KingdomSimulation>().Initialize();
        for (var i = 0; i < Rounds; i++)
        {
            // With a frame loop, saves are written later, as in the game.
            using var home = new Household(disk.Copy(), evening.AddHours(9), RealContent.Tables, new FrameLoop());
            yield return Time(() => home.Create<KingdomSimulation>().Initialize());
            // Without a summary of the mines' production, the time would be that of a start that
            // had nothing to do, so the benchmark stops.
            if (home.Player.data.EmpireData.offlineProductionSummary == null) throw new InvalidOperationException("The mines haven't paid.");
        }
        // Leaves the thread without a synchronization context for the measurements that follow. An
        // iterator reaches this line only if the caller takes all values, as `ToList` does.
        SynchronizationContext.SetSynchronizationContext(null);
    }

    IEnumerable<double> Returns()
    {
        var player = kingdom.Get<ILocalPlayerProvider>().LocalPlayer!;
        // The battle below uses the same key, so it plays by itself.
        player.data.battleConfigs.GetConfig("bench").isAutoBattleEnabled = true;
        for (var i = 0; i < 5; i++)
        {
            // One hero has to win the first stage alone, since the wait below ends with a victory
            // and nothing else.
            var battle = kingdom.Get<IBattleInfoCreator>().CreateBattleInfo(new(RealContent.Tables.Campaign.Stages.Values.First(), SagaDifficulty.Normal)
            {
                battleConfigKey = "bench",
                playerPartySerialIds = player.AllCharacters.Take(1).Select(hero => hero.SerialId),
            });
            game.Run(() => Task.FromResult(kingdom.Get<IBattleStarter>().StartBattle(battle)));
            while (battle.result != BattleInfoResult.Victory) game.Run(seconds: 1);
            // Lets ten seconds pass after the victory, so that the time covers just the loading of
            // the kingdom and its first frame.
            game.Run(seconds: 10);
            yield return Time(() =>
            {
                game.Run(() => kingdom.Get<IGameSceneManager>().LoadKingdomScene());
                DrawingTime.Step(game);
            });
            Rest();
        }
    }

    void OpenDialogs()
    {
        var (openings, glides) = (new List<double>(), new List<double>());
        game.Scene.Pictures.WaitsForSprites = false;                    // as in the game's window, where frames never wait for better pictures
        foreach (var structure in kingdom.Get<IEmpireManager>().Structures)
        {
            // The dialog is opened by a signal, as a request to focus on the building, and the
            // first frame after it belongs to the time.
            openings.Add(Time(() =>
            {
                game.Run(() =>
                {
                    kingdom.Get<IProjectContextSignalBus>().TryFire(new FocusOnStructureInstanceSignal(structure.Instance));
                    return Task.CompletedTask;
                });
                DrawingTime.Step(game);
            }));
            Glide();
            stack.CloseAllScreens();                              // the player sees the map again before the next raid
            Glide();
            Rest();
        }
        Console.WriteLine($"milliseconds to open a building's dialog: {Median(openings):0.0}, the longest {openings.Max():0}");
        Console.WriteLine($"milliseconds for a frame while the map glides: {Median(glides):0.0}, over 16 in {glides.Count(time => time > 16)} of {glides.Count}, the longest {glides.Max():0}");

        // Adds 40 frames to the shared list. It runs after opening and again after closing, so a
        // building contributes 80.
        void Glide()
        {
            for (var frame = 0; frame < 40; frame++) glides.Add(ShownBattleTime.OwnTime(() => DrawingTime.Step(game)));
        }
    }

    void Stroll()
    {
        var street = game.Scene.Root.GetAll<EmpireWanderingCharactersManager>(includeInactive: false).Single();
        var player = kingdom.Get<ILocalPlayerProvider>().LocalPlayer!;
        // Doubles the player's heroes, so that there are enough to walk. The list is copied first,
        // because adding to it while it is enumerated would fail.
        foreach (var hero in player.AllCharacters.ToList()) player.AddCharacterToPlayer(kingdom.Get<ICharacterFactory>().CreateWithBaseInitials(hero.BaseId, player));
        var (frames, bytes) = (new double[Frames], new double[Frames]);
        game.Scene.Root.GetAll<KingdomScreen>(includeInactive: false).Single().map.pinchableScrollRect.Position = default;
        // The first 600 rounds have negative numbers and all write to slot 0, which round 0
        // overwrites. They let the roads fill, by at most one hero a round, and the code warm up.
        for (var i = -Frames; i < Frames; i++)
        {
            if (street.Walkers.Count < Walkers) game.Run(() => Task.FromResult(street.TrySpawnNextWanderingCharacter()));
            frames[Math.Max(0, i)] = Time(() => DrawingTime.Step(game));
            bytes[Math.Max(0, i)] = Garbage(game);
        }
        // The garbage of an empty game is subtracted, which leaves what the kingdom itself
        // allocates.
        Console.WriteLine($"with {street.Walkers.Count} heroes walking: {Median(bytes) - Garbage(new())} bytes of garbage a frame");
        Console.WriteLine($"main thread milliseconds for a home frame: {Median(frames):0.00}");
    }

    /// Measures the garbage of a frame. For an empty game, this is the garbage of the measurement itself.
    static long Garbage(HeadlessHost game)
    {
        // A frame goes by uncounted, so that work left over from before the call isn't attributed
        // to the next one. Allocations on other threads don't show up in this count.
        DrawingTime.Step(game);
        var before = GC.GetAllocatedBytesForCurrentThread();
        DrawingTime.Step(game);
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }

    /// Waits until all pending popups have been shown and closed.
    void Rest()
    {
        // A closed popup can make way for the next, so a second passes before the stack is
        // checked. It must still be empty then.
        do
        {
            stack.CloseAllScreens();
            game.Run(seconds: 1);
        }
        while (!stack.IsEmpty);
    }
}
