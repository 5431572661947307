using Engine;
using Engine.Typography;
using Infrastructure.Localization;
using SkiaSharp;

namespace Game.Widgets.Timers;

/// Shows a remaining time and updates it when it changes.
public sealed class TextTimerVisuals : Component, IUpdate
{
    const string FORMAT_PLACEHOLDER = "{time}";
    const int LongestText = 256, NothingYet = -1;
    readonly Dictionary<long, Action> timedActions = [];
    Func<long>? refreshMethod;
    Func<long, string?>? toCustomText;
    Action? onTimerFinished;
    string prefix = "", suffix = "";
    long timerSecsPresented = NothingYet;
    bool isStrict, hasFiredTimerFinished, isFinishing;

    public required Label displayText { get; init; }

    /// True to show the time as "2D 4H" instead of "2 days 4 hours".
    public bool shouldShorten { get; init; }
    public int timeUnitCount { get; init; } = 3;

    /// True to show the time as "04:30" instead of with units. From one day on, it is shown as "1D 02:04:30".
    public bool digitalClockFormat { get; init; }
    public bool shouldHideTimerTextIfEmpty { get; init; }

    /// The text that replaces the time when it has run out. Only used if the timer was started with isStrict.
    public string ZeroText { get; set; } = "";

    public SKColor TextColor
    {
        set => displayText.Style = displayText.Style with { Color = value };
    }

    public void SetTextActive(bool active) => displayText.Object.SetActive(active);

    /// Sets the function that returns the remaining time. `format` must contain "{time}"; null keeps the previous one. With isStrict, onTimerFinished is
    /// called whenever the time is 0, otherwise only after the timer has shown the last second. If toCustomText returns a text, that replaces the time.
    public void SetRefreshMethod(Func<long> remainingSeconds, bool executeOnSet = true, Action? onTimerFinished = null, string? format = null,
        bool isStrict = false, Func<long, string?>? toCustomText = null, SKColor? timerColor = null, bool uppercaseContent = false)
    {
        (refreshMethod, this.onTimerFinished, this.isStrict) = (remainingSeconds, onTimerFinished, isStrict);
        this.toCustomText = toCustomText;
        displayText.Style = displayText.Style with { Capitals = uppercaseContent };
        (timerSecsPresented, hasFiredTimerFinished) = (NothingYet, false);
        if (timerColor is { } color) TextColor = color;
        if (format is not null) Split(format);
        if (executeOnSet) Update();
    }

    /// Registers an action that is called when the countdown has this number of seconds left.
    public void RegisterTimedAction(long secondsBeforeTime, Action onFinished)
        => timedActions[secondsBeforeTime] = timedActions.GetValueOrDefault(secondsBeforeTime) + onFinished;

    public void Update()
    {
        if (refreshMethod is null) return;
        var (seconds, last) = (Math.Max(0, refreshMethod()), timerSecsPresented);
        if (seconds == last) return;
        timerSecsPresented = seconds;
        if (isStrict && seconds == 0) Show(ZeroText);
        else if (toCustomText?.Invoke(seconds) is { } text) Write(text);
        else WriteTime(seconds);
        timedActions.GetValueOrDefault(seconds)?.Invoke();
        if (isStrict ? seconds == 0 : last == 1) Finish();
    }

    /// Ends the countdown and calls its callback, which can start a new countdown. If the new one has already ended, too, the callback isn't called again.
    void Finish()
    {
        if (hasFiredTimerFinished || isFinishing) return;
        hasFiredTimerFinished = isFinishing = true;
        try { onTimerFinished?.Invoke(); }
        finally { isFinishing = false; }
    }

    void Split(string format)
    {
        var index = format.IndexOf(FORMAT_PLACEHOLDER, StringComparison.Ordinal);
        (prefix, suffix) = index < 0 ? (format, "") : (format[..index], format[(index + FORMAT_PLACEHOLDER.Length)..]);
    }

    void WriteTime(long seconds)
    {
        Span<char> time = stackalloc char[TimeFormatter.MaxTimerLength];
        Write(time[..(!digitalClockFormat ? TimeFormatter.FormatTimerToBuffer(time, seconds, shouldShorten, timeUnitCount)
            : seconds < TimeFormatter.SECONDS_IN_DAY ? TimeFormatter.DigitalClockFormatterToBuffer(time, seconds)
            : TimeFormatter.DigitalClockFormatterWithDaysToBuffer(time, seconds))]);
    }

    void Write(ReadOnlySpan<char> time)
    {
        Span<char> text = stackalloc char[LongestText];
        if (time.IsEmpty) Show("");
        else if (text.TryWrite($"{prefix}{time}{suffix}", out var length)) Show(text[..length]);
        else Show($"{prefix}{time}{suffix}");
    }

    void Show(ReadOnlySpan<char> text)
    {
        displayText.SetText(text, isNewRich: displayText.Style.Names is not null);
        if (shouldHideTimerTextIfEmpty) SetTextActive(!text.IsEmpty);
    }
}
