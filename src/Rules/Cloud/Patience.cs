using Infrastructure.Waiting;

namespace Game.Cloud;

/// Limits how long the game waits for the cloud. The seconds are real ones, whatever the speed of the game.
static class Patience
{
    public const double UsualSeconds = 60;

    /// Throws a TimeoutException when the time is over. The work itself goes on, and its result is dropped.
    public static async Task Within(this Task work, IFrames frames, double seconds = UsualSeconds)
    {
        if (!await work.EndsWithin(frames, seconds))
        {
            _ = work.ContinueWith(late => late.Exception, TaskContinuationOptions.OnlyOnFaulted);
            throw new TimeoutException($"No answer within {seconds} seconds");
        }
        await work;
    }

    public static async Task<T> Within<T>(this Task<T> work, IFrames frames, double seconds = UsualSeconds)
    {
        await ((Task)work).Within(frames, seconds);
        return await work;
    }

    public static async Task<bool> EndsWithin(this Task work, IFrames frames, double seconds)
    {
        if (work.IsCompleted) return true;
        var end = frames.UnscaledTime + seconds;
        await Task.WhenAny(work, frames.Until(() => work.IsCompleted || frames.UnscaledTime >= end));
        return work.IsCompleted;
    }

    /// False if the time is over before the test is true.
    public static async Task<bool> Sees(this IFrames frames, Func<bool> test, double seconds = UsualSeconds)
    {
        var end = frames.UnscaledTime + seconds;
        if (!test()) await frames.Until(() => test() || frames.UnscaledTime >= end);
        return test();
    }
}
