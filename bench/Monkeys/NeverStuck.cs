/*
 * Splits a large number of random clicks into short sessions and runs several of them at once,
 * each in a child process. Play starts the sessions through Watch, whose child process enters at
 * Live and plays one Monkey. Parent and child communicate only by command line, standard output
 * and exit code, so the prefixes of the printed lines form a protocol that both sides must keep.
 * The totals in Play are shared by the parallel sessions and are guarded by one lock.
 */
using System.Diagnostics;

/// Checks whether the game withstands random input.
static class NeverStuck
{
    const int ClicksInALife = 2000;

    /// The maximum time between two steps on a busy machine.
    static readonly TimeSpan timeout = TimeSpan.FromMinutes(5);

    /// <summary>
    /// Returns 0 only if the clicks without a fault add up to the number requested, so a single
    /// fault yields 1. Session n, counted from 0, uses seed + n, which lets Live repeat it alone.
    /// </summary>
    [Benchmark("monkey", "clicks, drags and types at random in the real screens, and reports failures")]
    public static int Play(int clicks = 100_000, int seed = 1, int sideBySide = 4)
    {
        var (watch, gate, travels, good, lived) = (Stopwatch.StartNew(), new Lock(), new Travels(), 0, 0);
        // Rounds up, so 5000 clicks make (5000 + 1999) / 2000 = 3 lives, of which the last plays
        // the remaining 1000.
        var lives = (clicks + ClicksInALife - 1) / ClicksInALife;
        Parallel.For(0, lives, new() { MaxDegreeOfParallelism = sideBySide }, life =>
        {
            var (played, faults) = Watch(seed + life, Math.Min(ClicksInALife, clicks - life * ClicksInALife), line =>
            {
                lock (gate) return travels.Hear(line);
            });
            lock (gate)
            {
                // Each fault costs one click. A life that ends early can have more faults than
                // clicks reported, and must not reduce the sum of the others.
                good += Math.Max(0, played - faults.Count);
                foreach (var error in faults) Console.WriteLine(error);
                Console.Error.WriteLine($"{++lived} of {lives} lives, {good} clicks without a fault\n{travels}");
            }
        });
        Console.WriteLine(travels);
        Console.WriteLine($"{watch.Elapsed.TotalMinutes:0.0} minutes; pictures are in {Tests.Picture.Folder}");
        Console.WriteLine($"clicks without a fault: {good} of {clicks}");
        return good == clicks ? 0 : 1;
    }

    [Benchmark("monkey life", "repeats one of these sessions with its seed, and prints every step")]
    public static void Live(int seed, int clicks)
    {
        using var monkey = new Monkey(seed);
        monkey.Play(clicks);
    }

    /// Runs a session in its own process, since it can hang or crash. Returns how many clicks it has played, and the errors.
    static (int Played, IReadOnlyList<string> Faults) Watch(int seed, int clicks, Func<string, bool> hear)
    {
        var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Bench"), ["monkey", "life", $"{seed}", $"{clicks}"]) { RedirectStandardOutput = true };
        (start.Environment["DOTNET_TieredPGO"], start.Environment["DOTNET_EnableWriteXorExecute"]) = ("0", "0");      // a session is too short for these optimisations to pay off
        using var program = Process.Start(start)!;
        var (played, faults, trail) = (0, new List<string>(), new Queue<string>());
        while (true)
        {
            // The timeout applies to each line rather than to the session, so any output from the
            // child starts the wait anew.
            var next = program.StandardOutput.ReadLineAsync();
            if (!next.Wait(timeout))
            {
                program.Kill();
                AddEnd("the game hangs");
                return (played, faults);
            }
            // Null means that the child has closed its output, normally by ending.
            if (next.Result is not { } line) break;
            if (hear(line)) continue;
            if (line.StartsWith(Monkey.StepMark, StringComparison.Ordinal))
            {
                trail.Enqueue(line[Monkey.StepMark.Length..]);
                if (trail.Count > Monkey.TrailLength) trail.Dequeue();
            }
            else if (line.StartsWith(Monkey.FaultMark, StringComparison.Ordinal)) faults.Add(line);
            else if (line.StartsWith(' ') && faults.Count > 0) faults[^1] += $"\n{line}";
            else if (line.Split(' ') is [var number, "clicks,", ..]) played = int.Parse(number);
        }
        program.WaitForExit();
        // Progress lines come only now and then, so played lags behind; after a regular end the
        // requested number is the right one.
        if (program.ExitCode == 0) return (clicks, faults);
        AddEnd("the game has fallen");
        return (played, faults);

        // Formats the end like the child's own faults, with the last steps heard before it.
        void AddEnd(string end) =>
            faults.Add($"{Monkey.FaultMark}seed {seed}, after click {played}, shortly after {Monkey.LastSight(seed)}.png: {end}\n    after {string.Join("\n          ", trail)}");
    }
}
