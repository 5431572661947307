/*
 * Checks that what a server has acknowledged survives commands run beside it and a sudden kill.
 * Run starts a server on a temporary folder, Play lets players write while command processes work
 * on the same folder, and after the kill CountLost compares the players' counts with the reopened
 * store. A count only grows after an acknowledgement, so everything counted has to be found there.
 */
using System.Diagnostics;
using System.Net;
using Backend.Store;
using Backend.Users;
using Network;
using Tests.Network;

/// Runs the host's commands beside a server on which many players write, and checks that nothing acknowledged is lost.
static class CommandsBesideGames
{
    const int SaveBytes = 50_000, WritesBetweenSaves = 10;

    [Benchmark("server commands", "runs commands of the host beside a server on which games write, kills it, and checks that everything acknowledged is there")]
    public static int Run(int commands = 1000, int games = 20)
    {
        var folder = Directory.CreateTempSubdirectory("thornvale-commands").FullName;
        using var server = ServerTime.Start(folder, out var address);
        try
        {
            var (players, done) = Play(server, address, folder, commands, games).GetAwaiter().GetResult();
            Console.WriteLine(server.HasExited ? $"the server has ended after {done} commands" : $"the server has outlived {done} commands");
            // Must be read before the kill, after which the server has exited in any case.
            var hasOutlived = !server.HasExited;
            server.Kill();
            server.WaitForExit();
            var lost = CountLost(Directory.GetFiles(folder, "world.db", SearchOption.AllDirectories).Single(), players);
            Console.WriteLine($"acknowledged: {players.Sum(player => player.Writes)} records, {players.Sum(player => player.Saves)} saves, "
                + $"{players.Sum(player => player.Letters.Count)} letters; lost: {lost}; refused: {players.Sum(player => player.Refusals)}");
            return hasOutlived && lost == 0 ? 0 : 1;
        }
        finally
        {
            server.Kill();
            Directory.Delete(folder, recursive: true);
        }
    }

    static async Task<(List<Player> Players, int Commands)> Play(Process server, ServerAddress address, string folder, int commands, int games)
    {
        var (players, done) = (new List<Player>(), 0);
        for (var number = 1; number <= games; number++) players.Add(new(await RawGame.Enter(address, new([127, 1, 1, (byte)number]))));
        using var end = new CancellationTokenSource();
        var lives = players.ConvertAll(player => player.Live(end.Token));
        // The number selects both the player and the kind of command. With 20 games, command 21
        // goes to players[1] and is a letter, since 21 % 3 is 0. As numbers don't repeat, neither
        // do the keys of letters.
        await Parallel.ForAsync(0, commands, new ParallelOptions { MaxDegreeOfParallelism = 2 }, async (number, cancellationToken) =>
        {
            if (server.HasExited) return;
            var player = players[number % games];
            var isLetter = number % 3 == 0;
            using var command = ServerTime.Run(folder, isLetter ? ["letter", $$"""{ "key": "{{number}}" }""", player.Id]
                : number % 3 == 1 ? ["chat", "ban", "0", player.Id] : ["cloud", "versions", player.Id]);
            // Read to the end before waiting for the exit, since a command with a full output pipe
            // would never finish.
            await command.StandardOutput.ReadToEndAsync(cancellationToken);
            await command.WaitForExitAsync(cancellationToken);
            // Exit code 0 is the acknowledgement of a letter. The lock is needed because two
            // commands can be running for the same player.
            if (isLetter && command.ExitCode == 0) lock (player.Letters) player.Letters.Add(number);
            Interlocked.Increment(ref done);
        });
        await end.CancelAsync();
        // Waiting for the lives settles their last writes and saves, so the counts are final
        // before Run kills the server.
        await Task.WhenAll(lives);
        return (players, done);
    }

    /// <summary>
    /// Adds up missing letters, missing records from 1 to Writes, and the saves by which a player's
    /// count exceeds the stored generation. With 12 acknowledged saves, generation 10 means 2 lost;
    /// a generation above the count means none.
    /// </summary>
    static int CountLost(string file, List<Player> players)
    {
        using var store = BackendStoreFactory.OpenIntact(file);
        return players.Sum(player => player.Letters.Count(letter => store.Read($"{PlayerInboxExtensions.Node}/{player.Id}/{letter}") == null)
            + Enumerable.Range(1, player.Writes).Count(number => store.Read(player.PathOf(number)) == null)
            + Math.Max(0, player.Saves - (int)(store.FindObject($"{SaveHistory.FolderOf(player.Id)}/{SaveHistory.Regular}")?.Generation ?? 0)));
    }

    sealed class Player(RawGame game)
    {
        public string Id => game.UserId;
        public int Writes { get; private set; }
        public int Saves { get; private set; }
        public int Refusals { get; private set; }
        public List<int> Letters { get; } = [];

        public string PathOf(int number) => $"{UserRecords.Full}/{UserRecords.Prefs}/{Id}/{number}";

        /// Writes a new record again and again, and sometimes the save, until the end or until the server is gone.
        public async Task Live(CancellationToken end)
        {
            while (!end.IsCancellationRequested)
            {
                // The number only moves on after success, so a refused record is tried again under
                // the same path and the acknowledged ones have no gaps.
                var write = game.Ask(nameof(IServerRequests.Write), PathOf(Writes + 1), true);
                // Once the connection is closed an answer may never come; the open write then
                // stays uncounted.
                if (await Task.WhenAny(write, game.Closed) != write) return;
                if ((await write).StartsWith("refused")) Refusals++;
                else Writes++;
                // Lets a save follow 10, 20, 30 writes and so on. A refusal leaves Writes as it
                // is, so a refused write at such a number, or at 0, is followed by a save too.
                if (Writes % WritesBetweenSaves != 0) continue;
                try
                {
                    if (await game.Save(new ByteArrayContent(new byte[SaveBytes])) == HttpStatusCode.OK) Saves++;
                    else Refusals++;
                }
                catch (HttpRequestException) { return; }
            }
        }
    }
}
