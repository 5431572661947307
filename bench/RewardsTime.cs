/*
 * Keeps one grown kingdom open and runs its measurements on it in turn: opening a result, filling
 * and scrolling a panel of rewards, the flight of rewards, and what remains after many results.
 * Open and Close work as a pair around the results, and the rewards are generated by a fixed rule,
 * so runs are comparable. Median times are printed next to a state at rest where the kingdom's own
 * frames would blur the result.
 */
using System.Diagnostics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Platform;
using Game.Art;
using Game.Art.Landscapes;
using Game.Battles;
using Game.Campaign;
using Game.Characters;
using Game.Completion;
using Game.Players;
using Game.Rewards;
using Game.Screens;
using Game.Settings;
using Game.StaticData;
using Infrastructure.Device;
using Infrastructure.Signals;
using Infrastructure.Wiring;
using Tests.Players;
using Tests.Saves;
using static SceneTime;

/// Measures the main thread's time for results, long lists of rewards and their animation, without rendering.
sealed class RewardsTime
{
    const int Rounds = 40, Frames = 400, Results = 1000, ManyRewards = 200, Loot = 12;

    readonly HeadlessHost game = new();
    readonly FakeDisk disk = GrownPlayer.Disk(30);
    readonly Container kingdom;

    RewardsTime()
    {
        // The setting is written before the kingdom opens, so that it applies from its first
        // frame.
        DeviceSettings.Store.SetInt(PlayerSettings.Walkers.Key, 0);   // wandering heroes would be counted as memory that isn't released
        kingdom = GrownKingdom.Open(game, disk);
        // Screens that are open after the start are closed, so the first result begins from the
        // bare kingdom.
        Close();
    }

    IProjectContextSignalBus Signals => kingdom.Get<IProjectContextSignalBus>();

    [Benchmark("rewards", "measures how long a result takes to open, long lists of rewards and their animation, and memory that isn't released")]
    public static void Print() => new RewardsTime().Measure();

    /// <summary>
    /// Mixes the kinds by i % 6: one gold, one shard reward and four items in six, so twelve
    /// rewards hold 2, 2 and 8. The step of 7 through the list of items, wrapped by its length,
    /// varies them, and the amounts grow with i.
    /// </summary>
    static PlayerReward[] Rewards(int count) =>
    [
        .. Enumerable.Range(0, count).Select(i => (i % 6) switch
        {
            0 => new PlayerReward(RewardType.gold, 100 + i),
            1 => PlayerReward.PlayerShardReward(734, 2 + i),
            _ => new PlayerReward(RewardType.item, 2 + i, DataLoader.GetConsumbaleItems()[i * 7 % DataLoader.GetConsumbaleItems().Count].itemID),
        }),
    ];

    void Measure()
    {
        Console.WriteLine($"the first result, its pictures drawn: {Open():0} ms");
        Close();
        var openings = new List<double>();
        for (var i = 0; i < Rounds; i++)
        {
            openings.Add(Open());
            // The result runs on for a while before it is closed, outside the timed part.
            game.Run(seconds: 2.5);
            Close();
        }
        ShowPanel();
        ShowFlight();
        ShowTraces();
        ShowTraces();                                             // a leak grows again the second time, a filled cache doesn't
        Console.WriteLine($"milliseconds to open a result: {Median(openings):0.0}");
    }

    /// Measures the time from the signal to the first frame of the result, for five heroes and twelve rewards. It includes waiting for the save.
    double Open()
    {
        var heroes = kingdom.Get<ILocalPlayerProvider>().LocalPlayer!.AllCharacters.Take(BattleInfo.MaxPartySize).ToList();
        var battle = new BattleInfo(heroes, []) { StageData = DataLoader.gamesStaticData.Campaign.Stages.Values.First(), completionStats = new(9, 92_000) };
        var party = new CompletionScreenCharactersData(
            heroes, heroes, heroes.ToDictionary(hero => hero.SerialId, _ => new GainedRewards(120, 0)), [.. heroes.Select(hero => hero.SerialId)], Dragon: null);
        var payload = kingdom.Get<ICompletionScreenPayloadCreator>().CreatePayloadStageVictory(battle, party, StageStars.ThreeStars, Rewards(Loot), null, null, false, default);
        // The payload is built before the clock starts, so the time covers the way from the signal
        // to the screen.
        return Time(() =>
        {
            // The loop advances the game by a sixtieth of a second until the screen reports that
            // it is showing. It has no limit, so a result that never appears would hang the
            // benchmark.
            Signals.Fire(new ShowCompletionScreenSignal(payload));
            while (!kingdom.Get<ICompletionUIController>().IsShowing) game.Run(seconds: 1 / 60.0);
            DrawingTime.Step(game);
        });
    }

