using Infrastructure.Clocks;

namespace Engine;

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
        loop.Begin(() => Tick(++run));
    }

    public void Stop() => isRunning = false;

    /// A timer that was stopped and started again counts anew: its former run ends at the next tick.
    async Task Tick(int which)
    {
        while (true)
        {
            await loop.Delay(interval.TotalSeconds, unscaled: true);
            if (!isRunning || which != run) return;
            loop.Guard(callback);
        }
    }
}
