using System.Diagnostics;
using System.Globalization;
using Infrastructure.Values;

namespace Infrastructure.Diagnostics;

/// System resources used by this process. -1 for unknown values.
public readonly record struct ProcessResourceStats(int ThreadCount, int MapCount, int MaxMapCount, long AvailableMemoryMb, bool SystemLowMemory)
{
    const int ExpensiveRefreshIntervalMs = 15000;
    static readonly Lock gate = new();
    static (int Count, int Maximum, long ReadAt)? maps;

    public bool IsValid => ThreadCount > 0 || MapCount > 0;
    public int MapUsagePercent => MapCount > 0 && MaxMapCount > 0 ? (int)(MapCount * 100L / MaxMapCount) : -1;

    /// Measures the process's use of resources now. Thread-safe.
    public static ProcessResourceStats Capture()
    {
        var memory = GC.GetGCMemoryInfo();
        var (mapCount, maxMapCount) = Maps();
        return new(
            GeneralUtils.SafeGet(() => Number(File.ReadLines("/proc/self/status").First(line => line.StartsWith("Threads:"))[8..]), -1),
            mapCount, maxMapCount,
            (memory.TotalAvailableMemoryBytes - memory.MemoryLoadBytes) >> 20,
            memory.MemoryLoadBytes >= memory.HighMemoryLoadThresholdBytes);
    }

    public override string ToString()
        => $"threads={ThreadCount} maps={MapCount}/{MaxMapCount} ({MapUsagePercent}%) availMem={AvailableMemoryMb}MB low={SystemLowMemory}";

    /// The number of memory maps of this process and the system's limit for it. Cached for a while, since counting them is slow.
    static (int Count, int Maximum) Maps()
    {
        lock (gate)
        {
            if (maps is not { } known || Stopwatch.GetElapsedTime(known.ReadAt).TotalMilliseconds >= ExpensiveRefreshIntervalMs)
                maps = known = (
                    GeneralUtils.SafeGet(() => File.ReadLines("/proc/self/maps").Count(), -1),
                    GeneralUtils.SafeGet(() => Number(File.ReadAllText("/proc/sys/vm/max_map_count")), -1),
                    Stopwatch.GetTimestamp());
            return (known.Count, known.Maximum);
        }
    }

    static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
