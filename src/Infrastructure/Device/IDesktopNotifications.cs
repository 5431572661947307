namespace Infrastructure.Device;

/// The desktop's notifications. The service may hang, so never wait for it in a frame.
public interface IDesktopNotifications
{
    /// Raised with the id of a notification that the player has clicked, on any thread.
    event Action<int>? Clicked;

    Task<bool> IsAvailable();

    /// Shows a notification, and replaces an earlier one with the same id. Both texts are plain. False if the desktop's notification service is missing or
    /// doesn't respond.
    Task<bool> TryShow(int id, string title, string text);

    /// Removes all visible notifications.
    Task Clear();
}
