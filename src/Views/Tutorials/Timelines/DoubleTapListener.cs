using Engine;
using Engine.Input;

namespace Game.Tutorials.Timelines;

/// Two clicks in quick succession. A third one makes a pair with the second.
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
