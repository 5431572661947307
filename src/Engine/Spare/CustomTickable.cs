using Infrastructure.Clocks;
using Infrastructure.Wiring;

namespace Engine.Spare;

/// A service whose work is repeated at a fixed interval of real time, until its container is disposed.
public abstract class CustomTickable(IGameLoopTimer loopTimer) : IInitializable, IDisposable
{
    /// The time between two calls of OnTimerCheck, in milliseconds.
    protected abstract double Interval { get; }

    public virtual void Initialize()
    {
        loopTimer.Init(TimeSpan.FromMilliseconds(Interval), OnTimerCheck);
        loopTimer.Start();
    }

    public virtual void Dispose() => loopTimer.Stop();

    protected abstract void OnTimerCheck();
}
