using Engine;
using Engine.Platform;
using Game;
using Game.Installers;
using Game.PreBattle;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Shell;
using Infrastructure.Wiring;
using static SceneTime;

/// How long the player waits for a screen, and what it leaves behind.
sealed class ScreenTime
{
    const int Rounds = 40, Repeats = 1000;
    readonly Headless game = new();
    readonly Container kingdom;
    readonly IScreensStackManager stack;
    readonly IUIController<PartySelectionPayload> party;

    ScreenTime()
    {
        kingdom = game.Run(() => GameInstallers.Open(game.Services).Get<IGameSceneManager>().LoadKingdomScene())!;
        stack = kingdom.Get<IScreensStackManager>();
        party = kingdom.Get<IUIController<PartySelectionPayload>>();
    }

    public static void Print() => new ScreenTime().Measure();

    void Measure()
    {
        Console.WriteLine($"the first time, its pictures drawn: {Time(Open):0.0} ms");
        Console.WriteLine($"objects of the screen: {stack.TopScreen!.Object.GetAll<Component>(includeInactive: true).Select(part => part.Object).Distinct().Count()}");
        Close();
        var (openings, closings, repeats) = (new List<double>(), new List<double>(), new List<double>());
        for (var i = 0; i < Rounds; i++)
        {
            Unload();
            openings.Add(Time(Open));
            closings.Add(Time(Close));
            repeats.Add(Time(Open));
            Close();
        }
        ShowTraces();
        Console.WriteLine($"milliseconds to open a loaded screen: {Median(repeats):0.0}");
        Console.WriteLine($"milliseconds to close a screen: {Median(closings):0.0}");
        Console.WriteLine($"milliseconds to open a screen: {Median(openings):0.0}");
    }

    void ShowTraces()
    {
        var (objects, memory) = Traces();
        for (var i = 0; i < Repeats; i++)
        {
            Open();
            Close();
        }
        var (moreObjects, moreMemory) = Traces();
        Console.WriteLine($"{Repeats:N0} times opened and closed: {moreObjects - objects} objects and {(moreMemory - memory) / 1024} KB more");
    }

    (int Objects, long Bytes) Traces()
    {
        Unload();
        return (game.Scene.Root.GetAll<Component>(includeInactive: true).Count(), GC.GetTotalMemory(forceFullCollection: true));
    }

    /// To its first picture.
    void Open()
    {
        game.Run(() => party.Show(new(Samples.Party, [])));
        DrawingTime.Step(game);
    }

    void Close()
    {
        stack.CloseAllScreens();
        DrawingTime.Step(game);
    }

    void Unload() => game.Run(() => kingdom.Get<ILowMemoryHandler>().FreeMemoryAsync());
}
