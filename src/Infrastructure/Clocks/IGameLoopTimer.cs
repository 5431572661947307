namespace Infrastructure.Clocks;

/// Calls back at an interval of real time, at the beginning of a frame, while it is running.
public interface IGameLoopTimer
{
    void Init(TimeSpan interval, Action callback);
    void Start();
    void Stop();
}
