/*
 * Times guild boss code in three separate game setups and prints the figures to the console, some
 * beside a goal. PrintReport takes a simulated device through the start, the hits and the end of a
 * battle, PrintList opens the list again and again, and PrintLog fills the attacker log once from
 * a store in a file. For screens, the work is handed to the game's loop and frames are stepped by
 * hand until the awaited view or signal appears, so these times include the frames in between.
 */
using System.Diagnostics;
using Backend.Local;
using Backend.Store;
using Engine;
using Engine.Platform;
using Game.Battles;
using Game.Battles.Results;
using Game.Completion;
using Game.GuildBosses;
using Game.GuildBosses.Dialogs;
using Game.GuildBosses.List;
using Game.GuildBosses.Services;
using Game.Guilds;
using Game.Identity;
using Game.Screens;
using Game.Screens.Controllers;
using Infrastructure.Clocks;
using Infrastructure.Cloud;
using Infrastructure.Signals;
using Infrastructure.Wiring;
using Tests;
using Tests.Cloud;
using Tests.Guilds;
using Tests.Players;
using Tests.Screens;
using static SceneTime;

/// Measures the main thread's time for the screens and actions of guild bosses.
static class BossSpeed
{
    const int Hits = 1_000_000, Rounds = 20;
    const GuildBossCategory Daily = GuildBossCategory.DailyGuildBoss;

    [Benchmark("bosses speed", "measures a hit on a guild boss, its record, the result, the list and the log")]
    public static void Print()
    {
        PrintReport();
        PrintList();
        PrintLog();
    }

    /// <summary>
    /// Each round begins a battle, ends it and waits for the completion screen's signal. The guild,
    /// the current player and the boss cycle are set up once before the rounds.
    /// </summary>
    static void PrintReport()
    {
        using var sky = new Sky();
        var device = sky.Playing(isWhole: true);
        var guilds = device.Get<IGuildBackendServices>();
        // Joins the first guild in the list of open ones, so that list must not be empty.
        device.Run(() => guilds.JoinGuild(device.Run(() => guilds.GetGuildsForUser(GuildJoinType.Open)).Value[0].guildId!));
        device.Run(device.Get<ILocalArenaPlayerProvider>().RefreshCurrentPlayer);
        device.Run(() => device.Get<IGuildBossDataManager>().LoadCurrentCycleDataAsync(Daily));
        device.Do(() => device.Get<Container>().Create<GuildBossBattleOutputHandler>().Initialize());
        var recovery = device.Get<IGuildBossCrashRecoveryService>();
        List<double> writes = [], results = [];
        for (var round = 0; round < Rounds; round++)
        {
            // Declared outside the callbacks because the battle begun in the first one is finished
            // in a later one.
            BattleInfo? battle = null;
            device.Do(() =>
            {
                battle = new(device.Player!.AllCharacters, []) { localPlayer = device.Player, StageData = device.Get<GuildBossStageFactory>().Make(Daily, GuildBossType.Spider, GuildBossDifficulty.Easy, null) };
                // Only BeginBattle is timed, not the creation of the battle above. The nonce it
                // returns is kept in the battle.
                writes.Add(Time(() => battle.guildBossNonce = recovery.BeginBattle(battle, "day-1", "guild")));
            });
            // One round is enough here, as the figure is already an average over a million calls.
            // They share a single Do, so the cost of entering the device is spread over all of
            // them. A total of 800 ms would print as 0.80 µs.
            if (round == 0)
            {
                var watch = Stopwatch.StartNew();
                device.Do(() =>
                {
                    for (var damage = 1; damage <= Hits; damage++) recovery.UpdateBossDamage(damage, didKill: false, 1_000_000);
                });
                Console.WriteLine($"a hit's update of the record: {watch.Elapsed.TotalMicroseconds / Hits:0.00} µs (goal 1)");
            }
            // Every round has its own flag, which that round's Hear captures. The subscription is
            // made before the clock starts and removed after it stops, so handlers of earlier
            // rounds don't add to later measurements.
            var isShown = false;
            var heard = device.Get<IProjectContextSignalBus>();
            heard.Subscribe<ShowCompletionScreenSignal>(Hear);
            // The time runs from handing over the finished battle until the signal for the
            // completion screen is heard, including the frames stepped meanwhile.
            results.Add(Time(() =>
            {
                device.Do(() =>
                {
                    battle!.guildBossDamageData = new(1000, false, 1_000_000);
                    // The assignment inside the argument sets the battle's own result before
                    // Execute runs, so both agree.
                    device.Get<IBattleCompletedHandler>().Execute(battle.result = BattleInfoResult.Defeat, battle);
                });
                while (!isShown) device.Frames(1);
            }));
            heard.Unsubscribe<ShowCompletionScreenSignal>(Hear);

            void Hear(ShowCompletionScreenSignal signal) => isShown = true;
        }
        Console.WriteLine($"its write, on the main thread: {Median(writes):0.00} ms (goal 2)");
        Console.WriteLine($"from the battle's end to the result: {Median(results):0} ms (goal 100)");
    }

