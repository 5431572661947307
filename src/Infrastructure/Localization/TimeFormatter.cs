using Infrastructure.Clocks;

namespace Infrastructure.Localization;

/// Spans of time and dates as the player reads them.
public static class TimeFormatter
{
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

    /// The largest unit, and the next one if it counts.
    public static string GetTimeDescription(long seconds, bool shorten) => FormatTimer(seconds, shorten, 2, forceUnitCount: false) ?? Write(3, 0, shorten);

    /// "1H 2M". Without forcing, the first unit that is zero ends it, and nothing at all is left of no time.
    public static string? FormatTimer(long seconds, bool shorten, int requestedTimeUnitsCount = 3, bool forceUnitCount = true)
    {
        var time = Span(seconds);
        int[] values = [time.Days, time.Hours, time.Minutes, time.Seconds];
        var written = new List<string>();
        for (var unit = 0; unit < values.Length && written.Count < requestedTimeUnitsCount; unit++)
            if (values[unit] > 0 || (forceUnitCount && requestedTimeUnitsCount + unit - written.Count > 3)) written.Add(Write(unit, values[unit], shorten));
            else if (!forceUnitCount && written.Count > 0) break;
        return written.Count == 0 ? null : string.Join(' ', written);
    }

    public static string FormatGuildIntervalTimer(long seconds) => FormatTimer(seconds, shorten: false)!;

    /// "05:00" or "01:05:00"; whole days are left out.
    public static string DigitalClockFormatter(long seconds)
        => Span(seconds) is var time && time.Hours > 0 ? time.ToString(@"hh\:mm\:ss") : time.ToString(@"mm\:ss");

    /// "2D 01:05:00".
    public static string DigitalClockFormatterWithDays(long seconds)
        => Span(seconds) is var time && time.Days > 0 ? $"{Write(0, time.Days, shorten: true)} {time:hh\\:mm\\:ss}" : time.ToString(@"hh\:mm\:ss");

    /// "60:00" and "1:00:01".
    public static string formatSecondsText(long seconds) => seconds > SECONDS_IN_HOUR
        ? $"{seconds / SECONDS_IN_HOUR}:{seconds / SECONDS_IN_MINUTE % 60:00}:{seconds % 60:00}"
        : $"{seconds / SECONDS_IN_MINUTE}:{seconds % 60:00}";

    public static string FormatTimeAgo(TimeSpan delta) => delta switch
    {
        { Days: >= 7 } => "Time.WeeksAgo".Translate(("weeksCount", delta.Days / 7)),
        { Days: >= 1 } => "Time.DaysAgo".Translate(("daysCount", delta.Days)),
        { Hours: >= 1 } => "Time.HoursAgoShort".Translate(("hoursCount", delta.Hours)),
        { Minutes: >= 1 } => "Time.MinutesAgoShort".Translate(("minutesCount", delta.Minutes)),
        _ => "Time.SecondsAgoShort".Translate(("secondsCount", delta.Seconds)),
    };

    public static string FormatChatTime(DateTime date)
    {
        var time = Write(date, "h:mm tt", "t");
        var today = GameClock.Current.Today;
        return date.Date == today ? "Time.TodayAt".Translate(("timeFormat", time))
            : date.Date == today.AddDays(-1) ? "Time.YesterdayAt".Translate(("timeFormat", time))
            : $"{Write(date, "MM/dd/yyyy", "d")} {time}";
    }

    public static string GetFullDateDescription(long timestampMs)
    {
        var date = DateTimeOffset.FromUnixTimeMilliseconds(timestampMs).LocalDateTime;
        return $"{Write(date, "hh:mm tt", "t")}, {Write(date, "dddd", "dddd")}, {Write(date, "MMMM dd", "M")}";
    }

    /// Other languages write times and dates in their own order.
    static string Write(DateTime date, string inEnglish, string elsewhere)
        => date.ToString(Texts.Language == GameLanguages.English ? inEnglish : elsewhere, Texts.Language.GetCulture());

    static TimeSpan Span(long seconds) => TimeSpan.FromSeconds(Math.Max(0, seconds));

    static string Write(int unit, int value, bool shorten) => shorten
        ? value + units[unit].Short.Translate().ToUpper(Texts.Language.GetCulture())
        : units[unit].Long.Translate((units[unit].Value, value));
}
