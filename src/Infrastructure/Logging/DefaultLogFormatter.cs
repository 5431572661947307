namespace Infrastructure.Logging;

/// One line each on the program's own output; warnings and errors go to the error output.
public sealed class DefaultLogFormatter : ILogFormatter
{
    public void LogFormatted(LogType logType, string message, string tag, int lineNumber, string caller, string filePath)
    {
        var output = logType == LogType.Information ? Console.Out : Console.Error;
        output.WriteLine(Line(message, tag, lineNumber, caller, filePath));
    }

    public static string Line(string message, string tag, int lineNumber, string caller, string filePath)
    {
        var prefix = string.IsNullOrEmpty(tag) ? "" : $"<<{tag}>> ";
        return $"{prefix}{message} ({caller} @ {Path.GetFileName(filePath)}:{lineNumber}";
    }
}
