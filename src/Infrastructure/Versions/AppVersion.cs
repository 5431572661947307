namespace Infrastructure.Versions;

/// The version of the running program.
public static class AppVersion
{
    /// As players read it. It changes when there is something to tell them.
    public static string Text { get; } = typeof(AppVersion).Assembly.GetName().Version!.ToString(3);

    /// With the number of the build, so it is higher in every program of later sources. Saves bear it: an older program leaves them alone.
    public static Version Exact { get; } = Version.Parse($"{Text}.{BuildInfo.BUILD_VERSION}");
}
