/*
 * Fills a QuestProgressBatch with reports, empties it once with Take and checks which requests
 * come out, in what order, and how many are shown singly before the summary.
 */
using Game.Missions;
using Game.Notifications;
using Xunit;

namespace Tests.Notifications;

public sealed class QuestProgressBatchTests
{
    /// A small letter is progress in a task, a capital its completion. Those after the bar are shown as a summary.
    [Theory]
    [InlineData("abcd", 3, false, true, "abcd|")]
    [InlineData("abcdE", 3, false, true, "Eab|cd")]
    [InlineData("abacad", 3, false, true, "abcd|")]
    [InlineData("abcdef", 0, false, true, "abcdef|")]
    [InlineData("aBCDEF", 3, true, true, "BCDEF|a")]
    [InlineData("aBCDEF", 3, false, true, "BCD|EFa")]
    [InlineData("aBc", 3, false, false, "B|")]
    public void Reports_become_toasts_and_a_digest(string reports, int beforeDigest, bool alwaysCompleted, bool isUnlocked, string expected)
    {
        // With a limit of 3, "abcdE" puts the completed E first, lets a and b follow and leaves c
        // and d to the summary. Four tasks, as in "abcd", still come singly, and a limit of 0
        // means no summary. While locked, only completions are kept.
        var batch = new QuestProgressBatch(new() { UpdatesAmountBeforeDigest = beforeDigest, AlwaysShowQuestCompletedNotifications = alwaysCompleted });
        foreach (var task in reports) batch.Add(new(new Quest(char.IsUpper(task) ? QuestStatus.Completed : QuestStatus.InProgress), $"{task}", 1, 1, 9), isUnlocked);

        var (requests, shown) = batch.Take();

        // The second value from Take is the index where the summary begins, so the bar goes there.
        Assert.Equal(expected, string.Concat(requests.Select(request => request.SubdivisionId)).Insert(shown, "|"));
        Assert.True(batch.IsEmpty);
    }

    [Fact]
    public void Steps_of_one_task_add_up_and_exploring_is_never_told()
    {
        var batch = new QuestProgressBatch(new());
        foreach (var (step, progress) in new[] { (1, 3), (2, 5), (1, 6) }) batch.Add(new(new Quest(QuestStatus.InProgress), null, step, progress, 9), true);
        batch.Add(new(new Quest(QuestStatus.Completed, SideQuestType.ExploreTemplate), null, 1, 1, 1), true);

        var request = Assert.Single(batch.Take().Requests);
        // Increments add up, 1 + 2 + 1 = 4, while progress is not summed: 3, 5 and 6 give 6.
        Assert.Equal((4, 6), (request.Increment, request.CurrentProgress));
    }

    sealed record Quest(QuestStatus Status, SideQuestType SideQuestType = SideQuestType.DailyTemplate, MissionType MissionType = default) : IQuestNotificationData;
}
