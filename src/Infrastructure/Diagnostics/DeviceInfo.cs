using System.Net.NetworkInformation;
using System.Runtime.InteropServices;
using Infrastructure.Values;

namespace Infrastructure.Diagnostics;

/// Information about the computer, for error reports.
public static class DeviceInfo
{
    const int SinceBoot = 7;

    public static string Model { get; } = $"{RuntimeInformation.OSArchitecture}, {Environment.ProcessorCount} cores";
    public static string System { get; } = RuntimeInformation.OSDescription;

    /// An id that changes each time the computer starts. Null if the system has none.
    public static string? Boot { get; } = GeneralUtils.SafeGet(() => File.ReadAllText("/proc/sys/kernel/random/boot_id").Trim(), null);

    /// Time since the computer was started, including sleep. The player can't change this clock.
    public static TimeSpan Uptime => OperatingSystem.IsLinux() && clock_gettime(SinceBoot, out var time) == 0
        ? new(time.Seconds * TimeSpan.TicksPerSecond + time.Nanoseconds / TimeSpan.NanosecondsPerTick)
        : TimeSpan.FromMilliseconds(Environment.TickCount64);

    /// The kind of network connection. Doesn't distinguish cable and wireless.
    public static string Network => NetworkInterface.GetIsNetworkAvailable() ? "ReachableViaLocalAreaNetwork" : "NotReachable";

    [DllImport("libc")]
    static extern int clock_gettime(int clock, out NativeTimeSpec time);          // used because .NET's own timer stops while the computer sleeps

    readonly record struct NativeTimeSpec(nint Seconds, nint Nanoseconds);
}
