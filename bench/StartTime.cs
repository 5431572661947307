/*
 * Starts the program as a separate process again and again, steers it with text commands on its
 * standard input, and prints how long it takes to show a picture, to become playable and to quit.
 * Print first measures a start with an empty data folder, then prepares a folder with a grown or
 * copied save and starts the program there several times. Each start goes through Start, which
 * waits for the picture file and then for the program's "seen" replies. The starts run one after
 * another, and those with the prepared folder share what earlier ones saved there.
 */
using System.Diagnostics;
using Tests.Players;
using static SceneTime;

/// Measures the start of the real program, with an invisible window that is rendered without a graphics chip.
static class StartTime
{
    const int LaterStarts = 5, Day = 365;
    /// <summary>
    /// In a sign, "|" separates alternatives; the program's reply names the one that it found.
    /// </summary>
    const string FirstStart = "tap I agree\ntap New game\n", FirstDeed = "hand", Home = "MainBattleButtonView|CloseButton|Sunburst", Continue = "Play";
    static readonly TimeSpan look = TimeSpan.FromSeconds(2), calm = TimeSpan.FromSeconds(30), rest = TimeSpan.FromSeconds(10);

    [Benchmark("start", "starts the real program with a player of day 365, measures until the home screen reacts to clicks, and minimises it; or with the save in a FOLDER")]
    public static void Print(string? folder = null)
    {
        var unknownHero = Directory.CreateTempSubdirectory();        // so that the player's own save isn't touched
        var first = Start(unknownHero.FullName, FirstStart, FirstDeed);
        unknownHero.Delete(recursive: true);
        Console.WriteLine($"the very first start, with its two taps: picture after {first.Picture:0} ms, the prologue's first hero waits for a click after {first.Home:0} ms");

        var home = Directory.CreateTempSubdirectory();
        if (folder == null) GrownPlayer.Write(Day, home.FullName);
        else Copy(new(folder), home);
        // The times of this start are dropped. Either sign may come first, so Start can answer the
        // question if it is asked.
        Start(home.FullName, taps: "", $"{Continue}|{Home}");     // also creates the online world
        // ToArray runs the starts here, once each. A lazy sequence would start the program only
        // after the folder is deleted, and again for each median.
        var later = Enumerable.Range(0, LaterStarts).Select(i => Start(home.FullName, taps: "", Home, isMinimised: i == 0)).ToArray();
        home.Delete(recursive: true);
        Console.WriteLine($"processor's milliseconds up to the playable home, of all threads: {Median(later.Select(start => start.Work)):0}");
        Console.WriteLine($"minimised: {later[0].Minimised:0.0} % of a core");
        Console.WriteLine($"milliseconds to the first picture: {Median(later.Select(start => start.Picture)):0}");
        Console.WriteLine($"milliseconds from closing the window to the end of the process: {Median(later.Select(start => start.End)):0}");
        Console.WriteLine($"milliseconds to the playable home: {Median(later.Select(start => start.Home)):0}");
    }

    /// <summary>
    /// `ownGuildId` is used as a directory: the program gets it as its data folder, and the picture
    /// is written there.
    /// </summary>
    static Run Start(string ownGuildId, string taps, string sign, bool isMinimised = false)
    {
        var file = Path.Combine(ownGuildId, "picture.png");
        var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Thornvale"), "--remote")
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            Environment =
            {
                ["XDG_DATA_HOME"] = ownGuildId,
                ["SDL_VIDEO_DRIVER"] = "offscreen",
                ["SDL_AUDIO_DRIVER"] = "dummy",
                ["LC_ALL"] = "C.UTF-8",                           // elements are found by their English texts
            },
        };
        var clock = Stopwatch.StartNew();
        using var game = Process.Start(start)!;
        // All commands are sent at once, before the program can read them, so no time is lost
        // between its steps.
        game.StandardInput.Write($"picture {file}\n{taps}see {sign}\n");
        game.StandardInput.Flush();
        while (!File.Exists(file) && !game.HasExited) Thread.Sleep(1);
        // The file is looked for about every millisecond, which limits the precision. If the
        // program has exited instead, Seen throws below.
        var picture = clock.Elapsed.TotalMilliseconds;
        if (Seen(game) == Continue)                               // a save without an online world asks the player first
        {
            game.StandardInput.Write($"tap {Continue}\nsee {Home}\n");
            game.StandardInput.Flush();
            Seen(game);
        }
        // Taken before the pause, so that neither value includes it. If the program asked its
        // question, the answer is included.
        var (playable, work) = (clock.Elapsed.TotalMilliseconds, game.TotalProcessorTime.TotalMilliseconds);
        Thread.Sleep(look);                                       // players don't quit in the first frame either
        var minimised = isMinimised ? RestMinimised(game) : 0;
        var end = Time(() =>
        {
            // The end of its input is what tells the program to quit.
            game.StandardInput.Close();
            game.WaitForExit();
        });
        // The next start in this folder would otherwise find the old picture and report it at
        // once.
        File.Delete(file);
        return new(picture, playable, work, minimised, end);
    }

    /// <summary>
    /// Blocks until the program writes a line: "seen Play" gives "Play". Another line, or the end
    /// of the output, throws.
    /// </summary>
    static string Seen(Process game) => game.StandardOutput.ReadLine() is { } line && line.StartsWith("seen ", StringComparison.Ordinal)
        ? line["seen ".Length..]
        : throw new InvalidOperationException("The game has not opened.");

    /// The percentage of a core that the minimised program uses once its background work is done, such as preloading screens and optimising code.
    static double RestMinimised(Process game)
    {
        game.StandardInput.WriteLine("minimize");
        game.StandardInput.Flush();
        Thread.Sleep(calm);
        // A Process keeps the values that it has read, so it is refreshed before each reading.
        game.Refresh();
        var (work, clock) = (game.TotalProcessorTime, Stopwatch.StartNew());
        Thread.Sleep(rest);
        game.Refresh();
        // 0.1 s of work in 10 s is 1 %. Several busy threads can exceed 100.
        return 100 * (game.TotalProcessorTime - work) / clock.Elapsed;
    }

    /// <summary>
    /// `to` must exist and not contain files of the same names, since CopyTo doesn't overwrite. The
    /// source is only read.
    /// </summary>
    static void Copy(DirectoryInfo from, DirectoryInfo to)
    {
        foreach (var file in from.EnumerateFiles()) file.CopyTo(Path.Combine(to.FullName, file.Name));
        foreach (var folder in from.EnumerateDirectories()) Copy(folder, to.CreateSubdirectory(folder.Name));
    }

    /// <summary>
    /// Milliseconds, except Minimised, which is a percentage of one core and 0 if it wasn't
    /// measured. End counts from the closing of the input, the others from the start of the
    /// process.
    /// </summary>
    sealed record Run(double Picture, double Home, double Work, double Minimised, double End);
}
