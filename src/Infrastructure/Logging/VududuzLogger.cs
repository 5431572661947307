using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Infrastructure.Logging;

/// The game's logger. Writes to the console, and sends error reports to the external sink.
public static partial class VududuzLogger
{
    const char ReportedOnceMark = '*';
    static readonly ConcurrentDictionary<string, bool> reportedOnce = new();
    static readonly Dictionary<string, (int Sent, int Seen)> intervals = [];
    static ILogFormatter formatter = new DefaultLogFormatter();

    /// Raised for every error report with its header, message and stack trace.
    public static event Action<string, string, string>? OnLogToExternalSink;

    /// Flags of the log entries that are passed to OnLogToExternalSink, for example for crash reports. Not a minimum level, despite the name.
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

    /// Logs an error to the console only, without sending it to the external log service.
    public static void LogInternalErrorMessage(string message, string tag = "",
        [CallerLineNumber] int lineNumber = 0, [CallerMemberName] string caller = "", [CallerFilePath] string filePath = "")
        => formatter.LogFormatted(LogType.Error, message, tag, lineNumber, caller, filePath);

    public static void LogReportedError(string message,
        [CallerLineNumber] int lineNumber = 0, [CallerMemberName] string caller = "", [CallerFilePath] string filePath = "")
        => Send(ExternalSinkLogs.ReportedError, "ReportedError", message, lineNumber, filePath);

    /// Reports an error once per key while the program runs.
    public static void LogReportedErrorOnce(string message, string key,
        [CallerLineNumber] int lineNumber = 0, [CallerMemberName] string caller = "", [CallerFilePath] string filePath = "")
    {
        if (!reportedOnce.TryAdd(key, true)) return;
        if (string.IsNullOrEmpty(message))
            message = $"Empty error message reported once for key: {key}. Please check stack trace and resolve.";
        if (message[^1] != ReportedOnceMark) message += ReportedOnceMark;
        LogReportedError(message, lineNumber, caller, filePath);
    }

    /// Reports an error at the key's first call, and then at every `interval`-th one, up to `cap` reports. 0 means no cap.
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

    /// Reports an exception. The prefix names the operation that failed.
    public static void LogReportedException(Exception exception, string prefix = "")
    {
        if (OnLogToExternalSink is not { } sink) return;
        if (exception is AggregateException) exception = exception.GetBaseException();      // tasks wrap their exceptions in one without a stack trace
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
