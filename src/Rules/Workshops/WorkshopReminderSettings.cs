namespace Game.Workshops;

/// The player turns the reminders of all workshops and of the training grounds on and off as one.
static class WorkshopReminderSettings
{
    public const string SettingsKey = Notifications.IDeviceNotificationsHelper.NOTIF_HEROES_TRAINING;
}
