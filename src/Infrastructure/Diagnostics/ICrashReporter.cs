namespace Infrastructure.Diagnostics;

/// Where error reports go, with what tells how they came about. Any thread may call it.
public interface ICrashReporter
{
    void Notify(string name, string message, string stacktrace, IEnumerable<(string Tab, string Key, object? Value)> circumstances);
    void LeaveBreadcrumb(string message, BreadcrumbType type, IReadOnlyDictionary<string, object?>? metadata);
    void SetContext(string context);
    void SetUser(string id);

    /// The tab keeps it for all later reports.
    void AddMetadata(string tab, string key, object? value);
    void ClearMetadata(string tab);
    void PauseSession();
}
