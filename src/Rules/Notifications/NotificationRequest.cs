namespace Game.Notifications;

/// Requests a message about a quest whose progress has increased. SubdivisionId distinguishes the quest from others of the same type.
public sealed record NotificationRequest(IQuestNotificationData Quest, string? SubdivisionId, int Increment, int CurrentProgress, int Target);
