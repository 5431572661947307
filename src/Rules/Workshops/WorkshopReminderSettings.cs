namespace Game.Workshops;

/// The player's setting for the notifications of all workshops and the training grounds, which share one.
static class WorkshopReminderSettings
{
    public const string SettingsKey = Notifications.IDeviceNotificationsHelper.NOTIF_HEROES_TRAINING;
}
