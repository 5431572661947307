namespace Game.Workshops;

/// The player has one setting for the notifications of all workshops and the training grounds.
static class WorkshopReminderSettings
{
    public const string SettingsKey = Notifications.IDeviceNotificationsHelper.NOTIF_HEROES_TRAINING;
}
