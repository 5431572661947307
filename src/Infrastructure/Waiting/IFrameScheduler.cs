namespace Infrastructure.Waiting;

/// The frames of a running game, for what waits between them.
public interface IFrameScheduler
{
    int Frame { get; }

    /// In seconds; stands still while the game is paused.
    double Time { get; }
    double UnscaledTime { get; }

    /// How much of the time belongs to the present frame.
    float Delta { get; }
    float UnscaledDelta { get; }

    Task Next(CancellationToken token = default);

    /// Asks once in each frame.
    Task Until(Func<bool> test, CancellationToken token = default);
    Task Delay(double seconds, bool unscaled = false, CancellationToken token = default);
}
