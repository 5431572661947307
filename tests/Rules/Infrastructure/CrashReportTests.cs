/*
 * Checks what ends up in the crash log and how process resources are measured. The first test puts
 * a CrashLog behind BugsnagWrapper for its own duration, sets the context, sends errors and then
 * counts passages in the written file. The other two check ProcessResourceStats, once with given
 * numbers and once on the running process.
 */
using Infrastructure.Diagnostics;
using Infrastructure.Logging;
using Xunit;

namespace Tests.Infrastructure;

[Collection(nameof(Alone))]
public sealed class CrashReportTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("reports").FullName;
    readonly string file;

    /// <summary>
    /// Assigned here because a field initializer can't read folder, which is another instance
    /// field.
    /// </summary>
    public CrashReportTests() => file = Path.Combine(folder, "errors.txt");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void A_report_tells_how_it_came_about_and_repeats_are_held_back()
    {
        using var scope = BugsnagWrapper.Replace(new CrashLog(file));
        BugsnagWrapper.SetContextScene("EmpireScene");
        BugsnagWrapper.SetContextScreenStack("Shop");
        BugsnagWrapper.SetAdOnScreen(null, "", "c7", null);
        BugsnagWrapper.Breadcrumb("opened the shop");
        for (var i = 0; i < 12; i++) VududuzLogger.LogReportedError("The shop is on fire", lineNumber: 7, filePath: "Shop.cs");
        for (var i = 0; i < 12; i++) BugsnagWrapper.Notify("Once", "##known*", "");

        var reports = File.ReadAllText(file);
        // Of twelve equal errors nine are written in full, the tenth becomes the blocking notice,
        // and the last two leave neither. The notifications marked as known all come through.
        Assert.Equal(9, Count("ReportedError:Shop.cs:7\nThe shop is on fire\n"));
        Assert.Equal(1, Count("\n##Got 10 errors of the same type, blocking report. Error: The shop is on fire\n"));
        Assert.Equal(12, Count("\n##known*\n"));
        foreach (var part in new[] { "in EmpireScene.Shop", "Ad.placement = unknown", "Ad.creativeId = c7", "Ad.dspName = none", "Manual: opened the shop", "App.frameCount = -1" })
            Assert.Contains(part, reports);

        // Splitting at the text gives one piece more than there are matches.
        int Count(string text) => reports.Split(text).Length - 1;
    }

    /// <summary>
    /// 3456 of 65530 is 5.27 percent, written as 5%; with no maps the share is written as -1%.
    /// </summary>
    [Theory]
    [InlineData(87, 3456, 65530, "threads=87 maps=3456/65530 (5%) availMem=1200MB low=False")]
    [InlineData(-1, 0, 65530, "threads=-1 maps=0/65530 (-1%) availMem=1200MB low=False")]
    public void Resources_as_a_line(int threads, int maps, int most, string expected)
        => Assert.Equal(expected, new ProcessResourceStats(threads, maps, most, 1200, false).ToString());

    [Fact]
    public void This_process_can_be_measured()
    {
        var resources = ProcessResourceStats.Capture();
        Assert.True(resources.IsValid);
        Assert.InRange(resources.AvailableMemoryMb, 1, 1 << 24);
    }
}
