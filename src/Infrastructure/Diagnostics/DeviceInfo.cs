using System.Net.NetworkInformation;
using System.Runtime.InteropServices;
using Infrastructure.Values;

namespace Infrastructure.Diagnostics;

/// What the machine tells about itself, for those who help players.
public static class DeviceInfo
{
    const int SinceBoot = 7;

    public static string Model { get; } = $"{RuntimeInformation.OSArchitecture}, {Environment.ProcessorCount} cores";
    public static string System { get; } = RuntimeInformation.OSDescription;

    /// Another one each time that the machine is switched on; null where it doesn't tell.
    public static string? Boot { get; } = GeneralUtils.SafeGet(() => File.ReadAllText("/proc/sys/kernel/random/boot_id").Trim(), null);

    /// For how long it has been on, asleep or awake. Nobody can set this clock.
    public static TimeSpan Uptime => OperatingSystem.IsLinux() && clock_gettime(SinceBoot, out var time) == 0
        ? new(time.Seconds * TimeSpan.TicksPerSecond + time.Nanoseconds / TimeSpan.NanosecondsPerTick)
        : TimeSpan.FromMilliseconds(Environment.TickCount64);

    /// A cable and a wireless network are the same to it.
    public static string Network => NetworkInterface.GetIsNetworkAvailable() ? "ReachableViaLocalAreaNetwork" : "NotReachable";

    [DllImport("libc")]
    static extern int clock_gettime(int clock, out NativeTimeSpec time);          // the runtime's own clock stands still while the machine sleeps

    readonly record struct NativeTimeSpec(nint Seconds, nint Nanoseconds);
}
