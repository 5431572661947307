namespace Infrastructure.Logging;

/// One line each on the program's own output; warnings and errors go to the error output.
public sealed class DefaultLogFormatter : ILogFormatter
{
    public void LogFormatted(LogType logType, string message, string tag, int lineNumber, string caller, string filePath)
        => Write(logType == LogType.Information ? Console.Out : Console.Error, Line(message, tag, lineNumber, caller, filePath));

    /// The terminal may have been closed, or the disk be full that takes its lines: then they are lost, and nothing else.
    public static void Write(TextWriter output, string line)
    {
        try { output.WriteLine(line); }
        catch (IOException) { }
    }

    public static string Line(string message, string tag, int lineNumber, string caller, string filePath)
    {
        var prefix = string.IsNullOrEmpty(tag) ? "" : $"<<{tag}>> ";
        return $"{prefix}{message} ({caller} @ {Path.GetFileName(filePath)}:{lineNumber}";
    }
}
