using Infrastructure.Waiting;

namespace Game.Cloud;

/// Timeouts for waiting for the cloud. In real seconds, independent of the game's speed.
static class TaskTimeoutExtensions
{
    public const double DefaultSeconds = 60;

    /// Throws a TimeoutException if the task takes too long. The task itself continues, and its result is ignored.
    public static async Task Within(this Task work, IFrameScheduler frameScheduler, double seconds = DefaultSeconds)
    {
        if (!await work.EndsWithin(frameScheduler, seconds))
        {
            _ = work.ContinueWith(late => late.Exception, TaskContinuationOptions.OnlyOnFaulted);
            throw new TimeoutException($"No answer within {seconds} seconds");
        }
        await work;
    }

    public static async Task<T> Within<T>(this Task<T> work, IFrameScheduler frameScheduler, double seconds = DefaultSeconds)
    {
        await ((Task)work).Within(frameScheduler, seconds);
        return await work;
    }

    public static async Task<bool> EndsWithin(this Task work, IFrameScheduler frameScheduler, double seconds)
    {
        if (work.IsCompleted) return true;
        var end = frameScheduler.UnscaledTime + seconds;
        await Task.WhenAny(work, frameScheduler.Until(() => work.IsCompleted || frameScheduler.UnscaledTime >= end));
        return work.IsCompleted;
    }

    /// Waits until the condition is true. False if the time is over before.
    public static async Task<bool> TryWaitUntil(this IFrameScheduler frameScheduler, Func<bool> test, double seconds = DefaultSeconds)
    {
        var end = frameScheduler.UnscaledTime + seconds;
        if (!test()) await frameScheduler.Until(() => test() || frameScheduler.UnscaledTime >= end);
        return test();
    }
}
