namespace Infrastructure.Diagnostics;

/// Receives error reports and the context for them. Thread-safe.
public interface ICrashReporter
{
    void Notify(string name, string message, string stacktrace, IEnumerable<(string Tab, string Key, object? Value)> context);
    void LeaveBreadcrumb(string message, BreadcrumbType type, IReadOnlyDictionary<string, object?>? metadata);
    void SetContext(string context);
    void SetUser(string id);

    /// Adds a value to a section of all later error reports.
    void AddMetadata(string tab, string key, object? value);
    void ClearMetadata(string tab);
    void PauseSession();
}
