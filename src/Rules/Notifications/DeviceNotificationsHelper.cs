using System.Text.RegularExpressions;
using Game.Analytics;
using Game.Campaign;
using Game.Settings;
using Infrastructure.Clocks;
using Infrastructure.Device;
using Infrastructure.Diagnostics;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using static Game.Wording.GameConsts.NotificationValues;

namespace Game.Notifications;

/// Shows notifications on the desktop. The player's settings are checked when a notification is due, so changes apply immediately.
public sealed partial class DeviceNotificationsHelper(
    ReminderScheduler reminders, ITimeProvider clock, IAnalyticsManager analytics, IProjectContextSignalBus signals, IDesktopNotifications? desktop = null)
    : SignalListenerBase, IDeviceNotificationsHelper
{
    const string NotificationsKey = "NotificationsStatus", NotificationsPeriodicallyKey = "NotificationsPeriodically";
    const int MaxAtOnce = 3;

    readonly SettingsStore settings = DeviceSettings.Store;
    (int Id, string SettingsKey)[] shown = [];
    DeviceNotification? lastUsed;

    enum NotificationsStatus { DidntAsk, Allowed, Denied }

    public bool DidAskUserForNotification => Status != NotificationsStatus.DidntAsk;
    public bool AreNotificationsAllowed => Status == NotificationsStatus.Allowed;

    public bool ShouldRequestNotificationsPeriodically
    {
        get => settings.GetInt(NotificationsPeriodicallyKey) != 0;
        set => SaveSetting(NotificationsPeriodicallyKey, value ? 1 : 0);
    }

    NotificationsStatus Status
    {
        get => (NotificationsStatus)settings.GetInt(NotificationsKey);
        set => SaveSetting(NotificationsKey, (int)value);
    }

    public override void Initialize()
    {
        listening.To(() => reminders.RemindersDue += Show, () => reminders.RemindersDue -= Show);
        if (desktop is not null) listening.To(() => desktop.Clicked += Remember, () => desktop.Clicked -= Remember);
        IDisposable? periodic = null;
        periodic = listening.To<CampaignStageCompletedSignal>(signals, _ =>
        {
            if (DidAskUserForNotification || !ShouldRequestNotificationsPeriodically) return;
            periodic?.Dispose();
            AskUserPermissions(afterApproval: null, forced: false);
        });
    }

    public bool AllowLocalNotification(string key) => AreNotificationsAllowed && settings.GetInt(key, 1) == 1;

    public void AskUserPermissions(Action? afterApproval, bool forced)
    {
        var isFirstTime = !DidAskUserForNotification;
        if (isFirstTime) Status = NotificationsStatus.Allowed;
        if (isFirstTime || forced) Request(afterApproval).Forget();
        else if (AreNotificationsAllowed) afterApproval?.Invoke();
    }

    public DeviceNotification? GetLastUsedNotification() => lastUsed;

    public void ClearNotifications() => reminders.CancelAll();
    public void ClearDisplayedNotifications() => desktop?.Clear().Forget();
    public void ClearNotification(string settingsKey, string identifier) => reminders.Cancel(IdOf(settingsKey + identifier));

    /// The seconds until a notification is shown, or null if it isn't scheduled. Rounded up, so that registering it again with this value doesn't change its
    /// time.
    public long? SecondsUntilNotification(string settingsKey, string identifier)
        => (reminders.DueTimeOf(IdOf(settingsKey + identifier)) - clock.Now.toTimestamp() + 999) / 1000;

    public void RegisterNotification(string text, long secondsFromNow, string settingsKey, string identifier, string title, bool bypassSettings)
    {
        if (secondsFromNow < MIN_SECONDS_TO_ALLOW_NOTIFICATION)
        {
            ClearNotification(settingsKey, identifier);
            return;
        }

        // Due times are rounded to full seconds, so that a notification can be cancelled when the action it is about is completed. Calculated in UTC, so that
        // daylight saving time has no effect.
        var due = clock.Now.ToUniversalTime().AddSeconds(secondsFromNow).toRoundedTimestamp();
        reminders.Schedule(new(IdOf(settingsKey + identifier), due, settingsKey, bypassSettings, RemoveTags(title), RemoveTags(text)));
    }

    public void UpdatePlayerGeneralNotification()
    {
        foreach (var (identifier, name, seconds) in new[]
        {
            (General.First.ID, nameof(General.First), General.First.SECONDS_TO_NOTIFY),
            (General.Second.ID, nameof(General.Second), General.Second.SECONDS_TO_NOTIFY),
            (General.Third.ID, nameof(General.Third), General.Third.SECONDS_TO_NOTIFY),
        })
            RegisterNotification($"LocalNotifications.General.{name}.Message".Translate(), seconds, IDeviceNotificationsHelper.NOTIF_QUEST_PROGRESS, identifier,
                $"LocalNotifications.General.{name}.Title".Translate(), bypassSettings: false);
    }

    /// A hash that is the same in every run, unlike string.GetHashCode, since notifications are replaced by id across runs.
    static int IdOf(string key)
    {
        var hash = 2166136261;
        foreach (var letter in key) hash = (hash ^ letter) * 16777619;
        return (int)hash;
    }

    /// Requests permission for notifications. Desktops need none, so this only checks whether there is a notification service, and calls afterApproval if
    /// there is one.
    async Task Request(Action? afterApproval)
    {
        if (Status == NotificationsStatus.Denied) return;
        var isThere = desktop is not null && await desktop.IsAvailable();
        BugsnagWrapper.Breadcrumb($"Notification service: {isThere}");
        Status = isThere ? NotificationsStatus.Allowed : NotificationsStatus.DidntAsk;
        if (!isThere)
        {
            signals.TryFire(new PlayerSettingChangedSignal(NotificationsKey));      // so that the settings screen is updated
            return;
        }
        analytics.ReportPushNotificationAskResponse(true);
        afterApproval?.Invoke();
    }

    /// Shows the reminders that are due as notifications on the desktop. If there are several because the computer was asleep, only shows the latest one.
    void Show(IReadOnlyList<Reminder> due)
    {
        Reminder[] wanted = [.. due.Where(one => one.BypassesSettings || AllowLocalNotification(one.SettingsKey)).TakeLast(MaxAtOnce)];
        if (desktop is null || wanted.Length == 0) return;
        shown = [.. shown, .. wanted.Select(one => (one.Id, one.SettingsKey))];
        foreach (var one in wanted) Show(one).Forget();
    }

    /// Shows one notification on the desktop. If the system's notification service is no longer available, the next start checks for it again.
    async Task Show(Reminder one)
    {
        if (!await desktop!.TryShow(one.Id, one.Title, one.Text)) Status = NotificationsStatus.DidntAsk;
    }

    void Remember(int id) => lastUsed = new($"{id}", Array.Find(shown, one => one.Id == id).SettingsKey ?? "");

    void SaveSetting(string key, int value)
    {
        settings.SetInt(key, value);
        settings.Save();
    }

    /// Removes markup from a notification's text, since only the game itself can display it.
    static string RemoveTags(string text) => Tag.Replace(text, tag => tag.Value == "<<" ? "<" : "").Trim();

    [GeneratedRegex("<<|<[^<>]*>")]
    static partial Regex Tag { get; }
}
