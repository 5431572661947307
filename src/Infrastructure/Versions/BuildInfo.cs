namespace Infrastructure.Versions;

public static class BuildInfo
{
    /// Later sources have a higher number. tools/build-number finds it.
    public static string BUILD_VERSION { get; } = File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "build-number.txt")).Trim();

    /// As the server's lists of blocked builds name it.
    public static string Platform => OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "macOS" : "Linux";

#if DEBUG
    public static bool IsDebug => true;
#else
    public static bool IsDebug => false;
#endif
}
