using Infrastructure.Localization;

namespace Game.Notifications;

/// Reminders that the desktop shows while the game's window is out of sight. Each is known by its settings key and identifier; the last call counts.
public interface IDeviceNotificationsHelper
{
    /// What the player can turn off, each under its key.
    const string
        NOTIF_QUEST_PROGRESS = "ln_quests", NOTIF_HEROES_TRAINING = "ln_training_grounds",
        NOTIF_DAILY_REWARDS = "ln_rewards", NOTIF_CONSTRUCTION = "ln_construction",
        NOTIF_EVENT_UPDATES = "n_event_updates", NOTIF_XP_BOOST_ENDS = "ln_xp_boost_ends", NOTIF_ENERGY = "ln_energy", NOTIF_ARENAS = "n_ruzori_updates";

    static string DEFAULT_TITLE => "LocalNotifications.Default.Title".Translate();

    bool DidAskUserForNotification => false;
    bool AreNotificationsAllowed => false;

    /// A player who has put it off is asked again from time to time.
    bool ShouldRequestNotificationsPeriodically { get => false; set { } }

    /// They can come at all, and the player hasn't turned off this kind.
    bool AllowLocalNotification(string key) => false;

    void AskUserPermissions(Action? afterApproval, bool forced) { }

    /// The one that has called the player back.
    DeviceNotification? GetLastUsedNotification() => null;

    void ClearNotifications() { }

    /// Takes away those that are still seen on the desktop.
    void ClearDisplayedNotifications() { }

    /// One that is due within a minute is withdrawn.
    void RegisterNotification(string text, long secondsFromNow, string settingsKey, string identifier, string title, bool bypassSettings = false);
    void ClearNotification(string settingsKey, string identifier);

    /// Null for one that nobody waits for. An earlier run of the game may have registered it.
    long? SecondsUntilNotification(string settingsKey, string identifier) => null;

    /// The reminders for players who stay away.
    void UpdatePlayerGeneralNotification();
}

/// Its number, and the settings key under which it was registered.
public sealed record DeviceNotification(string Id, string Url);
