using Engine;
using Engine.Typography;
using Infrastructure.Localization;

namespace Game.Widgets.Timers;

/// Shows how long ago something happened, and keeps it up to date.
public sealed class TimeAgoLabel : Component, IUpdate
{
    Func<TimeSpan?>? age;
    double nextChange;

    public required Label label { get; init; }

    /// The key of a text with the placeholder {time}. Null to show only the time.
    public string? Words { get; init; }

    /// Sets the function that returns how long ago something happened. If it returns null, the label isn't changed.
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
