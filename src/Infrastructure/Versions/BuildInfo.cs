namespace Infrastructure.Versions;

/// The number of this build, its operating system, and whether it is a debug build.
public static class BuildInfo
{
    /// The number of this build. Later versions of the source code have a higher one. Computed by tools/build-number.
    public static string BUILD_VERSION { get; } = File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "build-number.txt")).Trim();

    /// The operating system's name, as in the server's list of blocked builds.
    public static string Platform => OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "macOS" : "Linux";

#if DEBUG
    public static bool IsDebug => true;
#else
    public static bool IsDebug => false;
#endif
}
