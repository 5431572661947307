namespace Infrastructure.Versions;

/// Every build for players raises the number.
public static class BuildInfo
{
    public const string BUILD_VERSION = "1223";

    /// As the server's lists of blocked builds name it.
    public static string Platform => OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "macOS" : "Linux";

#if DEBUG
    public static bool IsDebug => true;
#else
    public static bool IsDebug => false;
#endif
}
