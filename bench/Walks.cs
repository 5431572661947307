/*
 * Runs random walks with consecutive seeds on all processors and groups their failures by kind.
 * The public methods differ only in the type of walk that they pass to Run. It prints a shortened
 * story while the walks are running, then how often each kind occurred, and returns 1 if anything
 * failed.
 */
using System.Collections.Concurrent;
using Tests.Walks;

/// Runs the random tests with many seeds.
static class Walks
{
    [Benchmark("walk accounts", "runs COUNT random sequences of actions on several computers, with account names and a server: is a save lost, or a player locked out? Repeats a sequence by its SEED")]
    public static int WalkAccounts(int count = 1000, int seed = 0) => Run<AccountWalk>(count, seed);

    [Benchmark("walk heroes", "the same for a player's heroes and their gear: is any hero in two places, or elsewhere after a restart?")]
    public static int WalkHeroes(int count = 1000, int seed = 0) => Run<HeroWalk>(count, seed);

    [Benchmark("walk time", "the same for events, offers and rewards with a clock that is sometimes wrong: does anything end too early, or is a reward lost?")]
    public static int WalkTime(int count = 1000, int seed = 0) => Run<TimeWalk>(count, seed);

    [Benchmark("walk players", "the same for players in guilds with interrupted connections: do all agree on the members, and does every action count once?")]
    public static int WalkPlayers(int count = 1000, int seed = 0) => Run<PlayersWalk>(count, seed);

    /// Finds a short sequence of steps for the first failure of each kind, and prints it.
    static int Run<TWalk>(int count, int seed) where TWalk : RandomWalk, new()
    {
        QuietLog.Begin();
        // A seed of 0 asks for a random start, chosen low enough that seed + count can't overflow.
        // To repeat one walk, pass its printed seed with a count of 1.
        if (seed == 0) seed = Random.Shared.Next(1, int.MaxValue - count);
        var seedsByKind = new ConcurrentDictionary<string, ConcurrentBag<int>>();
        Parallel.For(seed, seed + count, new() { MaxDegreeOfParallelism = Environment.ProcessorCount }, each =>
        {
            if (WalkRunner.Run<TWalk>(each) is not { } failure) return;
            // All threads get the same bag for a kind, and it accepts seeds from several threads
            // at once.
            var seeds = seedsByKind.GetOrAdd(failure.Kind, _ => []);
            if (seeds.IsEmpty) Console.WriteLine(WalkRunner.Shorten(failure));
            seeds.Add(each);
        });
        foreach (var (kind, seeds) in seedsByKind) Console.WriteLine($"{seeds.Count} times, as with {seeds.Min()}: {kind}");
        // A seed adds at most one failure, so with 3 and 2 failures of two kinds, 995 of 1000
        // hold.
        Console.WriteLine($"stories that hold, from seed {seed} on: {count - seedsByKind.Values.Sum(seeds => seeds.Count)} of {count}");
        return seedsByKind.IsEmpty ? 0 : 1;
    }
}
