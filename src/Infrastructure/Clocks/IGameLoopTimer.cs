namespace Infrastructure.Clocks;

/// Calls back in the first frame after each interval of real time, while it runs.
public interface IGameLoopTimer
{
    void Init(TimeSpan interval, Action callback);
    void Start();
    void Stop();
}
