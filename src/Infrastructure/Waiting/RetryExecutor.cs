using System.Globalization;
using Infrastructure.Logging;

namespace Infrastructure.Waiting;

/// Repeats an operation that may fail, such as a report to the backend.
public readonly struct RetryExecutor
{
    readonly int maxRetries, multiplier;
    readonly TimeSpan initialDelay, maxDelay;
    readonly Action<string>? logger;

    RetryExecutor(int maxRetries, TimeSpan initialDelay, TimeSpan maxDelay, int multiplier, Action<string>? logger)
    {
        this.maxRetries = maxRetries;
        this.initialDelay = initialDelay;
        this.maxDelay = maxDelay;
        this.multiplier = multiplier;
        this.logger = logger;
    }

    /// Doubles the pause after each attempt.
    public static RetryExecutor CreateExponentialBackoff(int initialDelaySeconds = 5,
        int maxDelayMinutes = 3, int maxRetries = 6, Action<string>? logger = null)
        => new(maxRetries, TimeSpan.FromSeconds(initialDelaySeconds), TimeSpan.FromMinutes(maxDelayMinutes), multiplier: 2, logger);

    /// Creates an executor that repeats a failed action immediately, without a pause between the attempts.
    public static RetryExecutor CreateLinearBackoff(int maxRetries = 3, Action<string>? logger = null)
        => new(maxRetries, TimeSpan.Zero, TimeSpan.Zero, multiplier: 0, logger);

    /// True as soon as an attempt succeeds. An attempt that exceeds the timeout is cancelled and counts as failed. An exception ends all attempts.
    public async Task<bool> Execute(Func<CancellationToken, Task<bool>> action, TimeSpan timeout)
    {
        if (action is null)
        {
            VududuzLogger.LogReportedError("Unexpected null action in RetryExecutor.");
            return false;
        }
        var pause = initialDelay;
        for (var attempt = 1; attempt <= maxRetries; attempt++)
        {
            logger?.Invoke($"Attempt {attempt} out of {maxRetries}");
            try
            {
                if (await Try(action, timeout)) return true;
            }
            catch (OperationCanceledException) { logger?.Invoke($"Attempt {attempt}."); }
            catch (Exception e)
            {
                logger?.Invoke($"Attempt {attempt} failed with exception: {e}");
                return false;
            }
            if (attempt == maxRetries || multiplier < 1) continue;
            pause = TimeSpan.FromMilliseconds(Math.Min(pause.TotalMilliseconds * multiplier, maxDelay.TotalMilliseconds));
            logger?.Invoke(string.Create(CultureInfo.InvariantCulture, $"Retry {attempt + 1} will start after {pause.TotalSeconds} seconds."));
            await FrameSchedulerProvider.Current.Delay(pause.TotalSeconds);
        }
        return false;
    }

    static async Task<bool> Try(Func<CancellationToken, Task<bool>> action, TimeSpan timeout)
    {
        using var end = new CancellationTokenSource();
        try
        {
            var work = action(end.Token);
            if (await Task.WhenAny(work, FrameSchedulerProvider.Current.Delay(timeout.TotalSeconds, token: end.Token)) == work) return await work;
            throw new OperationCanceledException();
        }
        finally { end.Cancel(); }                                 // cancels whichever is still running: the operation or the timeout
    }
}
