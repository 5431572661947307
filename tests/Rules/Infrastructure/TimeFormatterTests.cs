/*
 * Pins down the texts that TimeFormatter makes of durations, ages and dates. Durations are plain
 * numbers of seconds and need no setup. The chat and date tests replace the language for their own
 * length, and the chat test also replaces the game clock with Noon, because "today" and
 * "yesterday" depend on the current day. Both replacements end with their using declarations.
 */
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Xunit;

namespace Tests.Infrastructure;

public class TimeFormatterTests
{
    /// <summary>
    /// Units are cut, not rounded: 86399 seconds lack one second to a day and give "23H 59M". 86700
    /// seconds are 1 day, 0 hours and 5 minutes; the empty hours are dropped, but the minutes don't
    /// move up into their place.
    /// </summary>
    [Theory]
    [InlineData(0, "0S")]
    [InlineData(60, "1M")]
    [InlineData(3660, "1H 1M")]
    [InlineData(86399, "23H 59M")]
    [InlineData(90000, "1D 1H")]
    [InlineData(86700, "1D")]
    public void The_two_largest_units_describe_a_time(long seconds, string expected) => Assert.Equal(expected, TimeFormatter.GetTimeDescription(seconds, shorten: true));

    /// <summary>
    /// Without force a zero time gives null, not an empty text, so callers must expect null. With
    /// force it is spelled out as "0H 0M 0S".
    /// </summary>
    [Theory]
    [InlineData(3725, 2, false, "1H 2M")]
    [InlineData(3605, 3, false, "1H")]
    [InlineData(0, 3, false, null)]
    [InlineData(0, 3, true, "0H 0M 0S")]
    [InlineData(172800, 3, true, "2D 0M 0S")]
    [InlineData(13 * 3600 + 26, 2, true, "13H 26S")]
    public void A_timer_has_as_many_units_as_asked(long seconds, int units, bool force, string? expected)
        => Assert.Equal(expected, TimeFormatter.FormatTimer(seconds, shorten: true, units, force));

    [Fact]
    public void Clocks()
    {
        // This clock drops whole days: 90000 seconds are 25 hours and show as "01:00:00". Hours
        // appear from 3600 seconds on.
        Assert.Equal(["00:59", "01:00:00", "01:00:00"], new long[] { 59, 3600, 90000 }.Select(TimeFormatter.DigitalClockFormatter));
        // Negative time counts as zero.
        Assert.Equal(["00:00:00", "1D 01:00:00"], new long[] { -5, 90000 }.Select(TimeFormatter.DigitalClockFormatterWithDays));
        // Here exactly 3600 seconds still show as "60:00", and hours begin one second later.
        Assert.Equal(["60:00", "1:00:01"], new long[] { 3600, 3601 }.Select(TimeFormatter.formatSecondsText));
    }

    /// <summary>
    /// Ages are rounded down, so 13 days are 1 week and 6 days with 23 hours are still 6 days.
    /// </summary>
    [Theory]
    [InlineData(13 * 24, "1 week ago")]
    [InlineData(6 * 24 + 23, "6 days ago")]
    [InlineData(5, "5h ago")]
    public void Ago(int hours, string expected) => Assert.Equal(expected, TimeFormatter.FormatTimeAgo(TimeSpan.FromHours(hours)));

    [Theory]
    [InlineData(GameLanguages.English, "Today, 5:07 PM|Yesterday, 5:07 PM|03/02/2026 5:07 PM")]
    [InlineData(GameLanguages.German, "Heute, 17:07|Gestern, 17:07|02.03.2026 17:07")]
    public void A_chat_tells_the_time_as_its_reader_does(GameLanguages language, string expected)
    {
        using var clock = GameClock.Replace(new Noon());
        using var stretch = Texts.Replace(language);
        var time = new DateTime(2026, 3, 4, 17, 7, 0);
        // The offsets 0, -1 and -2 give March 4, 3 and 2, so only the last falls back to a written
        // date, with the month first in English.
        Assert.Equal(expected.Split('|'), new[] { 0, -1, -2 }.Select(days => TimeFormatter.FormatChatTime(time.AddDays(days))));
    }

    /// <summary>
    /// The extra rows use days below 10: English pads the day in the full text but not in the short
    /// one, and French writes the first as "1er".
    /// </summary>
    [Theory]
    [InlineData(GameLanguages.English, "02:30 PM, Monday, December 28", "12/28")]
    [InlineData(GameLanguages.English, "02:30 PM, Friday, December 04", "12/4", 4)]
    [InlineData(GameLanguages.French, "lundi 28 décembre à 14:30", "28 décembre")]
    [InlineData(GameLanguages.French, "mardi 1er décembre à 14:30", "1er décembre", 1)]
    [InlineData(GameLanguages.Russian, "понедельник, 28 декабря, 14:30", "28 декабря")]
    [InlineData(GameLanguages.Japanese, "12月28日 月曜日 14:30", "12月28日")]
    [InlineData(GameLanguages.TraditionalChinese, "12月28日 星期一 下午2:30", "12月28日")]
    public void A_date_has_the_order_of_its_language(GameLanguages language, string full, string brief, int day = 28)
    {
        using var stretch = Texts.Replace(language);
        // A DateTime without a kind is taken as local time, so 14:30 is expected back in whichever
        // time zone the test runs.
        var time = new DateTimeOffset(new DateTime(2026, 12, day, 14, 30, 0)).ToUnixTimeMilliseconds();
        Assert.Equal((full, brief), (TimeFormatter.GetFullDateDescription(time), TimeFormatter.GetShortDateDescription(time)));
    }

    sealed class Noon : ITimeProvider
    {
        public DateTime Now => Today.AddHours(12);
        public DateTime Today => new(2026, 3, 4);
    }
}
