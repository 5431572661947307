using Engine.Building;

namespace Game.Notifications.Toasts;

/// The missions' side of the toasts, bound in the kingdom's container.
public interface IMissionToasts
{
    /// Only for quests of which the player is to hear at all.
    event Action<NotificationRequest>? OnSideQuestProgressed;

    TemplateInstantiator<GameNotificationViewBase> Template { get; }

    /// Null when the quest is gone by now.
    object? CreatePayload(NotificationRequest request);
}
