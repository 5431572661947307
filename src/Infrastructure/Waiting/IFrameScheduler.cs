namespace Infrastructure.Waiting;

/// Waits for frames and game time.
public interface IFrameScheduler
{
    int Frame { get; }

    /// Game time in seconds. Doesn't advance while the game is paused.
    double Time { get; }
    double UnscaledTime { get; }

    /// The duration of the current frame in seconds.
    float Delta { get; }
    float UnscaledDelta { get; }

    Task Next(CancellationToken token = default);

    /// Waits until the test is true, checking once per frame.
    Task Until(Func<bool> test, CancellationToken token = default);
    Task Delay(double seconds, bool unscaled = false, CancellationToken token = default);
}
