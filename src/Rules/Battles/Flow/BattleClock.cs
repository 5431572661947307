using Infrastructure.Waiting;

namespace Game.Battles.Flow;

/// Measures a battle's duration without pauses. Counts frame times, so it isn't affected by sleep or a changed system clock.
public sealed class BattleClock(IFrameScheduler frameScheduler)
{
    double seconds, resumed = frameScheduler.UnscaledTime;
    int pauses;

    public TimeSpan Elapsed => TimeSpan.FromSeconds(seconds + (pauses == 0 ? frameScheduler.UnscaledTime - resumed : 0));

    /// Pauses the measurement of the battle's duration. Calls are counted, since a dialog may be open behind the menu.
    public void Pause()
    {
        seconds = Elapsed.TotalSeconds;
        pauses++;
    }

    public void Resume()
    {
        if (--pauses == 0) resumed = frameScheduler.UnscaledTime;
    }

    /// Stops measuring the battle's duration permanently.
    public void Stop() => Pause();
}
