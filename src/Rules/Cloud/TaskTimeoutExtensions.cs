using Infrastructure.Waiting;

namespace Game.Cloud;

/// Limits how long the game waits for the cloud. The seconds are real ones, whatever the speed of the game.
static class TaskTimeoutExtensions
{
    public const double UsualSeconds = 60;

    /// Throws a TimeoutException when the time is over. The work itself goes on, and its result is dropped.
    public static async Task Within(this Task work, IFrameScheduler frameScheduler, double seconds = UsualSeconds)
    {
        if (!await work.EndsWithin(frameScheduler, seconds))
        {
            _ = work.ContinueWith(late => late.Exception, TaskContinuationOptions.OnlyOnFaulted);
            throw new TimeoutException($"No answer within {seconds} seconds");
        }
        await work;
    }

    public static async Task<T> Within<T>(this Task<T> work, IFrameScheduler frameScheduler, double seconds = UsualSeconds)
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

    /// False if the time is over before the test is true.
    public static async Task<bool> TryWaitUntil(this IFrameScheduler frameScheduler, Func<bool> test, double seconds = UsualSeconds)
    {
        var end = frameScheduler.UnscaledTime + seconds;
        if (!test()) await frameScheduler.Until(() => test() || frameScheduler.UnscaledTime >= end);
        return test();
    }
}
