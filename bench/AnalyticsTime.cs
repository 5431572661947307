/*
 * Reports a million numbered events and prints the time for each, the growth of memory, and the
 * size and order of the log files. Two other benchmarks run first in the same process. The events
 * are reported in batches of a thousand and logged to a temporary folder, whose files are read
 * back at the end to compare the numbers.
 */
using System.Diagnostics;
using Game.Analytics;
using Infrastructure.Clocks;
using Infrastructure.Device;
using Infrastructure.Diagnostics;

/// Measures the costs of reporting events to analytics.
static class AnalyticsTime
{
    const int Events = 1_000_000;

    [Benchmark("analytics", "measures the main thread's time for an event, and writes a million of them; before that, runs \"stage\" and \"migrations\"")]
    public static void Print()
    {
        Task.Run(StageTime.Print).Wait();                         // replaces clock and services for the rest of the process
        MigrationTime.Print();
        var folder = Directory.CreateTempSubdirectory("analytics");
        try
        {
            using var reporter = BugsnagWrapper.Replace(new CrashLog(Path.Combine(folder.FullName, "errors.txt")));
            var clock = new LocalTimeProvider();
            using var logWriter = new AnalyticsLogWriter(clock, new AnalyticsLogStore(Path.Combine(folder.FullName, "diary"), clock));
            var analytics = new AnalyticsManager(new(new MixPanelScratchFile(clock), clock), logWriter);
            logWriter.OnFirebaseAnalyticsReady();
            // Warms up, so that one-time costs count neither in the times nor in the memory
            // measured next.
            Report(analytics, 0, 10_000);
            var memory = GC.GetTotalMemory(forceFullCollection: true);

            var times = new List<double>();
            for (var i = 0; i < Events; i += 1000)
            {
                var start = Stopwatch.GetTimestamp();
                Report(analytics, i, 1000);
                // The microseconds of a batch are divided by its 1000 events: 2500 for the batch
                // are 2.5 for one.
                times.Add(Stopwatch.GetElapsedTime(start).TotalMicroseconds / 1000);
            }
            // Must come before the files are read, or events still in memory could be missing
            // there.
            logWriter.Save();
            times.Sort();
            var grown = GC.GetTotalMemory(forceFullCollection: true) - memory;

            var files = folder.EnumerateFiles("*.jsonl", SearchOption.AllDirectories).OrderBy(file => file.Name, StringComparer.Ordinal).ToList();
            // Takes the digits between the property's name and the next comma, so another property
            // must follow Number.
            var numbers = files.SelectMany(file => File.ReadLines(file.FullName)).Select(line => int.Parse(line.Split("\"Number\":")[1].Split(',')[0])).ToList();
            // The kept events must be the last ones: with 400,000 kept, the numbers run from
            // 600,000 to 999,999. This needs files whose names sort by age.
            var isInOrder = numbers.SequenceEqual(Enumerable.Range(Events - numbers.Count, numbers.Count));
            Console.WriteLine($"a million events: the last {numbers.Count} are kept, {(isInOrder ? "in order and without a gap" : "but NOT all in order")}");
            Console.WriteLine($"their folder: {files.Sum(file => file.Length) / 1048576.0:0.0} MB (goal 20)");
            Console.WriteLine($"memory: {grown / 1048576.0:+0.0;-0.0} MB");
            Console.WriteLine($"the slowest thousand: {times[^1]:0.0} microseconds per event");
            Console.WriteLine($"main thread microseconds per event: {times[times.Count / 2]:0.0}");
        }
        finally { folder.Delete(recursive: true); }
    }

    static void Report(IAnalyticsManager analytics, int from, int count)
    {
        for (var i = from; i < from + count; i++)
            analytics.Report("CampaignBattleWon", ("Number", i), ("Stage", "Stage 03-11"), ("Difficulty", "Normal"), ("EnemyTeamPower", 12345), ("AutoBattle", true),
                ("$duration", 87L), ("Share", .25), ("Stars", 3));
    }
}
