using System.Diagnostics;

/// Whether the game stands whatever is done to it.
static class NeverStuck
{
    const int ClicksInALife = 1000;

    /// The worst frame is far from taking as long.
    static readonly TimeSpan patience = TimeSpan.FromMinutes(3);

    [Benchmark("monkey", "clicks, drags and types at random through the real screens, and tells what doesn't stand it, with seed and picture")]
    public static int Play(int clicks = 100_000, int seed = 1, int sideBySide = 4)
    {
        var (watch, faults, gate) = (Stopwatch.StartNew(), new List<string>(), new Lock());
        var lives = (clicks + ClicksInALife - 1) / ClicksInALife;
        Parallel.For(0, lives, new() { MaxDegreeOfParallelism = sideBySide }, life =>
        {
            foreach (var fault in Live(seed + life, Math.Min(ClicksInALife, clicks - life * ClicksInALife)))
                lock (gate)
                {
                    faults.Add(fault);
                    Console.WriteLine(fault);
                }
        });
        Console.WriteLine($"{lives} lives, {watch.Elapsed.TotalMinutes:0.0} minutes");
        Console.WriteLine($"clicks without a fault: {clicks - faults.Count} of {clicks}");
        return faults.Count == 0 ? 0 : 1;
    }

    /// In a program of its own, as one that hangs or falls must not take the others along.
    static IEnumerable<string> Live(int seed, int clicks)
    {
        using var program = Process.Start(new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Bench"), ["monkey", "life", $"{seed}", $"{clicks}"]) { RedirectStandardOutput = true })!;
        var (last, fault) = ("", (string?)null);
        while (true)
        {
            var line = program.StandardOutput.ReadLineAsync();
            if (!line.Wait(patience))
            {
                program.Kill();
                yield return $"seed {seed}: the game hangs after \"{last}\"";
                yield break;
            }
            if (line.Result is not { } text) break;
            if (text.StartsWith(Monkey.FaultMark, StringComparison.Ordinal)) fault = text;
            else if (fault != null && text.StartsWith(' ')) fault += $"\n{text}";
            else if (fault != null)
            {
                yield return fault;
                fault = null;
            }
            last = text;
        }
        if (fault != null) yield return fault;
        program.WaitForExit();
        if (program.ExitCode != 0) yield return $"seed {seed}: the game has fallen after \"{last}\"";
    }

    [Benchmark("monkey life", "one of these lives, from its seed")]
    public static void Live(int seed, int clicks, int hasTrail = 0)
    {
        using var monkey = new Monkey(seed) { HasTrail = hasTrail != 0 };
        monkey.Play(clicks);
    }
}
