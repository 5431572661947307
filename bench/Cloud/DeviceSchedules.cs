/*
 * Runs one Schedule per seed in parallel, adds up their results with Interlocked, and returns 1 if
 * any of them reported an error. The seeds go from firstSeed to firstSeed + count - 1.
 */
using Tests.CloudSaves;

static class DeviceSchedules
{
    [Benchmark("cloud devices", "checks two or three devices and a cloud with random sequences of actions: is progress lost, or a choice undone?")]
    public static int Run(int count = 100_000, int firstSeed = 0, int threads = 0)
    {
        QuietLog.Begin();
        long faults = 0, losers = 0, choices = 0;
        Parallel.For(firstSeed, firstSeed + count, new() { MaxDegreeOfParallelism = threads > 0 ? threads : Environment.ProcessorCount }, seed =>
        {
            var schedule = new Schedule(seed);
            // Run gives null if nothing went wrong. Each error is counted, but only the first five
            // are printed.
            if (schedule.Run() is { } error && Interlocked.Increment(ref faults) <= 5) Console.WriteLine(error);
            Interlocked.Add(ref losers, schedule.Losers);
            Interlocked.Add(ref choices, schedule.Choices);
        });
        Console.WriteLine($"{losers} saves gave way to another, {choices} conflicts were answered");
        Console.WriteLine($"schedules without lost progress: {count - faults} of {count}");
        return faults == 0 ? 0 : 1;
    }
}
