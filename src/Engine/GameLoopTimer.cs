using Infrastructure.Clocks;

namespace Engine;

/// A repeating timer. Its ticks allocate nothing.
public sealed class GameLoopTimer(FrameLoop loop) : IGameLoopTimer
{
    TimeSpan interval;
    Action callback = () => { };
    bool isRunning;
    int run;

    public void Init(TimeSpan interval, Action callback)
    {
        Stop();
        (this.interval, this.callback) = (interval, callback);
    }

    public void Start()
    {
        if (isRunning) return;
        isRunning = true;
        var (mine, due) = (++run, loop.UnscaledTime + interval.TotalSeconds);
        loop.Until(() =>
        {
            if (!IsOver() && loop.UnscaledTime >= due)
            {
                due = loop.UnscaledTime + interval.TotalSeconds;
                loop.Guard(callback);
            }
            return IsOver();
        });

        // True if the timer was stopped since this run of it began, even if it was started again.
        bool IsOver() => !isRunning || mine != run;
    }

    public void Stop() => isRunning = false;
}
