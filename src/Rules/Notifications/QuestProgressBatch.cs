using Game.Missions;

namespace Game.Notifications;

/// Gathers what the quests report within one frame, and decides which of them get a toast of their own.
public sealed class QuestProgressBatch(GameNotificationsConfig config)
{
    readonly OrderedDictionary<(MissionType, SideQuestType, string), NotificationRequest> pending = [];

    public bool IsEmpty => pending.Count == 0;

    /// A completed quest is told even where mere progress isn't. Reports of the same task add up.
    public void Add(NotificationRequest report, bool isProgressUnlocked)
    {
        var quest = report.Quest;
        if (quest.SideQuestType == SideQuestType.ExploreTemplate) return;
        if (quest.Status != QuestStatus.Completed && !(config.ShowQuestProgressNotifications && isProgressUnlocked)) return;

        var task = (quest.MissionType, quest.SideQuestType, report.SubdivisionId ?? "");
        pending[task] = pending.TryGetValue(task, out var earlier) ? report with { Increment = earlier.Increment + report.Increment } : report;
    }

    /// Empties the batch. The completed ones come first; those beyond the count go into a digest, which never stands for a single one of a full batch.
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
