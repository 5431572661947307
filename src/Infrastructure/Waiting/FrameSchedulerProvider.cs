/*
 * Chooses a scheduler anew on each access: the calling thread's synchronization context if that is
 * itself an IFrameScheduler, otherwise one shared fallback built on Stopwatch and Task.Delay.
 */
using System.Diagnostics;

namespace Infrastructure.Waiting;

/// The scheduler of the running game's frames. Uses real time where there is none, such as on worker threads.
public static class FrameSchedulerProvider
{
    static readonly RealTimeScheduler realTimeScheduler = new();

    public static IFrameScheduler Current => SynchronizationContext.Current as IFrameScheduler ?? realTimeScheduler;

    sealed class RealTimeScheduler : IFrameScheduler
    {
        /// <summary>
        /// Times count from the creation of this object, so they can't be compared with those of
        /// another scheduler.
        /// </summary>
        readonly long start = Stopwatch.GetTimestamp();

        public int Frame => -1;
        public double Time => Stopwatch.GetElapsedTime(start).TotalSeconds;
        public double UnscaledTime => Time;
        public float Delta => .016f;
        public float UnscaledDelta => Delta;
        public Task Next(CancellationToken token) => Task.Delay(16, token);

        /// <summary>
        /// Tests before the first pause, so a condition that already holds completes without
        /// waiting.
        /// </summary>
        public async Task Until(Func<bool> test, CancellationToken token)
        {
            while (!test()) await Next(token);
        }

        public Task Delay(double seconds, bool unscaled, CancellationToken token) => Task.Delay(TimeSpan.FromSeconds(seconds), token);
    }
}
