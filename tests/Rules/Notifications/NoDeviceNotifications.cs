/*
 * Accepts calls for reminders and does nothing with them, so code that needs a notifications
 * helper can run without one being scheduled or shown.
 */
using Game.Notifications;

namespace Tests.Notifications;

/// A desktop without a notification service.
public sealed class NoDeviceNotifications : IDeviceNotificationsHelper
{
    public void RegisterNotification(string text, long secondsFromNow, string settingsKey, string identifier, string title, bool bypassSettings = false) { }
    public void ClearNotification(string settingsKey, string identifier) { }
    public void UpdatePlayerGeneralNotification() { }
}
