/*
 * Checks which log calls reach the external sink and under what header and message. Reports
 * subscribes to the sink before each test and is removed after it, so a test makes its calls and
 * then compares what was recorded. Helpers that report through the logger, such as
 * SwitchCaseUtils, EnumHelpers and Result, are checked the same way. Console lines and the support
 * log are compared directly.
 */
using Infrastructure.Device;
using Infrastructure.Enums;
using Infrastructure.Logging;
using Infrastructure.Spare;
using Infrastructure.Values;
using Xunit;

namespace Tests.Infrastructure;

/// <summary>
/// CrashReportTests names the same collection, so xunit doesn't run the two classes side by side.
/// Both work with static state of the logger.
/// </summary>
[Collection(nameof(Alone))]
public sealed class LoggerTests : IDisposable
{
    readonly Reports reports = new();

    public void Dispose() => reports.Dispose();

    [Fact]
    public void The_mask_holds_back_errors_but_no_reported_ones()
    {
        VududuzLogger.LogError("held back");
        // The level works as a set of flags and not as a minimum: with Warning alone, an error is
        // still held back. It is static, so it is put back to 0 before the reported error, which
        // passes even then.
        VududuzLogger.MinLogLevelForExternalSink = ExternalSinkLogs.Warning;
        VududuzLogger.LogError("held back");
        VududuzLogger.LogWarning("a warning", lineNumber: 7, filePath: "/code/Place.cs");
        VududuzLogger.MinLogLevelForExternalSink = 0;
        VududuzLogger.LogReportedError("reported", lineNumber: 8, filePath: "/code/Place.cs");
        Assert.Equal([("LogWarning:Place.cs:7", "a warning"), ("ReportedError:Place.cs:8", "reported")], reports.All);
    }

    [Theory]
    [InlineData("abc", "abc*")]
    [InlineData("abc*", "abc*")]
    [InlineData("", "Empty error message reported once for key: empty. Please check stack trace and resolve.*")]
    public void An_error_reported_once_ends_in_a_star(string message, string expected)
    {
        // The memory of keys is static and outlives a row, so each row uses a key of its own. The
        // second call with the same key must add nothing.
        for (var i = 0; i < 2; i++) VududuzLogger.LogReportedErrorOnce(message, message == "" ? "empty" : $"once {message}");
        Assert.Equal([expected], reports.Messages);
    }

    /// <summary>
    /// An interval of 5 reports calls 1, 6 and 11. An interval of 0 reports the first call alone
    /// and a negative one reports them all. A cap of 3 stops after three reports, 0 sets no limit,
    /// and a negative cap lets nothing through.
    /// </summary>
    [Theory]
    [InlineData(5, 0, "1 6 11")]
    [InlineData(1, 3, "1 2 3")]
    [InlineData(0, 0, "1")]
    [InlineData(-1, 0, "1 2 3 4 5 6 7 8 9 10 11")]
    [InlineData(1, -1, "")]
    public void An_error_that_repeats_is_reported_at_intervals(int interval, int cap, string calls)
    {
        for (var call = 1; call <= 11; call++)
            VududuzLogger.LogReportedErrorAtInterval($"{call}", $"interval {interval} {cap}", interval, cap);
        Assert.Equal(calls, string.Join(' ', reports.Messages));
    }

    [Fact]
    public void An_exception_tells_its_place()
    {
        try { Thrower.Fail(); }
        catch (InvalidOperationException e)
        {
            // The header names the wrapped exception and the method that threw it. The
            // TimeoutException was never thrown and has no stack trace, so its header carries the
            // message instead of a place.
            VududuzLogger.LogReportedException(new AggregateException(e));
            VududuzLogger.LogReportedException(new TimeoutException("too late"), "Clock");
        }
        Assert.Equal(
            [("Exception InvalidOperationException at: Tests.Infrastructure.LoggerTests.Thrower.Fail", "broken"), ("Clock Exception TimeoutException: too late", "too late")],
            reports.All);
    }

    [Fact]
    public void A_console_line_tells_tag_and_place()
    {
        Assert.Equal("<<T>> m (Run @ F.cs:7", DefaultLogFormatter.Line("m", "T", 7, "Run", "/code/F.cs"));
        // An empty tag leaves out its brackets as well.
        Assert.Equal("m (Run @ F.cs:7", DefaultLogFormatter.Line("m", "", 7, "Run", "F.cs"));
    }

    [Fact]
    public void Whoever_logs_doesnt_mind_that_the_terminal_has_gone() => DefaultLogFormatter.Write(new ClosedTerminal(), "m");

    [Fact]
    public void A_branch_that_should_never_be_taken_gives_a_safe_value_and_a_report()
    {
        // Friday is a real day and is reported all the same: the call itself means that no case
        // matched. Without a fallback the default is returned, here false.
        Assert.Equal(5, SwitchCaseUtils.UnhandledEnumValue(DayOfWeek.Friday, 5));
        Assert.False(SwitchCaseUtils.UnhandledEnumValue<DayOfWeek, bool>((DayOfWeek)9));
        Assert.Equal(DayOfWeek.Monday, EnumHelpers.SafeConvertInt(1, DayOfWeek.Sunday));
        // 7 is no DayOfWeek, so the fallback comes back with a report; the valid 1 above causes
        // none.
        Assert.Equal(DayOfWeek.Sunday, EnumHelpers.SafeConvertInt(7, DayOfWeek.Sunday));
        Assert.Equal(
            [
                "Unhandled enum value Friday of type System.DayOfWeek", "Unhandled enum value 9 of type System.DayOfWeek",
                "SafeConvertInt failure! Type=DayOfWeek illegal value=7.",
            ],
            reports.Messages);
    }

    [Fact]
    public void A_failed_result_reports_its_error()
    {
        Assert.True(new Result<string, int>("fine").IsOk);
        // The type of the argument decides which side is filled: a string is the value, an int the
        // error.
        var failed = new Result<string, int>(404, ResultErrorReportMode.UserReportedError);
        Assert.False(failed.IsOk);
        Assert.Equal(404, failed.Error);
        Assert.Equal(["404"], reports.Messages);
    }

    [Fact]
    public void A_support_log_keeps_its_newest_lines()
    {
        using var mine = DeviceSettings.Replace(new SettingsStore());
        foreach (var message in new[] { "one", "two", "three", "four" }) LoggerUtils.LogEntry("log", message, maxLogSize: 3);
        // With room for three lines the oldest, one, is dropped. Every line has a prefix ending in
        // a colon and a space, so the message is the second piece.
        Assert.Equal(["two", "three", "four"], LoggerUtils.GetLog("log").Split('\n').Select(line => line.Split(": ")[1]));
    }

    static class Thrower
    {
        public static void Fail() => throw new InvalidOperationException("broken");
    }

    sealed class ClosedTerminal : StringWriter
    {
        /// <summary>
        /// The test covers Write only as long as its output passes through this overload.
        /// </summary>
        public override void WriteLine(string? value) => throw new IOException("Input/output error");
    }
}
