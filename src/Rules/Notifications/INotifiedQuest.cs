using Game.Missions;

namespace Game.Notifications;

/// What the toasts need to know of a quest that has moved.
public interface INotifiedQuest
{
    MissionType MissionType { get; }
    SideQuestType SideQuestType { get; }
    QuestStatus Status { get; }
}
