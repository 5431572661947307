using Infrastructure.Diagnostics;
using Infrastructure.Logging;

/// Ignores all messages. A game that is often offline logs many.
sealed class QuietLog : ILogFormatter
{
    public static void Begin()
    {
        VududuzLogger.SetLogFormatter(new QuietLog());
        CustomGameLogManager.PurgeStartupLog();
    }

    public void LogFormatted(LogType logType, string message, string tag, int lineNumber, string caller, string filePath) { }
}
