namespace Game.Notifications;

/// Asks for a toast. The texts are translated, the icon is named.
public readonly record struct PresentSimpleNotificationSignal(string title, string? message, string? icon);
