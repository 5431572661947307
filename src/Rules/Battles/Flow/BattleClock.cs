using Infrastructure.Clocks;

namespace Game.Battles.Flow;

/// The time that a battle has taken, without the pauses.
public sealed class BattleClock(ITimeProvider timeProvider)
{
    TimeSpan saved;
    DateTime? resumed = timeProvider.Now;

    public TimeSpan Elapsed => saved + (resumed is { } start ? timeProvider.Now - start : TimeSpan.Zero);

    public void Pause() => (saved, resumed) = (Elapsed, null);
    public void Resume() => resumed ??= timeProvider.Now;
}
