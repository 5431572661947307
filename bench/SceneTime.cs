using System.Diagnostics;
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
        Console.WriteLine($"from the start of the program to its first picture: {FirstPicture():0} ms");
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

    /// As the player waits for it; the window is one that nobody sees.
    static double FirstPicture()
    {
        var file = Path.GetTempFileName();
        var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Thornvale"), "--remote")
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            Environment = { ["SDL_VIDEO_DRIVER"] = "offscreen", ["SDL_AUDIO_DRIVER"] = "dummy" },
        };
        var clock = Stopwatch.StartNew();
        using var game = Process.Start(start)!;
        game.StandardInput.Write($"picture {file}\nclose\n");
        game.StandardInput.Flush();
        while (new FileInfo(file).Length == 0 && !game.HasExited) Thread.Sleep(1);
        var milliseconds = clock.Elapsed.TotalMilliseconds;
        game.WaitForExit();
        File.Delete(file);
        return milliseconds;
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
