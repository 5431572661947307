using System.Collections.Concurrent;
using Infrastructure.Logging;

namespace Server;

/// Logs errors with the same header only once per minute, since clients could cause them repeatedly.
sealed class ThrottledErrorLog(TextWriter output, TimeProvider clock)
{
    static readonly TimeSpan pause = TimeSpan.FromMinutes(1);

    readonly ConcurrentDictionary<string, long> written = new();

    public void Write(string header, string message, string stacktrace)
    {
        var now = clock.GetTimestamp();
        if (written.TryGetValue(header, out var last) && clock.GetElapsedTime(last, now) < pause) return;
        written[header] = now;
        DefaultLogFormatter.Write(output, $"{DateTime.Now:s} {header}: {message}");
    }
}
