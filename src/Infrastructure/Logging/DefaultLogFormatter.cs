namespace Infrastructure.Logging;

/// Writes log lines to the standard output, warnings and errors to the standard error output.
public sealed class DefaultLogFormatter : ILogFormatter
{
    public void LogFormatted(LogType logType, string message, string tag, int lineNumber, string caller, string filePath)
        => Write(logType == LogType.Information ? Console.Out : Console.Error, Line(message, tag, lineNumber, caller, filePath));

    /// Writes a line. Ignores errors, such as from a closed terminal or a full disk.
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
