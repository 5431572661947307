using Infrastructure.Clocks;

namespace Infrastructure.Localization;

/// Formats durations and dates for players.
public static class TimeFormatter
{
    /// The longest possible timer text, in characters.
    public const int MaxTimerLength = 128;

    public const int SECONDS_IN_MINUTE = 60;
    public const int SECONDS_IN_HOUR = 3600;
    public const int SECONDS_IN_DAY = 86400;

    static readonly (string Long, string Value, string Short)[] units =
    [
        ("Time.DaysCount", "daysCount", "Time.DaysShort"),
        ("Time.HoursCount", "hoursCount", "Time.HoursShort"),
        ("Time.MinutesCount", "minutesCount", "Time.MinutesShort"),
        ("Time.SecondsCount", "secondsCount", "Time.SecondsShort"),
    ];

    public static string FormatDays(int value, bool shorten) => Write(0, value, shorten);
    public static string FormatHours(int value, bool shorten) => Write(1, value, shorten);
    public static string FormatMinutes(int value, bool shorten) => Write(2, value, shorten);

    /// Formats a duration with its largest unit, and the next one if it isn't 0. If `shorten` is true, units are abbreviated, as in "2H 5M".
    public static string GetTimeDescription(long seconds, bool shorten)
    {
        Span<char> text = stackalloc char[MaxTimerLength];
        return text[..GetTimeDescriptionToBuffer(text, seconds, shorten)].ToString();
    }

    public static int GetTimeDescriptionToBuffer(Span<char> text, long seconds, bool shorten)
        => FormatTimerToBuffer(text, seconds, shorten, 2, forceUnitCount: false) is > 0 and var length ? length : Write(text, 3, 0, shorten);

    /// Formats a duration with its largest units: "1H 2M". Stops at a unit that is 0, unless forceUnitCount is set and enough smaller units follow: "1H 5S".
    /// Null if no time is left.
    public static string? FormatTimer(long seconds, bool shorten, int requestedTimeUnitsCount = 3, bool forceUnitCount = true)
    {
        Span<char> text = stackalloc char[MaxTimerLength];
        return FormatTimerToBuffer(text, seconds, shorten, requestedTimeUnitsCount, forceUnitCount) is > 0 and var length ? text[..length].ToString() : null;
    }

    /// Writes a duration such as "1H 2M" into a buffer and returns its length, or 0 if no time is left. Stops at a unit that is 0, unless forceUnitCount is
    /// set and enough smaller units follow. With `shorten`, allocates nothing.
    public static int FormatTimerToBuffer(Span<char> text, long seconds, bool shorten, int requestedTimeUnitsCount = 3, bool forceUnitCount = true)
    {
        var (time, length, written) = (Span(seconds), 0, 0);
        ReadOnlySpan<int> values = [time.Days, time.Hours, time.Minutes, time.Seconds];
        for (var unit = 0; unit < values.Length && written < requestedTimeUnitsCount; unit++)
        {
            if (values[unit] == 0 && (!forceUnitCount || values.Length - unit > requestedTimeUnitsCount - written))
            {
                if (written > 0 && !forceUnitCount) break;
                continue;
            }
            if (written++ > 0) text[length++] = ' ';
            length += Write(text[length..], unit, values[unit], shorten);
        }
        return length;
    }

    public static string FormatGuildIntervalTimer(long seconds) => FormatTimer(seconds, shorten: false)!;

    /// "05:00" or "01:05:00", without days.
    public static string DigitalClockFormatter(long seconds)
        => Span(seconds).ToString(ClockFormat(seconds));

    public static int DigitalClockFormatterToBuffer(Span<char> text, long seconds)
        => Span(seconds).TryFormat(text, out var length, ClockFormat(seconds)) ? length : 0;

    /// For example "2D 01:05:00".
    public static string DigitalClockFormatterWithDays(long seconds)
    {
        Span<char> text = stackalloc char[MaxTimerLength];
        return text[..DigitalClockFormatterWithDaysToBuffer(text, seconds)].ToString();
    }

    public static int DigitalClockFormatterWithDaysToBuffer(Span<char> text, long seconds)
    {
        var time = Span(seconds);
        var length = time.Days > 0 ? Write(text, 0, time.Days, shorten: true) : 0;
        if (length > 0) text[length++] = ' ';
        return time.TryFormat(text[length..], out var clock, @"hh\:mm\:ss") ? length + clock : 0;
    }

