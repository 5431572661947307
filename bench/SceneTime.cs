using System.Diagnostics;
using Backend.Local;
using Engine;
using Engine.Building;
using Engine.Platform;
using Game.Installers;
using Game.Screens.Dialogs;

/// What scenes cost besides the pixels.
static class SceneTime
{
    const int Idle = 10_000, Frames = 400, Dialogs = 200;

    public static void Print()
    {
        Console.WriteLine($"{Idle:N0} idle components: {Median(Frame(Idle)) - Median(Frame(0)):0.000} ms a frame more");
        Console.WriteLine($"a dialog builds and opens: {Median(OpenDialogs()):0.00} ms");
    }

    static IEnumerable<double> Frame(int idle)
    {
        var game = new Headless();
        var crowd = game.Scene.Root.Child("Crowd");
        for (var i = 0; i < idle; i++) crowd.Child("Idle").Add(new Idler());
        game.Run(seconds: .1);
        for (var i = 0; i < Frames; i++) yield return Time(() => DrawingTime.Step(game));
    }

    static IEnumerable<double> OpenDialogs()
    {
        var game = new Headless();
        game.Services.BindCloudInMemory(game.Scene.Loop);
        GameInstallers.Open(game.Services);
        for (var i = 0; i < Dialogs; i++)
        {
            CharacterAlertDialog popup = null!;
            yield return Time(() =>
            {
                popup = CharacterAlertDialog.LoadDiamondsNeededDialog(45);
                game.Run(seconds: 1 / 60.0);
            });
            popup.Close();
        }
    }

    public static double Time(Action action)
    {
        var clock = Stopwatch.StartNew();
        action();
        return clock.Elapsed.TotalMilliseconds;
    }

    public static double Median(IEnumerable<double> times)
    {
        var inOrder = times.Order().ToArray();
        return inOrder[inOrder.Length / 2];
    }

    class Idler : Component;
}
