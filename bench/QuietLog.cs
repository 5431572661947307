using Infrastructure.Diagnostics;
using Infrastructure.Logging;

/// Who plays offline by design warns without end.
sealed class QuietLog : ILogFormatter
{
    public static void Begin()
    {
        VududuzLogger.SetLogFormatter(new QuietLog());
        CustomGameLogManager.PurgeStartupLog();
    }

    public void LogFormatted(LogType logType, string message, string tag, int lineNumber, string caller, string filePath) { }
}
