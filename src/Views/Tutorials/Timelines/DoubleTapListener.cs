using Engine;
using Engine.Input;

namespace Game.Tutorials.Timelines;

/// Detects double clicks. A third click forms another pair with the second one.
public sealed class DoubleTapListener : Component
{
    const double LongestPause = .75;

    double lastTimeClick = double.NegativeInfinity;

    public event Action? OnDoubleTapEvent;

    public required Button area { get; init; }

    protected override void OnCreate() => area.Clicked += () =>
    {
        var (now, last) = (Loop.UnscaledTime, lastTimeClick);
        lastTimeClick = now;
        if (now - last < LongestPause) OnDoubleTapEvent?.Invoke();
    };
}
