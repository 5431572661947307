using System.Diagnostics;
using static SceneTime;

/// The real program as the player waits for it. Its window is one that nobody sees, and is drawn without a graphics chip.
static class StartTime
{
    const int LaterStarts = 5;
    const string FirstStart = "tap I agree\ntap New game\n", FirstDeed = "hand", OnTheRoad = "Party";

    [Benchmark("start", "from the start of the program to its first picture, to a home that takes a tap, and to its end")]
    public static void Print()
    {
        var home = Directory.CreateTempSubdirectory();            // leaves the player's own game alone
        var first = Start(home.FullName, FirstStart, FirstDeed);
        var later = Enumerable.Range(0, LaterStarts).Select(_ => Start(home.FullName, taps: "", OnTheRoad)).ToArray();
        home.Delete(recursive: true);
        Console.WriteLine($"the very first start, with its two taps: picture after {first.Picture:0} ms, the prologue's first hero waits for a click after {first.Home:0} ms");
        Console.WriteLine($"milliseconds to the first picture: {Median(later.Select(start => start.Picture)):0}");
        Console.WriteLine($"milliseconds from closing the window to the end of the process: {Median(later.Select(start => start.End)):0}");
        Console.WriteLine($"milliseconds to the playable home: {Median(later.Select(start => start.Home)):0}");
    }

    static (double Picture, double Home, double End) Start(string home, string taps, string sign)
    {
        var file = Path.Combine(home, "picture.png");
        var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Thornvale"), "--remote")
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            Environment =
            {
                ["XDG_DATA_HOME"] = home,
                ["SDL_VIDEO_DRIVER"] = "offscreen",
                ["SDL_AUDIO_DRIVER"] = "dummy",
                ["LC_ALL"] = "C.UTF-8",                           // the taps go by English words
                ["DOTNET_GCgen0size"] = "4000000",                // as in ./play
            },
        };
        var clock = Stopwatch.StartNew();
        using var game = Process.Start(start)!;
        game.StandardInput.Write($"picture {file}\n{taps}see {sign}\n");
        game.StandardInput.Flush();
        while (!File.Exists(file) && !game.HasExited) Thread.Sleep(1);
        var picture = clock.Elapsed.TotalMilliseconds;
        if (game.StandardOutput.ReadLine() is var line && line != $"seen {sign}") throw new InvalidOperationException($"The game has not opened: {line}");
        var playable = clock.Elapsed.TotalMilliseconds;
        Thread.Sleep(TimeSpan.FromSeconds(2));                    // nobody leaves in the first frame
        var end = Time(() =>
        {
            game.StandardInput.Close();
            game.WaitForExit();
        });
        File.Delete(file);
        return (picture, playable, end);
    }
}
