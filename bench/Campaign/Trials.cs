using System.Collections.Concurrent;

static class Trials
{
    /// Runs the work for all trials in parallel. Each core takes the next trial when it is free.
    public static Dictionary<TTrial, T> SideBySide<TTrial, T>(this IEnumerable<TTrial> trials, Func<TTrial, T> work) where TTrial : notnull =>
        Partitioner.Create(trials, EnumerablePartitionerOptions.NoBuffering).AsParallel().Select(trial => (trial, work(trial))).ToDictionary();
}
