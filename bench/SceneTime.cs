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
    const int Idle = 10_000, Frames = 400, Dialogs = 200, LaterStarts = 5;

    public static void Print()
    {
        Console.WriteLine($"{Idle:N0} idle components: {Median(Frame(Idle)) - Median(Frame(0)):0.000} ms a frame more");
        Console.WriteLine($"a dialog builds and opens: {Median(OpenDialogs()):0.00} ms");
        var home = Directory.CreateTempSubdirectory();            // leaves the player's own game alone
        var starts = Enumerable.Range(0, 1 + LaterStarts).Select(_ => Start(home.FullName)).ToArray();
        home.Delete(recursive: true);
        Console.WriteLine($"from the start of the program to its first picture: {Median(starts[1..].Select(start => start.Picture)):0} ms, the very first time {starts[0].Picture:0} ms");
        Console.WriteLine($"until a hero can be moved: {Median(starts[1..].Select(start => start.Play)):0} ms, the very first time {starts[0].Play:0} ms");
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

    /// As the player waits for it; the window is one that nobody sees.
    static (double Picture, double Play) Start(string home)
    {
        var file = Path.Combine(home, "picture.png");
        var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Thornvale"), "--remote")
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            Environment = { ["XDG_DATA_HOME"] = home, ["SDL_VIDEO_DRIVER"] = "offscreen", ["SDL_AUDIO_DRIVER"] = "dummy" },
        };
        var clock = Stopwatch.StartNew();
        using var game = Process.Start(start)!;
        game.StandardInput.Write($"picture {file}\nsee hero\nclose\n");
        game.StandardInput.Flush();
        while (!File.Exists(file) && !game.HasExited) Thread.Sleep(1);
        var picture = clock.Elapsed.TotalMilliseconds;
        while (game.StandardOutput.ReadLine() is not (null or "seen hero")) { }
        var play = clock.Elapsed.TotalMilliseconds;
        game.WaitForExit();
        File.Delete(file);
        return (picture, play);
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
