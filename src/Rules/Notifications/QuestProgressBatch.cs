using Game.Missions;

namespace Game.Notifications;

/// Collects the progress of quests within one frame, and decides which of them are shown in a separate message.
public sealed class QuestProgressBatch(GameNotificationsConfig config)
{
    readonly OrderedDictionary<(MissionType, SideQuestType, string), NotificationRequest> pending = [];

    public bool IsEmpty => pending.Count == 0;

    /// Adds a report about a quest's progress, to be shown as a message. Only adds completed quests if progress messages are disabled or the player hasn't
    /// unlocked them. Several reports about the same quest are combined.
    public void Add(NotificationRequest report, bool isProgressUnlocked)
    {
        var quest = report.Quest;
        if (quest.SideQuestType == SideQuestType.ExploreTemplate) return;
        if (quest.Status != QuestStatus.Completed && !(config.ShowQuestProgressNotifications && isProgressUnlocked)) return;

        var task = (quest.MissionType, quest.SideQuestType, report.SubdivisionId ?? "");
        pending[task] = pending.TryGetValue(task, out var earlier) ? report with { Increment = earlier.Increment + report.Increment } : report;
    }

    /// Returns all waiting notifications about the progress of quests and clears the batch. Completed quests come first. Only the first CountToShow are shown
    /// in messages of their own, the others in a summary. A summary never replaces just one message.
    public (IReadOnlyList<NotificationRequest> Requests, int CountToShow) Take()
    {
        List<NotificationRequest> requests = [.. pending.Values.OrderBy(request => request.Quest.Status switch
        {
            QuestStatus.Completed => 1,
            QuestStatus.InProgress => 2,
            _ => 3,
        })];
        pending.Clear();

        var most = config.UpdatesAmountBeforeDigest;
        if (config.AlwaysShowAllNotifications || requests.Count <= most + 1) return (requests, requests.Count);
        var completed = config.AlwaysShowQuestCompletedNotifications ? requests.Count(request => request.Quest.Status == QuestStatus.Completed) : 0;
        return (requests, Math.Max(most, completed));
    }
}
