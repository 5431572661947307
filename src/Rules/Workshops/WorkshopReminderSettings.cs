namespace Game.Workshops;

/// The player's setting for notifications about jobs and training. All workshops and the training grounds share it.
static class WorkshopReminderSettings
{
    public const string SettingsKey = Notifications.IDeviceNotificationsHelper.NOTIF_HEROES_TRAINING;
}
