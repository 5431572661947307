namespace Infrastructure.Versions;

/// Identifies this build. The number rises with every build for players.
public static class BuildInfo
{
    public const string BUILD_VERSION = "1223";

    /// The operating system's name, as in the server's list of blocked builds.
    public static string Platform => OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "macOS" : "Linux";

#if DEBUG
    public static bool IsDebug => true;
#else
    public static bool IsDebug => false;
#endif
}
