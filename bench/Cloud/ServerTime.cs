/*
 * Starts the server as a process of its own and measures it twice: with ordinary players, then
 * with BadGuests beside them. All clients run in this process. Measure lets the games in, has Live
 * run each course and prints the results; the exit code is 0 only if both courses keep their
 * limits. Live sends chat lines while every game calls and saves on its own schedule, and learns
 * from the shared dictionary that Hear fills when a line has reached them all.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;
using System.Net;
using Network;
using Tests.Network;

/// Measures a server with a thousand clients, which run in other processes.
static class ServerTime
{
    /// <summary>
    /// With 1000 games, this makes about 200 calls and 8 saves per second.
    /// </summary>
    const int SaveBytes = 250_000, SecondsBetweenCalls = 5, SecondsBetweenSaves = 120;

    /// The most frequent calls of the game. Repeated entries are more frequent.
    static readonly (string Function, string Parameters)[] calls =
    [
        ("users-updateUserData", """{ "power": 12000, "totalArmyPower": 40000 }"""), ("users-logEnergyUsage", "{}"), ("users-logEnergyUsage", "{}"),
        ("ruzori-player-getScore", "{}"), ("ruzori-player-getLeaderboard", """{ "spotsCount": 100 }"""), ("guilds-getGuildsForUser", "{}"),
        ("random-getRandomSeed", """{ "requests": [{ "featureType": 1, "seedId": "a" }] }"""), ("events-getEventsData", """{ "langCode": "en" }"""),
    ];

    [Benchmark("server", "measures a server with a thousand players who chat, listen and save, then also with malicious clients")]
    public static int Run(int games = 1000, int seconds = 60)
    {
        var folder = Directory.CreateTempSubdirectory("thornvale-server").FullName;
        using var server = Start(folder, out var address);
        try { return Measure(server, address, games, seconds).GetAwaiter().GetResult(); }
        finally
        {
            server.Kill();
            server.WaitForExit();
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>
    /// Port 0 lets the system choose a free one, so the address is taken from the server's first
    /// line of output, after the last space. ReadLine waits for that line and gives null if the
    /// server ends without one.
    /// </summary>
    internal static Process Start(string folder, out ServerAddress address)
    {
        var server = Run(folder, "--Urls=http://127.0.0.1:0");
        var line = server.StandardOutput.ReadLine() ?? throw new InvalidOperationException("The server doesn't start.");
        address = ServerAddress.Parse(line[(line.LastIndexOf(' ') + 1)..])!;
        return server;
    }

    /// Starts the server's program, whose world is in this folder.
    internal static Process Run(string folder, params string[] arguments)
    {
        // Relative to the folder of this program; a release build of the server has to be there.
        var program = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../Server/release/ThornvaleServer.dll"));
        var start = new ProcessStartInfo("dotnet", [program, .. arguments]) { RedirectStandardOutput = true };
        start.Environment["XDG_DATA_HOME"] = folder;
        return Process.Start(start)!;
    }

    /// Each client has its own address, like real players.
    static async Task<int> Measure(Process server, ServerAddress address, int count, int seconds)
    {
        var (heard, random) = (new ConcurrentDictionary<string, int>(), new Random(1));
        List<RawGame> games = [];
        var watch = Stopwatch.StartNew();
        // Waves of 20 limit how many games enter at once.
        foreach (var wave in Enumerable.Range(0, count).Chunk(20))
        {
            var entered = await Task.WhenAll(wave.Select(number => RawGame.Enter(address, new([127, 1, (byte)(number / 250), (byte)(1 + number % 250)]))));
            foreach (var game in entered)
            {
                // Attached before the first Listen, so that no news is missed.
                game.Told += news => Hear(heard, news);
                await game.Call("main-users-login", """{ "playerLevel": 20, "power": 10000 }""");
                await game.Listen(1, new($"users/{game.UserId}"));
                await game.Listen(2, new($"messages/{game.UserId}"));
                await game.Listen(3, new("chats/global/main", "time", LimitToLast: 50));
            }
            games.AddRange(entered);
        }
        Console.WriteLine($"{count} games have come in after {watch.Elapsed.TotalSeconds:0} s");

        var among = await Live(games, seconds, heard, random);
        Tell("among themselves", among);
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"milliseconds per call at the 99th percentile: {among.Slowest:0.0} (goal 50)"));
        await using var guests = await BadGuests.Enter(address);
        guests.Begin();
        var beside = await Live(games, seconds, heard, random);
        Console.WriteLine($"the bad guests have asked {guests.Questions} times, and {guests.Refusals} were refused");
        Tell("beside bad guests", beside);
        foreach (var game in games) await game.DisposeAsync();
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"milliseconds per call beside bad guests: {beside.Slowest:0.0}"));
        // In milliseconds, first for the slowest chat line, then for the 99th percentile of calls.
        return among.IsGood(250, 50) && beside.IsGood(1000, 250) ? 0 : 1;

        void Tell(string where, Course course) => Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
            $"{where}: {course.Times.Count} calls and saves, {course.Errors.Count} errors{string.Concat(course.Errors.Distinct().Take(5).Select(error => $"; {error}"))}; a chat line is with all of them in {Percentile(course.Chats, .5):0} ms, at the longest {course.Chats.Max():0}; the server takes {Memory(server)} MB (1000)"));
    }

    static async Task<Course> Live(List<RawGame> games, int seconds, ConcurrentDictionary<string, int> heard, Random random)
    {
        var course = new Course([], [], []);
        using var end = new CancellationTokenSource(TimeSpan.FromSeconds(seconds));
        // The shared random is used only here, before the loops run side by side. Each loop gets a
        // Random of its own, because Random isn't thread-safe.
        var lives = games.Select(game => Live(game, random.NextDouble(), random.NextDouble(), new(random.Next()))).ToList();
        while (!end.IsCancellationRequested)
        {
            var (said, start) = ($"Line {heard.Count}.", Stopwatch.GetTimestamp());
            Note(await games[heard.Count % games.Count].Call("main-chats-addChatMessage", $$"""{ "channel": "global", "group": "main", "text": "{{said}}" }"""));
            while (heard.GetValueOrDefault(said) < games.Count && Stopwatch.GetElapsedTime(start).TotalSeconds < 10) await Task.Delay(2);
            // Covers the call and the wait until every game has heard the line. One that doesn't
            // reach them all counts with at least 10 s, which is beyond both limits.
            course.Chats.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            await Task.Delay(1000);
        }
        // The time is up by now, but calls under way may still finish and add their results.
        await Task.WhenAll(lives);
        return course;

        // Both due times are seconds since the game began, and the earlier one comes next. Random
        // first times spread the games over 5 s and 120 s, so about half of them save in a course
        // of 60 s. Due times advance by fixed steps: after a first call at 2 s, the next are due
        // at 7 s and 12 s however long the answers take, and a late game catches up without a
        // pause.
        async Task Live(RawGame game, double firstCall, double firstSave, Random own)
        {
            var (nextCall, nextSave) = (firstCall * SecondsBetweenCalls, firstSave * SecondsBetweenSaves);
            var begun = Stopwatch.StartNew();
            while (true)
            {
                var next = Math.Min(nextCall, nextSave);
                // A cancelled token ends the loop here even if the delay is 0, so games that are
                // behind stop too.
                try { await Task.Delay(TimeSpan.FromSeconds(Math.Max(0, next - begun.Elapsed.TotalSeconds)), end.Token); }
                catch (OperationCanceledException) { return; }
                var start = Stopwatch.GetTimestamp();
                if (next == nextCall)
                {
                    var (function, parameters) = calls[own.Next(calls.Length)];
                    Note(await game.Call($"main-{function}", parameters));
                    // Only calls are timed; saves add load and errors.
                    course.Times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
                    nextCall += SecondsBetweenCalls;
                }
                else
                {
                    if (await game.Save(new ByteArrayContent(new byte[SaveBytes])) is not HttpStatusCode.OK and var status) course.Errors.Add($"save {status}");
                    nextSave += SecondsBetweenSaves;
                }
            }
        }

        void Note(string answer)
        {
            if (answer.StartsWith("refused")) course.Errors.Add(answer);
        }
    }

    /// <summary>
    /// Refresh drops the values that Process has cached. The peak counts from the server's start,
    /// so the second course can't show less than the first.
    /// </summary>
    static long Memory(Process server)
    {
        server.Refresh();
        return server.PeakWorkingSet64 / 1_000_000;
    }

    /// Counts how many clients have received each chat message.
    static void Hear(ConcurrentDictionary<string, int> heard, string news)
    {
        // The key reaches from the last "Line " to the full stop after it, the same text that Live
        // waits for. Other news is ignored.
        var index = news.LastIndexOf("Line ", StringComparison.Ordinal);
        if (index >= 0) heard.AddOrUpdate(news[index..(news.IndexOf('.', index) + 1)], 1, (_, count) => count + 1);
    }

    /// <summary>
    /// Rounds the rank down: of 200 values, share .99 gives index 197, the third largest. An empty
    /// list gives 0.
    /// </summary>
    static double Percentile(List<double> all, double share) => all.Count == 0 ? 0 : all.Order().ElementAt((int)(share * (all.Count - 1)));

    /// <summary>
    /// Times and Errors are filled by many loops at once and need concurrent bags; Chats is written
    /// only by the single chat loop.
    /// </summary>
    sealed record Course(ConcurrentBag<double> Times, List<double> Chats, ConcurrentBag<string> Errors)
    {
        public double Slowest => Percentile([.. Times], .99);

        /// <summary>
        /// Needs at least one chat time, since Max throws on an empty list.
        /// </summary>
        public bool IsGood(double longestChat, double slowest) => Errors.IsEmpty && Chats.Max() <= longestChat && Slowest <= slowest;
    }
}
