namespace Game.Notifications;

/// A quest has counted up by the increment, and now stands at its current progress.
public sealed record NotificationRequest(INotifiedQuest Quest, string? SubdivisionId, int Increment, int CurrentProgress, int Target);
