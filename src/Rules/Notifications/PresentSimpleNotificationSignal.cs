namespace Game.Notifications;

/// Shows a toast message. The texts are already localized; icon is the icon's name.
public readonly record struct PresentSimpleNotificationSignal(string title, string? message, string? icon);
