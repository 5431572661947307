/*
 * Gathers breadcrumbs, metadata, context and user in memory, and writes them out with each error
 * that Notify receives. The lock guards the two collections and is held while a report is
 * appended, so reports from several threads don't mix. Nothing is cleared by a report, so the next
 * one repeats what still applies.
 */
using System.Text;
using Infrastructure.Logging;

namespace Infrastructure.Diagnostics;

/// Writes error reports to a file that players can send to customer support.
public sealed class CrashLog(string path) : ICrashReporter
{
    const int MaxBreadcrumbs = 25;
    /// <summary>
    /// 1,048,576 bytes. Checked before a report is added, so the file can exceed it by the last
    /// report.
    /// </summary>
    const long LargestFile = 1 << 20;
    readonly Lock gate = new();
    readonly Queue<string> breadcrumbs = new();
    readonly Dictionary<(string Tab, string Key), object?> metadata = [];
    string context = "", user = "";

    public void Notify(string name, string message, string stacktrace, IEnumerable<(string Tab, string Key, object? Value)> extraMetadata)
    {
        lock (gate)
        {
            var text = new StringBuilder($"{DateTime.Now:yyyy-MM-dd HH:mm:ss} {name}\n{message}\n{stacktrace}\n");
            text.Append($"  in {context}, user {user}\n");
            // Stored metadata comes first, then the values for this error. A key present in both
            // is written twice, not merged.
            foreach (var (tab, key, value) in metadata.Select(entry => (entry.Key.Tab, entry.Key.Key, entry.Value)).Concat(extraMetadata))
                text.Append($"  {tab}.{key} = {value}\n");
            // Oldest first, so the last line is what happened just before the error.
            foreach (var breadcrumb in breadcrumbs) text.Append($"  after {breadcrumb}\n");
            Append(text.Append('\n').ToString());
        }
    }

    public void LeaveBreadcrumb(string message, BreadcrumbType type, IReadOnlyDictionary<string, object?>? metadata)
    {
        lock (gate)
        {
            var details = string.Concat((metadata ?? new Dictionary<string, object?>()).Select(entry => $", {entry.Key} = {entry.Value}"));
            breadcrumbs.Enqueue($"{DateTime.Now:HH:mm:ss} {type}: {message}{details}");
            // One is added per call, so removing one is enough to keep the limit: the 26th pushes
            // out the first.
            if (breadcrumbs.Count > MaxBreadcrumbs) breadcrumbs.Dequeue();
        }
    }

    public void SetContext(string context) => this.context = context;
    public void SetUser(string id) => user = id;

    public void AddMetadata(string tab, string key, object? value)
    {
        lock (gate) metadata[(tab, key)] = value;
    }

    public void ClearMetadata(string tab)
    {
        // Dictionary permits Remove during enumeration, so the keys needn't be copied first.
        // Adding here would make the loop throw.
        lock (gate)
            foreach (var key in metadata.Keys)
                if (key.Tab == tab) metadata.Remove(key);
    }

    /// <summary>
    /// Nothing to do, as each report is written at once and none wait in memory.
    /// </summary>
    public void PauseSession() { }

    /// Appends an error report to the log file. Ignores write errors, such as a full disk.
    void Append(string report)
    {
        // Failures go to the console and not to the logger, whose errors can lead through
        // BugsnagWrapper back to this method.
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            // Keeps one older file: the full log becomes ".old" and replaces the previous one,
            // then AppendAllText starts a new file.
            if (File.Exists(path) && new FileInfo(path).Length > LargestFile) File.Move(path, path + ".old", overwrite: true);
            File.AppendAllText(path, report);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { DefaultLogFormatter.Write(Console.Error, e.Message); }
    }
}
