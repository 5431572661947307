/*
 * Keeps reminders as texts such as "1 600", meaning identifier 1 in 600 seconds, in a set sorted
 * as text, so tests can compare them without a desktop or clock.
 */
using Game.Notifications;

namespace Tests.Notifications;

/// Records which reminders are scheduled, and in how many seconds.
sealed class Reminders : IDeviceNotificationsHelper
{
    public SortedSet<string> Due { get; } = [];

    public void RegisterNotification(string text, long secondsFromNow, string settingsKey, string identifier, string title, bool bypassSettings) => Due.Add($"{identifier} {secondsFromNow}");
    public void ClearNotification(string settingsKey, string identifier) => Due.RemoveWhere(reminder => reminder.StartsWith(identifier));
    public void UpdatePlayerGeneralNotification() { }
}
