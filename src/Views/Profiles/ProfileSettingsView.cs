using Engine;
using Engine.Input;
using Engine.Typography;
using Game.Cloud;
using Game.Kit;
using Game.Languages;
using Game.Notifications;
using Game.Settings;
using Infrastructure.Device;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Profiles;

/// The page with the settings. Changes are applied immediately.
public sealed class ProfileSettingsView : Component
{
    [Inject] readonly PlayerSettings settings = null!;
    [Inject] readonly Application application = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;
    [Inject] readonly IDeviceNotificationsHelper reminders = null!;
    [Inject] readonly IFirebaseManager backend = null!;

    public required Toggle screenToggle { get; init; }
    public required Toggle chatToggle { get; init; }

    /// Buttons that show the value of a setting and switch to the next one. `Names` replaces the number by a text.
    public required (Setting Setting, string[]? Names, ActionButton Button)[] choices { get; init; }
    public required ActionButton languageButton { get; init; }

    /// The toggles for the types of reminders, with the keys of their settings. Empty on systems on which the game can't show notifications.
    public required (string Key, Toggle Toggle)[] reminderToggles { get; init; }
    public required Label? remindersText { get; init; }

    protected override void OnCreate()
    {
        screenToggle.Changed += isFull => application.IsFullScreen = isFull;
        chatToggle.Changed += isOn => settings.Set(PlayerSettings.ShowChatPreview, isOn ? 1 : 0);
        foreach (var (setting, _, button) in choices) button.Clicked += () => settings.Cycle(setting);
        foreach (var (key, toggle) in reminderToggles) toggle.Changed += isAllowed => AllowReminders(key, isAllowed);
        languageButton.Clicked += signals.TryFireEmpty<ChooseLanguageSignal>;
    }

    protected override void OnEnable()
    {
        ListenWhileOn<PlayerSettingChangedSignal>(Refresh);
        ListenWhileOn<LanguageChangedSignal>(Refresh);
        Refresh();
        _ = Run(AskAboutArenas);
    }

    /// Asks the server whether the player wants notifications about the arenas, and updates the setting on this device.
    async Task AskAboutArenas(CancellationToken token)
    {
        var key = IDeviceNotificationsHelper.NOTIF_ARENAS;
        var isAllowed = Setting.Switch(IDeviceNotificationsHelper.NOTIF_ARENAS).Value == 1;
        if (await backend.GetPlayerPref(key, isAllowed) is var wanted && wanted != isAllowed && !token.IsCancellationRequested)
            settings.Set(Setting.Switch(key), wanted ? 1 : 0);
    }

    void Refresh()
    {
        screenToggle.SetQuietly(application.IsFullScreen);
        chatToggle.SetQuietly(PlayerSettings.ShowChatPreview.Value == 1);
        foreach (var (setting, names, button) in choices) button.Text = names?[Array.IndexOf(setting.Values, setting.Value)].Translate() ?? $"{setting.Value}";
        languageButton.Text = Texts.Language.GetOwnName();
        foreach (var (key, toggle) in reminderToggles) toggle.SetQuietly(reminders.AllowLocalNotification(key));
        if (remindersText is not null)
            remindersText.Text = (reminders.AreNotificationsAllowed ? "profile.reminders.hint" : "profile.reminders.none").Translate();
    }

    /// Changes a reminder setting. Asks for the system's permission if necessary.
    void AllowReminders(string key, bool isAllowed)
    {
        if (isAllowed && !reminders.AreNotificationsAllowed) reminders.AskUserPermissions(Refresh, forced: true);
        settings.Set(Setting.Switch(key), isAllowed ? 1 : 0);
        if (key == IDeviceNotificationsHelper.NOTIF_ARENAS) backend.SetPlayerPref(key, isAllowed);
    }
}
