using Infrastructure.Values;

namespace Infrastructure.Device;

/// Settings of this device. In memory only, until the program opens their file.
public static class DeviceSettings
{
    static readonly OverridableValue<SettingsStore> stores = new(new SettingsStore());

    public static SettingsStore Store => stores.Current;

    public static void Open(string path) => stores.Default = new(path);

    /// Uses other settings until the returned scope is disposed, for tests.
    public static OverridableValue<SettingsStore>.Scope Replace(SettingsStore store) => stores.Replace(store);
}
