/*
 * Opens and closes the party selection in a headless kingdom and times it. The constructor builds
 * the kingdom with a player who owns the heroes, and Measure runs the steps in a fixed order: the
 * first opening, rounds of cold and warm openings, the check for leftovers, and the long list. All
 * steps share one game and one screen stack, so each has to close what it opened. Open and Close
 * end with a frame step, so their times include that frame.
 */
using Backend.Local;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Platform;
using Game.Battles.Starts;
using Game.Characters;
using Game.Completion.Actions;
using Game.Installers;
using Game.Kit;
using Game.PartySelection;
using Game.Players;
using Game.Saves;
using Game.Screens;
using Game.Shell;
using Game.StaticData;
using Game.Widgets.Lists;
using Infrastructure.Clocks;
using Infrastructure.Signals;
using Infrastructure.Wiring;
using Tests.Widgets;
using static SceneTime;

/// Measures one screen in detail: its opening time, memory that isn't released, and a long list. EveryScreen measures all others.
sealed class ScreenTime
{
    /// <summary>
    /// Repeats is both the number of openings in the leak check and the number of frames in the
    /// list.
    /// </summary>
    const int Rounds = 40, Repeats = 1000;
    readonly HeadlessHost game = new();
    readonly Container kingdom;
    readonly IScreensStackManager stack;

    /// <summary>
    /// The order matters: the static data is opened before the installers and the kingdom scene,
    /// and the player is set before it is announced as ready. The heroes come last, because they
    /// are added to that player.
    /// </summary>
    ScreenTime()
    {
        DataLoader.Open(GameContentLoader.Load());
        game.Services.BindCloudInMemory(game.Scene.Loop);
        kingdom = game.Run(() => GameInstallers.Open(game.Services).Get<IGameSceneManager>().LoadKingdomScene())!;
        stack = kingdom.Get<IScreensStackManager>();
        var player = kingdom.Get<IPlayerFactory>().Create(new PlayerSaveData { playerData = new([], kingdom.Get<ITimeProvider>()) });
        kingdom.Get<IMutableLocalPlayerProvider>().Set(player);
        kingdom.Get<IMutableLocalPlayerProvider>().TriggerReady();
        // One hero of each id at level 1 is enough to fill the selection. The id also serves as
        // serial id, which keeps the serial ids as distinct as the ids.
        foreach (var hero in DataLoader.gamesStaticData.CharactersBaseData.InitializedCharactersBaseDatas.Where(hero => hero.type == CharacterTypes.CharacterTypeHero))
            player.AddCharacterToPlayer(new Character(new CharacterData(hero.id, 1, 1, 0) { serialId = hero.id }, CharacterDependencies.None), muteEvent: true);
    }

    [Benchmark("screens again", "measures the party selection in detail: its opening time, memory after a thousand times, and the frames of a long list")]
    public static void Print() => new ScreenTime().Measure();

    /// <summary>
    /// The very first opening is reported alone, since it includes work that later ones don't
    /// repeat.
    /// </summary>
    void Measure()
    {
        Console.WriteLine($"the first time, its pictures drawn: {Time(Open):0.0} ms");
        // An object with several components appears once for each of them, so Distinct counts it
        // once. The screen must still be open here.
        Console.WriteLine($"objects of the screen: {stack.TopScreen!.Object.GetAll<Component>(includeInactive: true).Select(part => part.Object).Distinct().Count()}");
        Close();
        var (openings, closings, repeats) = (new List<double>(), new List<double>(), new List<double>());
        for (var i = 0; i < Rounds; i++)
        {
            // Unloading before the first opening makes it a cold one. The second opening follows
            // without unloading, so it finds what the first has loaded. Their medians are printed
            // separately.
            Unload();
            openings.Add(Time(Open));
            closings.Add(Time(Close));
            repeats.Add(Time(Open));
            Close();
        }
        ShowTraces();
        ShowList();
        Console.WriteLine($"milliseconds to open a loaded screen: {Median(repeats):0.0}");
        Console.WriteLine($"milliseconds to close a screen: {Median(closings):0.0}");
        Console.WriteLine($"milliseconds to open a screen: {Median(openings):0.0}");
    }

    /// <summary>
    /// Compares the counts before and after a thousand openings. Steady growth shows up as a
    /// multiple of the repeats: one forgotten listener per opening would print 1000 listeners.
    /// </summary>
    void ShowTraces()
    {
        var (objects, listeners, memory) = Traces();
        for (var i = 0; i < Repeats; i++)
        {
            Open();
            Close();
        }
        var (moreObjects, moreListeners, moreMemory) = Traces();
        Console.WriteLine($"{Repeats:N0} times opened and closed: {moreObjects - objects} objects, {moreListeners - listeners} listeners and {(moreMemory - memory) / 1024} KB more");
    }

    /// Scrolls by the wheel in every frame.
    void ShowList()
    {
        // The list gets its own page on a top layer, outside the screen stack, so CloseAllScreens
        // isn't what removes it.
        var page = game.Scene.Root.Child("Ranks").Fill().OnCanvas(SortingLayer.UITopFeedback);
        page.Page("General.Rank");
        var list = page.SmartScroll(spacing: 12, Ranks.Row).FullHeight(650, top: 110);
        list.Init(new Ranks());
        var times = new List<double>();
        for (var i = 0; i < Repeats; i++)
        {
            // The wheel turns before the clock starts; the timed step then handles the scrolling
            // and any rows that come into view.
            game.Touches.Turn(360, 800, distance: 40);
            times.Add(Time(() => DrawingTime.Step(game)));
        }
        // The position is printed as proof that the list has really moved. Of 1000 sorted times,
        // element 990 is the 99 percent mark.
        Console.WriteLine($"a list of {Ranks.Count:N0} rows, scrolled by {list.ScrollRect.Object.Position.Y:N0} units: "
            + $"{Median(times):0.00} ms a frame, 99 of 100 under {times.Order().ElementAt(Repeats * 99 / 100):0.00}");
        // The page is destroyed by hand, so that its rows don't stay in the scene.
        page.Destroy();
    }

    (int Objects, int Listeners, long Bytes) Traces()
    {
        // Unloading first keeps cached content from being counted as something left behind. The
        // full collection does the same for garbage.
        Unload();
        return (game.Scene.Root.GetAll<Component>(includeInactive: true).Count(), ((SceneSignalBus)kingdom.Get<IProjectContextSignalBus>()).ListenerCount, GC.GetTotalMemory(forceFullCollection: true));
    }

    /// Opens the party selection and waits for its first picture.
    void Open()
    {
        // A new battle and a new view model are made for each opening, so their creation is part
        // of the measured time.
        var battle = kingdom.Get<IBattleInfoCreator>().CreateFauxBattleInfoForPartySelection("bench", "bench", forceDragonsSupport: false);
        var party = kingdom.Get<PartySelectionViewModel.Factory>().Create(battle, StageBattleStageFlowBottomActionsViewModel.Continue());
        game.Run(() => kingdom.Get<PartySelectionUIController>().Open(new(party)));
        DrawingTime.Step(game);
    }

    void Close()
    {
        stack.CloseAllScreens();
        // The step lets work that closing has left for the next frame happen within the measured
        // time.
        DrawingTime.Step(game);
    }

    /// <summary>
    /// Run drives the game until the task ends, so the memory is released when this returns.
    /// </summary>
    void Unload() => game.Run(() => kingdom.Get<ILowMemoryHandler>().FreeMemoryAsync());
}
