using Infrastructure.Device;

namespace Game.Settings;

/// A setting with a fixed set of values, saved on this device.
public sealed record Setting(string Key, int[] Values, int Default)
{
    /// The value of the setting that is stored on this device. If that isn't allowed, the default value.
    public int Value => DeviceSettings.Store.GetInt(Key, Default) is var stored && Values.Contains(stored) ? stored : Default;

    public static Setting Switch(string key, bool isOnAtFirst = true) => new(key, Values: [0, 1], isOnAtFirst ? 1 : 0);
}
