using Infrastructure.Device;

namespace Game.Settings;

/// One of a few numbers, kept on this device.
public sealed record Setting(string Key, int[] Values, int Default)
{
    /// What is stored but not offered counts as the default.
    public int Value => DeviceSettings.Store.GetInt(Key, Default) is var stored && Values.Contains(stored) ? stored : Default;

    public static Setting Switch(string key, bool isOnAtFirst = true) => new(key, Values: [0, 1], isOnAtFirst ? 1 : 0);
}
