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

/// Decides which reminders reach the player's desktop. What he has switched off is asked when they are due, so a switch counts at once, both ways.
public sealed partial class DeviceNotificationsHelper(
    ReminderScheduler reminders, ITimeProvider clock, IAnalyticsManager analytics, IProjectContextSignalBus signals, IDesktopNotifications? desktop = null)
    : SignalListenerService, IDeviceNotificationsHelper
{
    const string NotificationsKey = "NotificationsStatus", NotificationsPeriodicallyKey = "NotificationsPeriodically";
    const int MostAtOnce = 3;

    readonly SettingsStore settings = DeviceSettings.Store;
    (int Id, string SettingsKey)[] shown = [];
    DeviceNotification? lastUsed;

    enum NotificationsStatus { DidntAsk, Allowed, Denied }

    public bool DidAskUserForNotification => Status != NotificationsStatus.DidntAsk;
    public bool AreNotificationsAllowed => Status == NotificationsStatus.Allowed;

    public bool ShouldRequestNotificationsPeriodically
    {
        get => settings.GetInt(NotificationsPeriodicallyKey) != 0;
        set => Keep(NotificationsPeriodicallyKey, value ? 1 : 0);
    }

    NotificationsStatus Status
    {
        get => (NotificationsStatus)settings.GetInt(NotificationsKey);
        set => Keep(NotificationsKey, (int)value);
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

    /// Rounded up, so that a reminder that is registered anew with these seconds comes at the same moment.
    public long? SecondsUntilNotification(string settingsKey, string identifier)
        => (reminders.DueTimeOf(IdOf(settingsKey + identifier)) - clock.Now.toTimestamp() + 999) / 1000;

    public void RegisterNotification(string text, long secondsFromNow, string settingsKey, string identifier, string title, bool bypassSettings)
    {
        if (secondsFromNow < MIN_SECONDS_TO_ALLOW_NOTIFICATION)
        {
            ClearNotification(settingsKey, identifier);
            return;
        }

        // All work ends at a whole second, and withdraws a reminder that hasn't come by then.
        // In the night in which the clocks change it takes no longer, either.
        var due = clock.Now.ToUniversalTime().AddSeconds(secondsFromNow).toRoundedTimestamp();
        reminders.Schedule(new(IdOf(settingsKey + identifier), due, settingsKey, bypassSettings, Plain(title), Plain(text)));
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

    /// The same in every run, unlike the system's own: a later run replaces by it what an earlier one has registered.
    static int IdOf(string key)
    {
        var hash = 2166136261;
        foreach (var letter in key) hash = (hash ^ letter) * 16777619;
        return (int)hash;
    }

    /// Desktops need no permission: where there is a service for notifications, it shows what it gets.
    async Task Request(Action? afterApproval)
    {
        if (Status == NotificationsStatus.Denied) return;
        var isThere = desktop is not null && await desktop.IsThere();
        BugsnagWrapper.Breadcrumb($"Notification service: {isThere}");
        Status = isThere ? NotificationsStatus.Allowed : NotificationsStatus.DidntAsk;
        if (!isThere)
        {
            signals.TryFire(new PlayerSettingChangedSignal(NotificationsKey));      // the settings may show them as switched on by now
            return;
        }
        analytics.ReportPushNotificationAskResponse(true);
        afterApproval?.Invoke();
    }

    /// Shows what is due. When the machine has slept for long, only the newest reminder.
    void Show(IReadOnlyList<Reminder> due)
    {
        Reminder[] wanted = [.. due.Where(one => one.BypassesSettings || AllowLocalNotification(one.SettingsKey)).TakeLast(MostAtOnce)];
        if (desktop is null || wanted.Length == 0) return;
        shown = [.. shown, .. wanted.Select(one => (one.Id, one.SettingsKey))];
        foreach (var one in wanted) Show(one).Forget();
    }

    /// When the service is gone, the next start looks for it again.
    async Task Show(Reminder one)
    {
        if (!await desktop!.TryShow(one.Id, one.Title, one.Text)) Status = NotificationsStatus.DidntAsk;
    }

    void Remember(int id) => lastUsed = new($"{id}", Array.Find(shown, one => one.Id == id).SettingsKey ?? "");

    void Keep(string key, int value)
    {
        settings.SetInt(key, value);
        settings.Save();
    }

    /// Removes tags and pictures, which only the game itself can draw.
    static string Plain(string text) => Tag.Replace(text, tag => tag.Value == "<<" ? "<" : "").Trim();

    [GeneratedRegex("<<|<[^<>]*>")]
    static partial Regex Tag { get; }
}
