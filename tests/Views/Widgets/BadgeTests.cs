/*
 * Checks the badges on a button, the text of large unread counts, the markers behind them and the
 * stored form of a mark. The badge test goes through a table of actions and visible texts, while
 * the marker test translates short step strings into service calls and joins the signals they
 * cause.
 */
using Engine.Building;
using Engine.Platform;
using Engine.Typography;
using Game.Markers;
using Game.Widgets.Badges;
using Infrastructure.Signals;
using MemoryPack;
using Xunit;

namespace Tests.Widgets;

public class BadgeTests
{
    [Fact]
    public void Only_the_last_badge_is_seen_and_each_is_made_once()
    {
        var badges = new HeadlessHost().Scene.Root.Child("Button").Center(100, 100).Badges();
        (Action Tell, string? Seen)[] steps =
        [
            (() => badges.SetNumberedNotification(120), "120"),
            (() => badges.SetNewNotification(""), "New"),
            (() => badges.SetExclamationNotification(), "!"),
            (() => badges.SetNewNotification("Hot"), "Hot"),
            (() => badges.ShowRewardNotification(true), ""),
            (() => badges.SetNewNotification(""), "Hot"),
            (() => badges.ShowRewardNotification(false), null),
            (() => badges.SetDynamicWidthNotificationText("<b>"), "<b>"),
            (() => badges.SetDynamicWidthNotificationText(""), null),
        ];

        foreach (var (action, seen) in steps)
        {
            action();
            // Throws if two badges are active, so this line also checks that a new badge hides the
            // previous one.
            var badge = badges.Object.Children.SingleOrDefault(child => child.IsActive);
            // Null stands for no badge and an empty string for a badge without a label, such as
            // the reward.
            Assert.Equal(seen, badge is null ? null : badge.Children[0].Get<Label>()?.Text ?? "");
        }
        // Nine steps leave three children, so badges are used again and not added each time.
        Assert.Equal(3, badges.Object.Children.Count);
    }

    [Theory]
    [InlineData(7, false, "7")]
    [InlineData(7, true, "7+")]
    [InlineData(99, false, "99")]
    [InlineData(100, false, "99+")]
    [InlineData(150, true, "99+")]
    public void Large_numbers_end_at_99(int count, bool isAtLeast, string text)
        => Assert.Equal(text, PanelNotificationController.FormatUnreadNotification(count, isAtLeast));

    /// Markers with a star take precedence. Each signal is followed by the remaining markers.
    [Theory]
    [InlineData("+x +x -x", "x xx x", true)]
    [InlineData("+x -y -x -x", "x none", false)]
    [InlineData("*x +y -x", "x xy y", false)]
    [InlineData("*x +y -y", "x xy x", true)]
    public void Markers_come_and_go(string steps, string signals, bool isMarked)
    {
        var services = new PlayedGame().Host.Services;
        var (markers, told) = (services.Get<MarkerService>(), new List<string>());
        services.Get<IProjectContextSignalBus>().Subscribe<MarksUpdatedSignal>(signal =>
            told.Add(signal.HasMarks ? string.Concat(signal.Marks!.Select(mark => mark.MarkerId)) : "none"));

        // The sign is the action and the rest the marker. In "+x -y -x -x", removing the absent y
        // and the second x sends no signal, which leaves "x none".
        foreach (var step in steps.Split(' '))
            if (step[0] == '-') markers.RemoveMarker("hero", step[1..]);
            else markers.Mark("hero", step[1..], dominantMarker: step[0] == '*');

        Assert.Equal((signals, isMarked), (string.Join(' ', told), markers.IsMarked("hero")));
    }

    [Fact]
    public void A_mark_of_a_later_version_is_read()
    {
        var written = MemoryPackSerializer.Serialize(new Mark("x", dominantMarker: true));
        // Imitates a version with a third member: the count rises from 2 to 3, a length of 1
        // follows the lengths 9 and 1, and the value 42 is appended. The reader has to skip it.
        byte[] later = [3, .. written[1..3], 1, .. written[3..], 42];

        Assert.Equal([2, 9, 1], written[..3]);
        Assert.True(MemoryPackSerializer.Deserialize<Mark>(later) is { MarkerId: "x", DominantMarker: true });
    }
}
