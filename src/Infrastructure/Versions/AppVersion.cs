namespace Infrastructure.Versions;

/// The running program's version.
public static class AppVersion
{
    /// As shown to players. Raised when there is news for them.
    public static string Text { get; } = typeof(AppVersion).Assembly.GetName().Version!.ToString(3);

    /// Includes the build number, so every later program has a higher version. Written into saves, which older programs then refuse to open.
    public static Version Exact { get; } = Version.Parse($"{Text}.{BuildInfo.BUILD_VERSION}");
}
