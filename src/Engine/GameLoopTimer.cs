using Infrastructure.Clocks;

namespace Engine;

/// One wait for its whole run: ticks leave no garbage.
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

        // Who is stopped and started again counts anew.
        bool IsOver() => !isRunning || mine != run;
    }

    public void Stop() => isRunning = false;
}
