using Infrastructure.Logging;

namespace Infrastructure.Waiting;

public static class AsyncTaskUtils
{
    /// What happens if the condition for which a task waits isn't met in time: Exception throws a TimeoutException, Error and Warning only log it, and Info
    /// does nothing.
    public enum LogLevel
    {
        Exception = 0,
        Error = 1,
        Warning = 2,
        Info = 3,
    }

    /// Waits until the predicate is true, checking once per frame. After the timeout it throws a TimeoutException, logs a warning or simply returns,
    /// depending on logLevel. The timeout is in game time, so it follows pauses and changes of speed, unless shouldIgnoreTimeScale is set.
    public static async Task WaitUntilWithTimeout(Func<bool> predicate, string timeoutMessages, CancellationToken cancellationToken,
        int timeoutMs = 15000, LogLevel logLevel = LogLevel.Exception, bool shouldIgnoreTimeScale = false)
    {
        var (start, isTrue) = (Now(), predicate());
        if (!isTrue) await FrameSchedulerProvider.Current.Until(() => (isTrue = predicate()) || Elapsed() >= timeoutMs, cancellationToken);
        if (!isTrue) ReportTimeout(logLevel, $"Timeout (Elapsed = {Elapsed()}, timeout = {timeoutMs}!) {timeoutMessages}");

        double Elapsed() => Math.Round((Now() - start) * 1000);
        double Now() => shouldIgnoreTimeScale ? FrameSchedulerProvider.Current.UnscaledTime : FrameSchedulerProvider.Current.Time;
    }

    static void ReportTimeout(LogLevel logLevel, string message)
    {
        switch (logLevel)
        {
            case LogLevel.Exception: throw new TimeoutException(message);
            case LogLevel.Warning: VududuzLogger.LogWarning(message); break;
            case LogLevel.Info: break;
            default: VududuzLogger.LogError(message); break;
        }
    }
}
