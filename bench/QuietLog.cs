using Infrastructure.Diagnostics;
using Infrastructure.Logging;

/// Ignores all log messages. Simulated games without a connection write too many.
sealed class QuietLog : ILogFormatter
{
    public static void Begin()
    {
        VududuzLogger.SetLogFormatter(new QuietLog());
        CustomGameLogManager.PurgeStartupLog();
    }

    public void LogFormatted(LogType logType, string message, string tag, int lineNumber, string caller, string filePath) { }
}
