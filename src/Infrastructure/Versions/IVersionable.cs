namespace Infrastructure.Versions;

/// Content that older versions of the program can't use yet.
public interface IVersionable
{
    /// Empty for any.
    string? MinimumAppVersion { get; }
}

public static class IVersionableExtensions
{
    public static List<T> FilterOutByMinimumVersion<T>(this IReadOnlyList<T> objects) where T : IVersionable
        => objects.FilterOutByMinimumVersion(Version.Parse(AppVersion.Text));

    public static List<T> FilterOutByMinimumVersion<T>(this IReadOnlyList<T> objects, Version appVersion) where T : IVersionable
        => [.. objects.Where(entry => string.IsNullOrEmpty(entry.MinimumAppVersion) || Version.Parse(entry.MinimumAppVersion) <= appVersion)];
}
