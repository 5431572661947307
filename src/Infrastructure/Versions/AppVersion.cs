namespace Infrastructure.Versions;

public static class AppVersion
{
    /// The version number that is shown to players. It is increased when a release contains news for them.
    public static string Text { get; } = typeof(AppVersion).Assembly.GetName().Version!.ToString(3);

    /// The program's version including the build number, so every later build has a higher one. It is written into saves, and older programs refuse to open
    /// saves of newer ones.
    public static Version Exact { get; } = Version.Parse($"{Text}.{BuildInfo.BUILD_VERSION}");
}