    static void PrintList()
    {
        var game = new HeadlessHost();
        var kingdom = GrownKingdom.Open(game, day: 30);
        game.Scene.Pictures.WaitsForSprites = false;                    // as in the game's window, where frames never wait for pictures
        var (list, stack, clock) = (kingdom.Get<IUIController<GuildBossCategory>>(), kingdom.Get<IScreensStackManager>(), kingdom.Get<ITimeProvider>());
        // Puts a cycle that ends in five hours directly into the data manager, so the list has a
        // current cycle without loading one.
        kingdom.Get<IGuildBossDataManager>().SetCurrentCycleData(Daily, new() { id = "day-1", startTime = 1, endTime = clock.Now.AddHours(5).toTimestamp() });
        var times = Enumerable.Range(0, Rounds).Select(_ =>
        {
            while (stack.TopScreen is { } open and (GuildBossListView or Game.Screens.Dialogs.CharacterAlertDialog)) stack.CloseScreen(open);
            // Draws the closing of the previous screens before the clock starts, so that it isn't
            // charged to the opening.
            DrawingTime.Step(game);
            return Time(() =>
            {
                // Show is posted to the scene's loop, so its work is part of the stepped frames.
                // One more frame follows once the list is on top.
                game.Scene.Loop.Post(_ => list.Show(Daily), null);
                while (stack.TopScreen is not GuildBossListView) DrawingTime.Step(game);
                DrawingTime.Step(game);
            });
        }).ToList();
        // The first opening is also printed alone, because the median of 20 hides a single slow
        // one.
        Console.WriteLine($"the list opens: {Median(times):0.0} ms (goal 50), the first time {times[0]:0}");
    }

    /// Measures the log in the evening, when all members have fought. Their parties are created by separate calls, as in a world that is stored in a file.
    static void PrintLog()
    {
        var file = Path.Combine(Directory.CreateTempSubdirectory().FullName, "world.db");
        // Binds the cloud to a local one whose store is a new file in a temporary directory. The
        // store is opened in a task, away from the calling thread.
        using var started = new StartedGame(disk: GrownPlayer.Disk(30),
            bindings: projectContainer => projectContainer.BindMethod<ICloud>(made => new LocalCloud(made, made.Get<FrameLoop>(), Task.Run(() => BackendStoreFactory.Open(file)))));
        var game = started.Game;
        Sample.OpenKingdom(game);
        game.GoOnline();
        game.JoinAny();
        // The hours must pass before the list is opened and the cycle is read below, so that the
        // log is asked for after the members' battles.
        game.Pass(TimeSpan.FromHours(11));
        game.Open(() => game.Kingdom.Get<IUIController<GuildBossCategory>>().Show(Daily));
        game.Await<GuildBossListItem>();
        game.Settled();
        // Switched off only after the list has settled, so that just the log is measured without
        // waiting for pictures.
        game.Host.Scene.Pictures.WaitsForSprites = false;
        var (log, cycle) = (game.Kingdom.Get<GuildBossAttackerLogDialogUIController>(), started.Get<IGuildBossDataManager>().GetCurrentCycleData(Daily)!);
        game.Host.Scene.Loop.Post(_ => log.Show(new(Daily, cycle.id!, cycle.bossType, GuildBossDifficulty.Easy, 1, null)), null);
        // Each frame is timed separately until at least one log item is active. The longest one
        // shows a stall that a total would hide: frames of 5, 40 and 5 ms print as 3 frames, the
        // longest 40.
        List<double> frames = [];
        while (!game.Host.Scene.Root.GetAll<GuildBossAttackerLogItemView>(includeInactive: false).Any()) frames.Add(Time(() => DrawingTime.Step(game.Host)));
        Console.WriteLine($"the log of who fought fills for the first time: {frames.Count} frames, the longest {frames.Max():0} ms");
    }
}
