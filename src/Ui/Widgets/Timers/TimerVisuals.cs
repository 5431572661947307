using Engine;
using Engine.Drawing;
using Engine.Typography;
using Game.Kit;
using Infrastructure.Localization;

namespace Game.Widgets.Timers;

/// A timer with an icon that shows whether it is running or paused.
public sealed class TimerVisuals : Component, IUpdate
{
    public enum TextFormatting { Seconds = 0, ShortText = 1 }

    public delegate long TimerGetSeconds();

    TimerGetSeconds? refreshMethod;

    public event Action? OnTimerCompleted;

    public required SpriteGraphic timerIcon { get; init; }
    public required Label timeLabel { get; init; }

    /// A text in front of the timer's remaining time. Null if there is none.
    public Label? prependLabel { get; init; }
    public TextFormatting formatting { get; init; }

    /// The displayed number of seconds. Set it to -1 to update the text in the next frame, even if the remaining time hasn't changed.
    public long TimerSecsPresented { get; set; } = -1;

    public bool IsPaused
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            timerIcon.ShowIcon(value ? "pause" : "clock");
        }
    }

    public void SetRefreshMethod(TimerGetSeconds remainingSeconds) => refreshMethod = remainingSeconds;
    public void SetPrependText(string text) => prependLabel?.Text = text;

    public void Update()
    {
        if (refreshMethod?.Invoke() is not { } seconds || seconds == TimerSecsPresented) return;
        TimerSecsPresented = seconds;
        Span<char> time = stackalloc char[TimeFormatter.MaxTimerLength];
        timeLabel.SetText(time[..(formatting == TextFormatting.ShortText
            ? TimeFormatter.GetTimeDescriptionToBuffer(time, seconds, shorten: true)
            : TimeFormatter.FormatSecondsToBuffer(time, seconds))]);
        if (seconds == 0) OnTimerCompleted?.Invoke();
    }
}
