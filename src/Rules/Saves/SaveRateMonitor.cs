using Infrastructure.Clocks;

namespace Game.Saves;

/// Detects when the game saves much more often than expected.
public sealed class SaveRateMonitor(ITimeProvider clock)
{
    const int EXCESSIVE_SAVE_WINDOW_SECONDS = 5, EXCESSIVE_SAVE_THRESHOLD = 20;
    DateTime windowStart;
    int count;

    /// Must be called with each save. True once per time window, when the number of saves in it reaches the limit. The first save of a window isn't counted.
    public bool IsExcessive()
    {
        if ((clock.Now - windowStart).Duration().TotalSeconds < EXCESSIVE_SAVE_WINDOW_SECONDS) return ++count == EXCESSIVE_SAVE_THRESHOLD;
        (windowStart, count) = (clock.Now, 0);
        return false;
    }
}
