using Infrastructure.Device;
using Infrastructure.Signals;

namespace Game.Settings;

/// The player's settings on this device. Changes are saved immediately and announced by a signal.
public sealed class PlayerSettings(IProjectContextSignalBus signals, Application application)
{
    public static readonly Setting Music = Setting.Switch("allowMusic"), Sounds = Setting.Switch("allowSFX");
    public static readonly Setting ShowChatPreview = Setting.Switch("showChatPreview");

    /// The chat that the kingdom's chat button opens: 0 for the last one used, 1 for the chat of all players, 2 for that of the guild.
    public static readonly Setting DefaultChat = new("defaultChat", Values: [0, 1, 2], Default: 1);
    public static readonly Setting FrameRate = new("fpsSettings", Values: [30, 60, 120], Default: 60);
    public static readonly Setting Walkers = new("empireMaxWanderingCharacters", Values: [0, 10, 20, 40], Default: 40);

    public void Set(Setting setting, int value)
    {
        DeviceSettings.Store.SetInt(setting.Key, value);
        DeviceSettings.Store.Save();
        if (setting == FrameRate) UpdateFramerate();
        signals.TryFire(new PlayerSettingChangedSignal(setting.Key));
    }

    /// Selects the next value. After the last one, starts again with the first.
    public void Cycle(Setting setting) => Set(setting, setting.Values[(Array.IndexOf(setting.Values, setting.Value) + 1) % setting.Values.Length]);

    public void UpdateFramerate() => application.FrameRate = FrameRate.Value;
}
