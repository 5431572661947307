using Engine;
using Engine.Typography;
using Infrastructure.Localization;

namespace Game.Widgets.Timers;

/// Tells how long ago something was, and goes on while it is looked at.
public sealed class TimeAgoLabel : Component, IUpdate
{
    Func<TimeSpan?>? age;
    double nextChange;

    public required Label label { get; init; }

    /// The key of a text with {time}; else the time stands alone.
    public string? Words { get; init; }

    /// Without an age it leaves the label alone.
    public void Show(Func<TimeSpan?>? shown)
    {
        age = shown;
        Write();
    }

    public void Update()
    {
        if (Loop.UnscaledTime >= nextChange) Write();
    }

    void Write()
    {
        if (age?.Invoke() is not { } passed) return;
        var time = TimeFormatter.FormatTimeAgo(passed);
        label.Text = Words?.Translate(("time", time)) ?? time;
        nextChange = Loop.UnscaledTime + (passed.TotalMinutes < 1 ? 1 : 60 - passed.Seconds);
    }
}
