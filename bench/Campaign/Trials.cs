using System.Collections.Concurrent;

static class Trials
{
    /// On all cores, each of which takes the next trial when it is free.
    public static Dictionary<Trial, T> SideBySide<T>(this IEnumerable<Trial> trials, Func<Trial, T> work) =>
        Partitioner.Create(trials, EnumerablePartitionerOptions.NoBuffering).AsParallel().Select(trial => (trial, work(trial))).ToDictionary();
}
