/*
 * Checks the files of the diary through an AnalyticsDesk: how much and how long they keep, what
 * happens when they cannot be written, and what remains at the end or after the account is
 * deleted. Lines and Save make the diary write first, so the files can be examined directly
 * afterwards.
 */
using Game.Analytics;
using Tests.Infrastructure;
using Xunit;

namespace Tests.Analytics;

public sealed class DiaryTests
{
    [Fact]
    public void The_oldest_lines_make_room_and_all_others_stay_in_order()
    {
        using var desk = new AnalyticsDesk(hasClient: false);
        const int Events = 300_000;
        for (var i = 0; i < Events; i++)
        {
            desk.Diary.LogEvent("Step", new Dictionary<string, object?> { ["Number"] = i, ["Text"] = "The quick brown fox jumps over" });
            if (i % 50_000 == 0) desk.Diary.Save();               // lines may be lost while a disk hangs
        }
        // Splitting at colons and commas gives "event", "Step", "with", {"Number" and then the
        // number, at index 4.
        int[] numbers = [.. desk.Lines().Select(line => int.Parse(line.Split(':', ',')[4]))];
        Assert.InRange(desk.Files.Sum(file => new FileInfo(file).Length), 10 << 20, 20 << 20);
        // The numbers left must be the last ones without a gap: if 180,000 remain, they run from
        // 120,000 to 299,999.
        Assert.Equal(Enumerable.Range(Events - numbers.Length, numbers.Length), numbers);
    }

    [Fact]
    public void Two_weeks_are_kept_even_if_the_clock_was_ahead()
    {
        using var desk = new AnalyticsDesk(hasClient: false);
        // Day 400 is the clock running ahead. At day 14 its file is gone, and so is that of day 0,
        // while day 1, 13 days old, stays.
        foreach (var day in (int[])[0, 400, 1, 5, 14])
        {
            desk.Clock.Now = new DateTime(2026, 5, 4, 12, 0, 0).AddDays(day);
            desk.Diary.LogEvent($"Day{day}", null);
            desk.Diary.Save();
        }
        Assert.Equal(["2026-05-05.jsonl", "2026-05-09.jsonl", "2026-05-18.jsonl"], desk.Files.Select(Path.GetFileName));
    }

    [Fact]
    public void A_folder_that_cannot_be_written_costs_one_report()
    {
        using var desk = new AnalyticsDesk(hasClient: false);
        using var reports = new Reports();
        // A file with the folder's name makes each write fail. Once it is deleted the diary
        // recovers by itself, but the lost events do not return.
        File.WriteAllText(desk.DiaryPath, "in the way");
        for (var i = 0; i < 3; i++)
        {
            desk.Manager.Report("Lost");
            desk.Diary.Save();
        }
        Assert.Single(reports.Messages);
        File.Delete(desk.DiaryPath);
        desk.Manager.Report("Kept");
        Assert.Equal(["\"event\":\"Kept\""], desk.Lines());
    }

    [Fact]
    public void What_is_still_held_at_the_end_is_written_unless_the_account_is_gone()
    {
        using var desk = new AnalyticsDesk(hasClient: false, isReady: false);
        desk.Manager.Report("Offline");
        // The backend was never ready, yet disposal writes what is held. After Delete the same
        // call must write nothing.
        desk.Diary.Dispose();
        Assert.Equal(["\"event\":\"Offline\""], desk.Lines());
        desk.Manager.Delete();
        desk.Manager.Report("Late");
        desk.Diary.Dispose();
        Assert.Empty(desk.Files);
    }

    [Fact]
    public void What_the_client_has_kept_goes_with_the_account()
    {
        using var desk = new AnalyticsDesk();
        desk.Manager.Report("Known");
        desk.Manager.Save();
        desk.Start();
        Assert.True(desk.Scratch.HasKey("Event0"));
        desk.Manager.Delete();
        // Only a new start shows that the deletion has reached the file and not just memory.
        desk.Start();
        Assert.False(desk.Scratch.HasKey("Event0"));
    }
}
