using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;
using Network;
using Tests.Network;

/// A thousand games on one server, in processes of their own.
static class ServerTime
{
    const int SaveBytes = 250_000, SecondsBetweenCalls = 5, SecondsBetweenSaves = 120;

    /// What games ask most, each as often as it stands here.
    static readonly (string Function, string Parameters)[] calls =
    [
        ("users-updateUserData", """{ "power": 12000, "totalArmyPower": 40000 }"""), ("users-logEnergyUsage", "{}"), ("users-logEnergyUsage", "{}"),
        ("ruzori-player-getScore", "{}"), ("ruzori-player-getLeaderboard", """{ "spotsCount": 100 }"""), ("guilds-getGuildsForUser", "{}"),
        ("random-getRandomSeed", """{ "requests": [{ "featureType": 1, "seedId": "a" }] }"""), ("events-getEventsData", """{ "langCode": "en" }"""),
    ];

    [Benchmark("server", "a server with a thousand games that talk, listen and save")]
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

    static Process Start(string folder, out ServerAddress address)
    {
        var program = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../Server/release/ThornvaleServer.dll"));
        string[] settings =
            ["--Urls=http://127.0.0.1:0", "--Limits:SignUpsPerAddressAndHour=100000", "--Limits:ConnectionsPerAddress=100000", "--Limits:FilesPerAddressAndSecond=100000"];
        var start = new ProcessStartInfo("dotnet", [program, .. settings]) { RedirectStandardOutput = true };
        start.Environment["XDG_DATA_HOME"] = folder;
        var server = Process.Start(start)!;
        var line = server.StandardOutput.ReadLine() ?? throw new InvalidOperationException("The server doesn't start.");
        address = ServerAddress.Parse(line[(line.LastIndexOf(' ') + 1)..])!;
        return server;
    }

    static async Task<int> Measure(Process server, ServerAddress address, int count, int seconds)
    {
        var (times, errors, heard, dice) = (new ConcurrentBag<double>(), new ConcurrentBag<string>(), new ConcurrentDictionary<string, int>(), new Random(1));
        using var http = new HttpClient { BaseAddress = address.Uri };
        List<RawGame> games = [];
        var watch = Stopwatch.StartNew();
        foreach (var wave in Enumerable.Range(0, count).Chunk(20))
        {
            var entered = await Task.WhenAll(wave.Select(_ => RawGame.Enter(address)));
            foreach (var game in entered)
            {
                game.Told += news => Hear(heard, news);
                await game.Call("main-users-login", """{ "playerLevel": 20, "power": 10000 }""");
                await game.Listen(1, new($"users/{game.UserId}"));
                await game.Listen(2, new($"messages/{game.UserId}"));
                await game.Listen(3, new("chats/global/main", "time", LimitToLast: 50));
            }
            games.AddRange(entered);
        }
        Console.WriteLine($"{count} games have come in after {watch.Elapsed.TotalSeconds:0} s");

        using var end = new CancellationTokenSource(TimeSpan.FromSeconds(seconds));
        var lives = games.Select(game => Live(game, dice.NextDouble(), dice.NextDouble(), new(dice.Next()))).ToList();
        var chats = new List<double>();
        for (var line = 0; !end.IsCancellationRequested; line++)
        {
            var (said, start) = ($"Line {line}.", Stopwatch.GetTimestamp());
            Note(await games[line % games.Count].Call("main-chats-addChatMessage", $$"""{ "channel": "global", "group": "main", "text": "{{said}}" }"""));
            while (heard.GetValueOrDefault(said) < count && Stopwatch.GetElapsedTime(start).TotalSeconds < 10) await Task.Delay(2);
            chats.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            await Task.Delay(1000);
        }
        await Task.WhenAll(lives);
        server.Refresh();
        var memory = server.PeakWorkingSet64 / 1_000_000;
        Console.WriteLine($"{times.Count} calls and saves, {errors.Count} errors{string.Concat(errors.Distinct().Take(5).Select(error => $"; {error}"))}");
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"a chat line is with all of them in {Percentile(chats, .5):0} ms, at the longest {chats.Max():0} (goal 250); the server takes {memory} MB (1000)"));
        var slowest = Percentile([.. times], .99);
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"milliseconds per call at the 99th percentile: {slowest:0.0}"));
        foreach (var game in games) await game.DisposeAsync();
        return errors.IsEmpty && chats.Max() <= 250 && memory < 1000 && slowest <= 50 ? 0 : 1;

        async Task Live(RawGame game, double firstCall, double firstSave, Random own)
        {
            var (nextCall, nextSave) = (firstCall * SecondsBetweenCalls, firstSave * SecondsBetweenSaves);
            var begun = Stopwatch.StartNew();
            while (true)
            {
                var next = Math.Min(nextCall, nextSave);
                try { await Task.Delay(TimeSpan.FromSeconds(Math.Max(0, next - begun.Elapsed.TotalSeconds)), end.Token); }
                catch (OperationCanceledException) { return; }
                var start = Stopwatch.GetTimestamp();
                if (next == nextCall)
                {
                    var (function, parameters) = calls[own.Next(calls.Length)];
                    Note(await game.Call($"main-{function}", parameters));
                    times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
                    nextCall += SecondsBetweenCalls;
                }
                else
                {
                    using var save = new HttpRequestMessage(HttpMethod.Put, $"{Doors.Files}/UserSaveFiles/{game.UserId}/data.sdm") { Content = new ByteArrayContent(new byte[SaveBytes]) };
                    save.Headers.Authorization = new("Bearer", $"{game.UserId}.{game.Token}");
                    save.Headers.Add(Doors.Metadata, Convert.ToBase64String("{}"u8));
                    using var answer = await http.SendAsync(save);
                    if (!answer.IsSuccessStatusCode) errors.Add($"save {answer.StatusCode}");
                    nextSave += SecondsBetweenSaves;
                }
            }
        }

        void Note(string answer)
        {
            if (answer.StartsWith("refused")) errors.Add(answer);
        }
    }

    /// Each game counts for a line once, in whichever form it comes.
    static void Hear(ConcurrentDictionary<string, int> heard, string news)
    {
        var place = news.LastIndexOf("Line ", StringComparison.Ordinal);
        if (place >= 0) heard.AddOrUpdate(news[place..(news.IndexOf('.', place) + 1)], 1, (_, count) => count + 1);
    }

    static double Percentile(List<double> all, double share) => all.Count == 0 ? 0 : all.Order().ElementAt((int)(share * (all.Count - 1)));
}
