/*
 * Decouples VududuzLogger from the output of its log lines; SetLogFormatter swaps the
 * implementation.
 */
namespace Infrastructure.Logging;

public interface ILogFormatter
{
    void LogFormatted(LogType logType, string message, string tag, int lineNumber, string caller, string filePath);
}
