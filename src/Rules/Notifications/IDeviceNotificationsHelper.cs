using Infrastructure.Localization;

namespace Game.Notifications;

/// Schedules desktop notifications for the time when the game's window isn't visible. They are identified by settings key and identifier; registering one
/// again replaces it.
public interface IDeviceNotificationsHelper
{
    /// The kinds of notifications that the player can disable.
    const string
        NOTIF_QUEST_PROGRESS = "ln_quests", NOTIF_HEROES_TRAINING = "ln_training_grounds",
        NOTIF_DAILY_REWARDS = "ln_rewards", NOTIF_CONSTRUCTION = "ln_construction",
        NOTIF_EVENT_UPDATES = "n_event_updates", NOTIF_XP_BOOST_ENDS = "ln_xp_boost_ends", NOTIF_ENERGY = "ln_energy", NOTIF_ARENAS = "n_ruzori_updates";

    static string DEFAULT_TITLE => "LocalNotifications.Default.Title".Translate();

    bool DidAskUserForNotification => false;
    bool AreNotificationsAllowed => false;

    /// True if the player has postponed the decision about notifications and must be asked again from time to time.
    bool ShouldRequestNotificationsPeriodically { get => false; set { } }

    /// True if notifications are available and the player hasn't disabled this kind.
    bool AllowLocalNotification(string key) => false;

    void AskUserPermissions(Action? afterApproval, bool forced) { }

    /// The notification that the player has clicked to return to the game. Null if none.
    DeviceNotification? GetLastUsedNotification() => null;

    void ClearNotifications() { }

    /// Removes the notifications that are still visible on the desktop.
    void ClearDisplayedNotifications() { }

    /// Schedules a notification, which replaces an earlier one with the same settingsKey and identifier. The player can turn it off with the setting
    /// settingsKey, unless bypassSettings is true. If it is due in less than a minute, only the earlier one is removed.
    void RegisterNotification(string text, long secondsFromNow, string settingsKey, string identifier, string title, bool bypassSettings = false);
    void ClearNotification(string settingsKey, string identifier);

    /// The seconds until a notification is shown. Null if it isn't scheduled. It may have been registered in an earlier run of the game.
    long? SecondsUntilNotification(string settingsKey, string identifier) => null;

    /// Schedules the notifications for players who haven't played for some time.
    void UpdatePlayerGeneralNotification();
}

/// The id of a notification that the player has clicked. Url is the settings key with which he can disable this kind of notification.
public sealed record DeviceNotification(string Id, string Url);
