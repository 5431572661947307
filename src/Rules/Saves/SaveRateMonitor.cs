using Infrastructure.Clocks;

namespace Game.Saves;

/// Notices when the game saves far more often than anybody plays.
public sealed class SaveRateMonitor(ITimeProvider clock)
{
    const int EXCESSIVE_SAVE_WINDOW_SECONDS = 5, EXCESSIVE_SAVE_THRESHOLD = 20;
    DateTime windowStart;
    int count;

    /// Asked with each save; true once in a window of time. The save that opens a window isn't counted.
    public bool IsExcessive()
    {
        if ((clock.Now - windowStart).Duration().TotalSeconds < EXCESSIVE_SAVE_WINDOW_SECONDS) return ++count == EXCESSIVE_SAVE_THRESHOLD;
        (windowStart, count) = (clock.Now, 0);
        return false;
    }
}
