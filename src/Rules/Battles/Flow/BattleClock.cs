using System.Diagnostics;
using Infrastructure.Clocks;

namespace Game.Battles.Flow;

/// The time that a battle has taken, without the pauses. Setting the clock back makes nobody faster.
public sealed class BattleClock(ITimeProvider timeProvider)
{
    readonly Stopwatch atLeast = Stopwatch.StartNew();
    TimeSpan saved;
    DateTime? resumed = timeProvider.Now.ToUniversalTime();
    bool isOver;

    public TimeSpan Elapsed
        => new(Math.Max(saved.Ticks + (resumed is { } start ? timeProvider.Now.ToUniversalTime() - start : TimeSpan.Zero).Ticks, atLeast.Elapsed.Ticks));

    public void Pause()
    {
        atLeast.Stop();
        (saved, resumed) = (Elapsed, null);
    }

    /// For good.
    public void Stop()
    {
        Pause();
        isOver = true;
    }

    public void Resume()
    {
        if (isOver) return;
        atLeast.Start();
        resumed ??= timeProvider.Now.ToUniversalTime();
    }
}
