using System.Runtime.InteropServices;

namespace Infrastructure.Device;

/// How much of the computer's memory is in use.
public enum MemoryPressureLevel
{
    Unknown = 0,
    Low = 1,
    Medium = 2,
    High = 3,
    Critical = 4,
}

public static class Memory
{
    public static int Megabytes { get; } = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    public static MemoryPressureLevel Pressure
    {
        get
        {
            var now = GC.GetGCMemoryInfo();
            return (now.MemoryLoadBytes / (double)now.TotalAvailableMemoryBytes) switch
            {
                0 => MemoryPressureLevel.Unknown,                      // unknown before the first garbage collection
                > .96 => MemoryPressureLevel.Critical,
                > .9 => MemoryPressureLevel.High,
                > .75 => MemoryPressureLevel.Medium,
                _ => MemoryPressureLevel.Low,
            };
        }
    }

    /// Collects garbage, compacts the heap and returns memory to the system. Takes twice as long as a normal collection, so call it only when nothing moves
    /// on the screen.
    public static void Compact() => GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);

    /// Makes the C library return freed memory to the system, which it otherwise keeps.
    public static void ReleaseFreeMemory()
    {
        if (OperatingSystem.IsLinux()) _ = malloc_trim(0);
    }

    [DllImport("libc")]
    static extern int malloc_trim(nuint padding);
}
