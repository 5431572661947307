namespace Infrastructure.Versions;

/// Content that requires a minimum version of the program.
public interface IVersionable
{
    /// The lowest version of the game that supports this content, such as a character or a quest. Empty if all versions do.
    string? MinimumAppVersion { get; }
}

public static class IVersionableExtensions
{
    public static List<T> FilterOutByMinimumVersion<T>(this IReadOnlyList<T> objects) where T : IVersionable
        => objects.FilterOutByMinimumVersion(Version.Parse(AppVersion.Text));

    public static List<T> FilterOutByMinimumVersion<T>(this IReadOnlyList<T> objects, Version appVersion) where T : IVersionable
        => [.. objects.Where(entry => string.IsNullOrEmpty(entry.MinimumAppVersion) || Version.Parse(entry.MinimumAppVersion) <= appVersion)];
}
