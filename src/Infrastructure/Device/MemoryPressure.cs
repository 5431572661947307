using System.Runtime.InteropServices;

namespace Infrastructure.Device;

/// How full the memory of the machine is.
public enum MemoryPressure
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

    public static MemoryPressure Pressure
    {
        get
        {
            var now = GC.GetGCMemoryInfo();
            return (now.MemoryLoadBytes / (double)now.TotalAvailableMemoryBytes) switch
            {
                0 => MemoryPressure.Unknown,                      // before the first collection
                > .96 => MemoryPressure.Critical,
                > .9 => MemoryPressure.High,
                > .75 => MemoryPressure.Medium,
                _ => MemoryPressure.Low,
            };
        }
    }

    /// Lays together what the game still needs, so that all the rest can go back to the system. Takes twice as long as a plain
    /// collection, and nothing moves meanwhile: for moments that nobody sees.
    public static void Compact() => GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);

    /// The C library keeps what it has been given back, in pieces, until it is asked for them.
    public static void GiveBack()
    {
        if (OperatingSystem.IsLinux()) _ = malloc_trim(0);
    }

    [DllImport("libc")]
    static extern int malloc_trim(nuint padding);
}