    void Close()
    {
        kingdom.Get<IScreensStackManager>().CloseAllScreens();
        DrawingTime.Step(game);
    }

    void ShowPanel()
    {
        var page = game.Scene.Root.Child("Loot").Fill().OnCanvas(SortingLayer.UITopFeedback);
        page.Paint(new LandscapePicture("star-burst")).BlockTouches().Fill();
        var (rewards, fillings) = (Rewards(ManyRewards), new List<double>());
        RewardsPanel? panel = null;
        // The old panel is destroyed and a frame drawn before the new one is made, which keeps the
        // removal out of the filling time. The last panel stays for scrolling.
        for (var i = 0; i < Rounds; i++)
        {
            panel?.Object.Destroy();
            DrawingTime.Step(game);
            panel = page.RewardsPanel(cellSize: 136).Center(636, 1100);
            fillings.Add(Time(() => panel.ShowRewards(rewards, options: new() { shouldSortRewards = true })));
        }

        Scroll(panel!);                                           // all pictures are drawn the first time
        var (times, garbage) = Scroll(panel!);
        // With distance 0 the position stays at 1, so this is the garbage of frames in which
        // nothing moves.
        var garbageAtRest = Scroll(panel!, distance: 0).Garbage;
        Console.WriteLine($"a new panel of {ManyRewards} rewards: filled in {Median(fillings):0.0} ms; scrolled, {Median(times):0.00} ms "
            + $"and {garbage / Frames} bytes a frame, at rest {garbageAtRest / Frames} bytes");
        page.Destroy();
    }

    (double[] Times, long Garbage) Scroll(RewardsPanel panel, float distance = 1)
    {
        var (times, garbage) = (new double[Frames], 0L);
        for (var i = 0; i < Frames; i++)
        {
            // Allocations are counted for this thread alone, so work on other threads doesn't show
            // up in them.
            var (bytes, start) = (GC.GetAllocatedBytesForCurrentThread(), Stopwatch.GetTimestamp());
            // Runs from 1 at i = 0 to 1 - 399 / 399 = 0 in the last of the 400 frames, so the
            // whole list passes once.
            panel.cellGrid.Normalized = new(0, 1 - distance * i / (Frames - 1f));
            DrawingTime.Step(game);
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            garbage += GC.GetAllocatedBytesForCurrentThread() - bytes;
        }
        return (times, garbage);
    }

    /// Measures how much the animation adds to the kingdom's own frames.
    void ShowFlight()
    {
        const int FlightFrames = 45;
        var (quiet, flying) = (new List<double>(), new List<double>());
        for (var i = 0; i < Rounds; i++)
        {
            // The pause lets the previous flight end before the quiet frames are taken.
            game.Run(seconds: 1);
            quiet.AddRange(Enumerable.Range(0, FlightFrames).Select(_ => Time(() => DrawingTime.Step(game))));
            // The twelve snapshots start in a row, 50 apart, from x = 60 to 610.
            Signals.Fire(new CompletionRewardsProxySnapshotSignal([.. Rewards(Loot).Select((reward, index) => new RewardSnapshot(reward, new(60 + 50 * index, 800), 136))]));
            flying.AddRange(Enumerable.Range(0, FlightFrames).Select(_ => Time(() => DrawingTime.Step(game))));
        }
        Console.WriteLine($"{Loot} rewards in flight: {Median(flying):0.00} ms a frame, the kingdom alone {Median(quiet):0.00}");
    }

    /// <summary>
    /// Counts before and after a thousand results. The difference is what closing them didn't
    /// release, together with what caches kept.
    /// </summary>
    void ShowTraces()
    {
        var before = Traces();
        for (var i = 0; i < Results; i++)
        {
            Open();
            Close();
        }
        var after = Traces();
        Console.WriteLine($"{Results:N0} results opened and closed: {after.Objects - before.Objects} objects, {after.Listeners - before.Listeners} listeners, "
            + $"{after.Pictures - before.Pictures} pictures and {(after.Bytes - before.Bytes) / 1024} KB more");
    }

    (int Objects, int Listeners, int Pictures, long Bytes) Traces()
    {
        // Two seconds let delayed work after closing finish, so it isn't counted as left over.
        // GetTotalMemory(true) then collects garbage before it reads the size.
        game.Run(seconds: 2);
        return (game.Scene.Root.GetAll<Component>(includeInactive: true).Count(), ((SceneSignalBus)Signals).ListenerCount, game.Scene.Pictures.Count, GC.GetTotalMemory(true));
    }
}
