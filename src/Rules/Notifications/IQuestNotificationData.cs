using Game.Missions;

namespace Game.Notifications;

/// The data about a quest that its progress messages need.
public interface IQuestNotificationData
{
    MissionType MissionType { get; }
    SideQuestType SideQuestType { get; }
    QuestStatus Status { get; }
}
