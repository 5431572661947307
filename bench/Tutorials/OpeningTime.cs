/*
 * Plays the opening with one simulated stranger per seed, up to three at a time, each on a
 * computer of his own. Play turns every outcome, even an exception, into a Result, whose Problem
 * is null only on success. Tell prints it immediately, so the lines appear in the order in which
 * the games end. The medians include only careful strangers who finished, but the exit code is 0
 * only if all did.
 */
using Tests.Shell;
using Tests.Tutorials;

/// Simulates new players in the first quarter of an hour, by clicks and without a window. They read 15 letters per second and need 1.5 seconds for a click.
/// Half of them also skip texts, click beside buttons, and sometimes have a power failure. Game time is counted, except for loading, which takes real time.
static class OpeningTime
{
    const int Strangers = 20, AtATime = 3, StraysOfHundred = 6, Falls = 3;
    const double LongestOpening = 3600;

    [Benchmark("opening", "measures how long new players need from New game to the end of the tutorials, and whether they get there")]
    public static int Print(int strangers = Strangers, int first = 0)
    {
        var results = Enumerable.Range(first, strangers).AsParallel().WithDegreeOfParallelism(AtATime).Select(seed => Tell(Play(seed))).ToArray();
        var steady = results.Where(result => result is { IsCareless: false, IsFinished: true }).Select(result => result.Stranger).ToArray();

        if (steady.Length > 0) PrintTimes(steady);
        Console.WriteLine($"openings finished: {results.Count(result => result.IsFinished)} of {strangers}");
        return results.All(result => result.IsFinished) ? 0 : 1;
    }

    static Result Tell(Result result)
    {
        Console.WriteLine(result.IsFinished ? $"stranger {result.Seed}: {Clock(result.Stranger.Seconds)}"
            : $"stranger {result.Seed} is lost in \"{result.Row}\": {result.Problem}\n{result.Stranger.Diary}");
        return result;
    }

    static void PrintTimes(Stranger[] steady)
    {
        Console.WriteLine($"{"row",-20}{"time",8}{"clicks",8}   (medians of {steady.Length} who read everything)");
        foreach (var row in Stranger.Rows.SkipLast(1)) Console.WriteLine($"{row,-20}{Clock(Median(steady, one => one.Spent(row).Seconds)),8}{Median(steady, one => one.Spent(row).Clicks),8:0}");
        Console.WriteLine($"{"all",-20}{Clock(Median(steady, one => one.Seconds)),8}{Median(steady, one => one.Clicks),8:0}");
        Console.WriteLine($"New game to the first blow: {Median(steady, one => one.FirstBlow ?? double.NaN):0} s");
        // A median of medians: first each stranger's middle gap, then the middle one of these, so
        // a stranger with many gaps doesn't count more than others.
        Console.WriteLine($"from a led click to the next hand: {Median(steady, one => one.Gaps.Order().ElementAt(one.Gaps.Count / 2)):0.0} s");
    }

    static Result Play(int seed)
    {
        // Odd seeds are careless, so the seeds 0 to 19 give ten strangers of each sort, and a seed
        // repeats the same sort.
        var isCareless = seed % 2 == 1;
        using var pc = new Computer();
        pc.Start(hasPrologue: true);
        var unknownHero = new Stranger(pc, seed) { Strays = isCareless ? StraysOfHundred : 0, FallsInEachRow = isCareless };
        try
        {
            var random = new Random(seed);
            // The times lie within the first 900 seconds and are sorted, because only the head of
            // the queue is compared with the clock. Careful strangers get an empty queue.
            var falls = new Queue<double>(Enumerable.Range(0, isCareless ? Falls : 0).Select(_ => random.NextDouble() * 900).Order());
            while (unknownHero.Row != Stranger.End)
            {
                if (unknownHero.Seconds > LongestOpening) return new(seed, unknownHero, isCareless, unknownHero.Row, "an hour has passed");
                // Without a player there is nothing to interrupt yet, so a failure that is due
                // stays in the queue until there is one.
                if (falls.TryPeek(out var next) && unknownHero.Seconds > next && pc.Player is not null)
                {
                    falls.Dequeue();
                    unknownHero.FallAndStartAgain();
                }
                unknownHero.Do();
            }
            // Reaching the end isn't enough: the first error that the host has collected makes
            // this opening count as unfinished.
            return new(seed, unknownHero, isCareless, Stranger.End, pc.Game.Host.Errors is [var error, ..] ? error.ToString() : null);
        }
        catch (Exception e) { return new(seed, unknownHero, isCareless, unknownHero.LastRow, e.ToString()); }
    }

    /// <summary>
    /// Takes the upper of two middle values, the sixth of ten. It needs at least one stranger,
    /// which Print checks before.
    /// </summary>
    static double Median(Stranger[] strangers, Func<Stranger, double> figure) => strangers.Select(figure).Order().ElementAt(strangers.Length / 2);
    static string Clock(double seconds) => $"{(int)seconds / 60}:{(int)seconds % 60:00}";

    sealed record Result(int Seed, Stranger Stranger, bool IsCareless, string Row, string? Problem)
    {
        public bool IsFinished => Problem is null;
    }
}
