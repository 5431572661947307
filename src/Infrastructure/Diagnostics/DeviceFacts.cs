using System.Net.NetworkInformation;
using System.Runtime.InteropServices;

namespace Infrastructure.Diagnostics;

/// What the machine tells about itself, for those who help players.
public static class DeviceFacts
{
    public static string Model { get; } = $"{RuntimeInformation.OSArchitecture}, {Environment.ProcessorCount} cores";
    public static string System { get; } = RuntimeInformation.OSDescription;
    public static TimeSpan Uptime => TimeSpan.FromMilliseconds(Environment.TickCount64);

    /// A cable and a wireless network are the same to it.
    public static string Network => NetworkInterface.GetIsNetworkAvailable() ? "ReachableViaLocalAreaNetwork" : "NotReachable";
}