    /// For example "60:00" or "1:00:01".
    public static string formatSecondsText(long seconds)
    {
        Span<char> text = stackalloc char[MaxTimerLength];
        return text[..FormatSecondsToBuffer(text, seconds)].ToString();
    }

    public static int FormatSecondsToBuffer(Span<char> text, long seconds)
    {
        var hasHours = seconds > SECONDS_IN_HOUR;
        (seconds / (hasHours ? SECONDS_IN_HOUR : SECONDS_IN_MINUTE)).TryFormat(text, out var length);
        if (hasHours) length += WriteTwo(text[length..], seconds / SECONDS_IN_MINUTE % 60);
        return length + WriteTwo(text[length..], seconds % 60);

        static int WriteTwo(Span<char> text, long value) => value.TryFormat(text, out var length, ":00") ? length : 0;
    }

    public static string FormatTimeAgo(TimeSpan delta) => delta switch
    {
        { Days: >= 7 } => "Time.WeeksAgo".Translate(("weeksCount", delta.Days / 7)),
        { Days: >= 1 } => "Time.DaysAgo".Translate(("daysCount", delta.Days)),
        { Hours: >= 1 } => "Time.HoursAgoShort".Translate(("hoursCount", delta.Hours)),
        { Minutes: >= 1 } => "Time.MinutesAgoShort".Translate(("minutesCount", delta.Minutes)),
        _ => "Time.SecondsAgoShort".Translate(("secondsCount", Math.Max(0, delta.Seconds))),     // at least 0, since another player's clock may be ahead
    };

    public static string FormatChatTime(DateTime date)
    {
        var time = Write(date, "h:mm tt", "t");
        var today = GameClock.Current.Today;
        return date.Date == today ? "Time.TodayAt".Translate(("timeFormat", time))
            : date.Date == today.AddDays(-1) ? "Time.YesterdayAt".Translate(("timeFormat", time))
            : $"{Write(date, "MM/dd/yyyy", "d")} {time}";
    }

    /// For example "03:00 PM, Monday, May 04". Other languages begin with the date: "Montag, 4. Mai, 15:00", "5月4日 月曜日 15:00".
    public static string GetFullDateDescription(long timestampMs)
    {
        var date = LocalTime(timestampMs);
        var (time, weekday, day) = (Write(date, "hh:mm tt", "t"), date.ToString("dddd", Texts.Language.GetCulture()), Day(date, "MMMM dd"));
        return Texts.Language switch
        {
            GameLanguages.English => $"{time}, {weekday}, {day}",
            GameLanguages.French => $"{weekday} {day} à {time}",      // no article here, since the texts already contain "du" or "au"
            var language when language.IsAsianLanguage() => $"{day} {weekday} {time}",
            _ => $"{weekday}, {day}, {time}",
        };
    }

    /// Month and day in the format of the game's language, for example "5/4" for May 4 in English.
    public static string GetShortDateDescription(long timestampMs) => Day(LocalTime(timestampMs), "M/d");

    static DateTime LocalTime(long timestampMs) => DateTimeOffset.FromUnixTimeMilliseconds(timestampMs).LocalDateTime;

    static string Day(DateTime date, string inEnglish)
    {
        var day = Write(date, inEnglish, "M");
        return date.Day == 1 && Texts.Language == GameLanguages.French ? day.Replace("1", "1er") : day;
    }

    /// Formats a date in English, or with the other pattern in all other languages.
    static string Write(DateTime date, string inEnglish, string elsewhere)
        => date.ToString(Texts.Language == GameLanguages.English ? inEnglish : elsewhere, Texts.Language.GetCulture());

    static string ClockFormat(long seconds) => Span(seconds).Hours > 0 ? @"hh\:mm\:ss" : @"mm\:ss";

    static TimeSpan Span(long seconds) => TimeSpan.FromSeconds(Math.Max(0, seconds));

    static string Write(int unit, int value, bool shorten)
    {
        Span<char> text = stackalloc char[MaxTimerLength];
        return text[..Write(text, unit, value, shorten)].ToString();
    }

    static int Write(Span<char> text, int unit, int value, bool shorten)
    {
        int length;
        if (!shorten) return text.TryWrite($"{units[unit].Long.Translate((units[unit].Value, value))}", out length) ? length : 0;
        value.TryFormat(text, out length);
        return length + units[unit].Short.Translate().AsSpan().ToUpper(text[length..], Texts.Language.GetCulture());
    }
}
