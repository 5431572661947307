using Engine.Building;

namespace Game.Notifications.Toasts;

/// Provides the notifications that appear when a quest has made progress.
public interface IMissionToastSource
{
    /// Raised when a quest has made progress of which the player should be notified.
    event Action<NotificationRequest>? OnSideQuestProgressed;

    TemplateInstantiator<GameNotificationViewBase> Template { get; }

    /// Creates the content of a notification about a quest. Null if the quest no longer exists.
    object? CreatePayload(NotificationRequest request);
}
