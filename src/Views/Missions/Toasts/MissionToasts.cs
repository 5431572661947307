using Engine.Building;
using Game.Identity;
using Game.MiniEvents;
using Game.Notifications;
using Game.Notifications.Toasts;
using Game.Rewards;

namespace Game.Missions.Toasts;

/// The quest and its progress for a notification.
public sealed record MissionNotificationPayload(
    SideQuest Quest, string MissionName, int PreviousValue, int CurrentValue, int QuestTarget, IReadOnlyList<PlayerReward> Rewards);

/// Creates a notification for each quest that makes progress. Guild tasks only count for guild members, and those of mini events only while the event is
/// active.
sealed class MissionToasts(IPlayerSideQuestManager quests, ILocalArenaPlayerProvider arenaPlayers, IMiniEventsManager miniEvents) : IMissionToastSource
{
    readonly Dictionary<Action<NotificationRequest>, Action<SideQuest, string?, int, int, int>> listeners = [];

    public event Action<NotificationRequest>? OnSideQuestProgressed
    {
        add
        {
            if (value is null) return;
            quests.OnSideQuestProgressed += listeners[value] = (quest, subdivisionId, increment, count, target) =>
            {
                var isOwn = quest.type == SideQuestType.GuildActivity ? arenaPlayers.LocalArenaPlayer?.HasGuild == true
                    : !quest.type.IsMiniEventType() || miniEvents.ActiveEventsViewModels.Any(one => one.Type == quest.type);
                if (isOwn && quests.ShouldPresentLoginNotification(quest)) value(new(quest, subdivisionId, increment, count, target));
            };
        }
        remove
        {
            if (value is not null && listeners.Remove(value, out var listener)) quests.OnSideQuestProgressed -= listener;
        }
    }

    public TemplateInstantiator<GameNotificationViewBase> Template => MissionNotificationView.Template;

    public object? CreatePayload(NotificationRequest request)
    {
        // Compares the quest itself, since a list can contain several of the same type.
        if (request.Quest is not SideQuest { status: not QuestStatus.Claimed } quest || !quests.GetActiveSideQuests(quest.type, []).Contains(quest))
            return null;
        var (name, description) = quests.GetLocalizedNameAndDescription(quest);
        var count = Math.Min(request.CurrentProgress, request.Target);
        return new MissionNotificationPayload(quest, quest.type.IsProgressionLikeType() || description == "" ? name : description,
            Math.Clamp(request.CurrentProgress - request.Increment, 0, count), count, request.Target, quest.rewards);
    }
}
