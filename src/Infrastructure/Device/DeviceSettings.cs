using Infrastructure.Values;

namespace Infrastructure.Device;

/// The settings of this device. They live in memory until the program opens their file.
public static class DeviceSettings
{
    static readonly OverridableValue<SettingsStore> stores = new(new SettingsStore());

    public static SettingsStore Store => stores.Current;

    public static void Open(string path) => stores.Usual = new(path);

    /// Settings of its own for a stretch of code, such as a test.
    public static OverridableValue<SettingsStore>.Scope Replace(SettingsStore store) => stores.Replace(store);
}
