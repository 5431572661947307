using Infrastructure.Waiting;

namespace Game.Battles.Flow;

/// The time that a battle has taken, without the pauses. It goes by frames, so the computer may sleep and its clock be set.
public sealed class BattleClock(IFrameScheduler frameScheduler)
{
    double seconds, resumed = frameScheduler.UnscaledTime;
    int pauses;

    public TimeSpan Elapsed => TimeSpan.FromSeconds(seconds + (pauses == 0 ? frameScheduler.UnscaledTime - resumed : 0));

    /// Until all who have paused it let it go on: somebody may speak behind the menu.
    public void Pause()
    {
        seconds = Elapsed.TotalSeconds;
        pauses++;
    }

    public void Resume()
    {
        if (--pauses == 0) resumed = frameScheduler.UnscaledTime;
    }

    /// For good: nobody resumes it.
    public void Stop() => Pause();
}
