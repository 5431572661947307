/*
 * Times the opening of each workshop's screen, a job from its order to its result, and a frame of
 * the training grounds. The constructor opens one kingdom of day 30 in a headless host, funds the
 * player and logs in; Print then runs the three measurements on that same kingdom, one after the
 * other. Actions are posted to the scene's loop or run through the host, and frames are stepped
 * until the awaited state appears.
 */
using Engine.Platform;
using Game.Characters;
using Game.Cloud;
using Game.Players;
using Game.Saves;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Wording;
using Game.Workshops;
using Game.Workshops.Jobs;
using Game.Workshops.TrainingGrounds;
using Infrastructure.Storage;
using Infrastructure.Wiring;
using Tests.Saves;
using static SceneTime;

/// Measures the main thread's time for workshops and training grounds at home on day 30, without rendering.
sealed class WorkshopScreenOpenerTime
{
    const int Rounds = 20, Orders = 10, Frames = 600;
    readonly HeadlessHost game = new();
    readonly Container kingdom;
    readonly IPlayer player;

    WorkshopScreenOpenerTime()
    {
        kingdom = GrownKingdom.Open(game, day: 30);
        player = kingdom.Get<ILocalPlayerProvider>().LocalPlayer!;
        player.AwardProducingResourceSilently(100_000, 100_000, 1_000_000);
        player.AddDiamonds(100_000);
        var online = kingdom.Get<IFirebaseManager>();
        // Login below needs an authenticated user, so frames are stepped until the posted request
        // has succeeded.
        game.Scene.Loop.Post(_ => online.AuthenticateAnonymously(), null);
        while (!online.IsAuthenticated) DrawingTime.Step(game);
        game.Scene.Pictures.WaitsForSprites = false;                    // as in the game's window, where frames never wait for pictures
        game.Run(() => online.Login(player));
    }

    [Benchmark("workshops screens", "measures how long workshops take to open and to start a job, and a frame of the training grounds")]
    public static void Print()
    {
        var time = new WorkshopScreenOpenerTime();
        time.OpenScreens();
        time.Order();
        time.Train();
    }

    void OpenScreens()
    {
        var (screens, stack) = (kingdom.Get<WorkshopScreenOpener>(), kingdom.Get<IScreensStackManager>());
        foreach (var workshop in kingdom.Get<WorkshopRegistry>().All)
        {
            // ToList runs the rounds one by one. Closing the old screen and the step after it stay
            // outside Time, so only the opening is measured.
            var times = Enumerable.Range(0, Rounds).Select(_ =>
            {
                stack.CloseAllScreens();
                DrawingTime.Step(game);
                return Time(() =>
                {
                    screens.Open(workshop.House, new(1));
                    while (stack.TopScreen is not WorkshopScreenView) DrawingTime.Step(game);
                    // One more step, so that the time includes a frame with the view already on
                    // top.
                    DrawingTime.Step(game);
                });
            }).ToList();
            Console.WriteLine($"milliseconds to open the {workshop.House}: {Median(times):0.0} (goal 50), the first time {times[0]:0}");
        }
        stack.CloseAllScreens();
    }

    /// <summary>
    /// Sums the entries waiting in the three managers, so that Order can wait on one condition
    /// whichever workshop it has started.
    /// </summary>
    int Results => player.data.ForgeManagerData.PendingForgeRewardsPerLevel.Count + player.data.RecruitCenterManagerData.PendingSummonRewardsPerLevel.Count
        + player.data.DragonPitManagerData.PendingSummonRewardsPerLevel.Count;

    /// Each job is cancelled and started again.
    void Order()
    {
        foreach (var workshop in kingdom.Get<WorkshopRegistry>().All)
        {
            var times = Enumerable.Range(0, Orders).Select(_ =>
            {
                var time = Time(() =>
                {
                    game.Scene.Loop.Post(_ => workshop.Start(1), null);
                    while (Results == 0) DrawingTime.Step(game);
                });
                // Tidies up after the clock has stopped. If a reward stayed pending, Results would
                // not be 0 and the next round's wait would end at once.
                game.Run(() => workshop.Cancel(1));
                player.data.RecruitCenterManagerData.PendingSummonRewardsPerLevel.Clear();
                player.data.DragonPitManagerData.PendingSummonRewardsPerLevel.Clear();
                return time;
            }).ToList();
            Console.WriteLine($"milliseconds from an order to what comes of it, {workshop.House}: {Median(times):0.0} (goal 50)");
        }
    }

    void Train()
    {
        var (training, disk, saves) = (kingdom.Get<ITrainingGroundsManager>(), (FakeDisk)game.Services.Get<IDisk>(), kingdom.Get<ISaveGameService>());
        var heroes = player.AllCharacters.Where(hero => hero.HasMoreLevels).Take(GameConsts.TrainingGrounds.SLOTS).ToList();
        foreach (var (index, hero) in heroes.Index())
        {
            // Slot 0 is filled without unlocking; the others are unlocked first.
            if (index > 0) training.UnlockOrUpgradeSlot(index);
            training.SetCharacterForSlot(index, hero.SerialId);
        }
        game.Run(() => kingdom.Get<TrainingGroundsUIController>().Show(new VoidPayload()));
        var yard = (TrainingGroundsScreenView)kingdom.Get<IScreensStackManager>().TopScreen!;
        while (yard.slotViews.Any(slot => slot.heroHolder.Animations is null) || !saves.IsAllWritten) DrawingTime.Step(game);
        // Lets 60 more frames pass after the animations have arrived and the saves are written, so
        // that loading doesn't count in the measurement.
        for (var frame = 0; frame < Frames / 10; frame++) DrawingTime.Step(game);

        var calls = disk.Calls;
        // Sorted by time, so that index 600 * 99 / 100 = 594 gives the time that about 99 of 100
        // frames stay under.
        var times = Enumerable.Range(0, Frames).Select(_ => Time(() => DrawingTime.Step(game))).Order().ToList();
        Console.WriteLine($"a frame of the training grounds with {heroes.Count} heroes: {Median(times):0.00} ms (goal 2), 99 of 100 under {times[Frames * 99 / 100]:0.00}; "
            + $"the disk was asked {disk.Calls - calls} times in {Frames / 60} seconds");
    }
}
