namespace Game.Notifications;

/// Reminders that the device shows while the game is closed. Each is known by its settings key and identifier; the last call counts.
public interface IDeviceNotificationsHelper
{
    bool DidAskUserForNotification => false;

    /// A player who has put it off is asked again from time to time.
    bool ShouldRequestNotificationsPeriodically { set { } }

    void AskUserPermissions(Action? afterApproval, bool forced) { }

    void RegisterNotification(string text, long secondsFromNow, string settingsKey, string identifier, string title, bool bypassSettings = false);
    void ClearNotification(string settingsKey, string identifier);

    /// The reminders for players who stay away.
    void UpdatePlayerGeneralNotification();
}
