using Infrastructure.Clocks;
using Infrastructure.Wiring;

namespace Engine;

/// A service that looks after something again and again, by real time, as long as its container stands.
public abstract class CustomTickable(IGameLoopTimer loopTimer) : IInitializable, IDisposable
{
    /// In milliseconds.
    protected abstract double Interval { get; }

    public virtual void Initialize()
    {
        loopTimer.Init(TimeSpan.FromMilliseconds(Interval), OnTimerCheck);
        loopTimer.Start();
    }

    public virtual void Dispose() => loopTimer.Stop();

    protected abstract void OnTimerCheck();
}
