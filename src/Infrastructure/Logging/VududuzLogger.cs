using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Infrastructure.Logging;

/// The one logger of the game: console lines for those who build it, error reports for those who care for players.
public static partial class VududuzLogger
{
    const char ReportedOnceMark = '*';
    static readonly ConcurrentDictionary<string, bool> reportedOnce = new();
    static readonly Dictionary<string, (int Sent, int Seen)> intervals = [];
    static ILogFormatter formatter = new DefaultLogFormatter();

    /// Header, message and stack trace of every error report.
    public static event Action<string, string, string>? OnLogToExternalSink;

    /// A set of bits, in spite of its name.
    public static ExternalSinkLogs MinLogLevelForExternalSink { get; set; }

    public static void SetLogFormatter(ILogFormatter logFormatter) => formatter = logFormatter;

    public static void LogMessage(string message, string tag = "",
        [CallerLineNumber] int lineNumber = 0, [CallerMemberName] string caller = "", [CallerFilePath] string filePath = "")
        => formatter.LogFormatted(LogType.Information, message, tag, lineNumber, caller, filePath);

    public static void LogWarning(string message, string tag = "",
        [CallerLineNumber] int lineNumber = 0, [CallerMemberName] string caller = "", [CallerFilePath] string filePath = "")
    {
        formatter.LogFormatted(LogType.Warning, message, tag, lineNumber, caller, filePath);
        Send(ExternalSinkLogs.Warning, "LogWarning", message, lineNumber, filePath);
    }

    public static void LogError(string message, string tag = "",
        [CallerLineNumber] int lineNumber = 0, [CallerMemberName] string caller = "", [CallerFilePath] string filePath = "")
    {
        formatter.LogFormatted(LogType.Error, message, tag, lineNumber, caller, filePath);
        Send(ExternalSinkLogs.Error, "LogError", message, lineNumber, filePath);
    }

    /// For the console alone, whatever the sink takes.
    public static void LogInternalErrorMessage(string message, string tag = "",
        [CallerLineNumber] int lineNumber = 0, [CallerMemberName] string caller = "", [CallerFilePath] string filePath = "")
        => formatter.LogFormatted(LogType.Error, message, tag, lineNumber, caller, filePath);

    public static void LogReportedError(string message,
        [CallerLineNumber] int lineNumber = 0, [CallerMemberName] string caller = "", [CallerFilePath] string filePath = "")
        => Send(ExternalSinkLogs.ReportedError, "ReportedError", message, lineNumber, filePath);

    /// Once for each key and run of the program.
    public static void LogReportedErrorOnce(string message, string key,
        [CallerLineNumber] int lineNumber = 0, [CallerMemberName] string caller = "", [CallerFilePath] string filePath = "")
    {
        if (!reportedOnce.TryAdd(key, true)) return;
        if (string.IsNullOrEmpty(message))
            message = $"Empty error message reported once for key: {key}. Please check stack trace and resolve.";
        if (message[^1] != ReportedOnceMark) message += ReportedOnceMark;
        LogReportedError(message, lineNumber, caller, filePath);
    }

    /// The first call of a key, then every call after as many as the interval tells, until the cap is reached; 0 is no cap.
    public static void LogReportedErrorAtInterval(string message, string key, int interval = 1, int cap = 0,
        [CallerLineNumber] int lineNumber = 0, [CallerMemberName] string caller = "", [CallerFilePath] string filePath = "")
    {
        bool isDue;
        lock (intervals)
        {
            var (sent, seen) = intervals.GetValueOrDefault(key);
            isDue = (sent == 0 || (interval != 0 && seen % interval == 0)) && (cap == 0 || sent < cap);
            intervals[key] = (isDue ? sent + 1 : sent, seen + 1);
        }
        if (isDue) LogReportedError(message, lineNumber, caller, filePath);
    }

    /// The prefix names the operation that caught it.
    public static void LogReportedException(Exception exception, string prefix = "")
    {
        if (OnLogToExternalSink is not { } sink) return;
        if (exception is AggregateException) exception = exception.GetBaseException();      // how tasks wrap theirs, without a place
        var type = exception.GetType().Name;
        var start = string.IsNullOrEmpty(prefix) ? $"Exception {type} at:" : $"{prefix} Exception {type}:";
        var cause = exception.InnerException is { } inner ? $"\nCaused by {inner}" : "";
        sink($"{start} {FirstFrame(exception)}", exception.Message, exception.StackTrace + cause);
    }

    public static void LogUnobservedTaskException(Exception exception) => LogReportedException(exception);

    static void Send(ExternalSinkLogs kind, string word, string message, int lineNumber, string filePath)
    {
        if (OnLogToExternalSink is not { } sink || !MinLogLevelForExternalSink.HasFlag(kind)) return;
        sink($"{word}:{Path.GetFileName(filePath)}:{lineNumber}", message, Environment.StackTrace);
    }

    static string FirstFrame(Exception exception)
    {
        var frame = Frame().Match(exception.StackTrace ?? "");
        return frame.Success ? $"{frame.Groups["ClassName"]}.{frame.Groups["MethodName"]}" : exception.Message;
    }

    [GeneratedRegex(@"at\s+(?<ClassName>.+?)\.(?<MethodName>\w+?)\s*\(")]
    private static partial Regex Frame();
}
