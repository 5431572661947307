/*
 * Reads and writes small settings in the store of this device and provides an id that is tied to
 * the machine name. The setters turn their value into text and pass it to Set, which saves the
 * store on each call. DeviceGuid writes both of its keys before a single save and then reports a
 * replaced id.
 */
using System.Globalization;
using Game.Analytics;
using Infrastructure.Device;
using Infrastructure.Diagnostics;
using Infrastructure.Wiring;

namespace Game.Saves;

/// Settings of this device that aren't part of the player's save.
public static class PlayerPrefsHelper
{
    const string DEVICE_GUID_KEY = "DeviceGuid", DEVICE_GUID_MODEL_KEY = "DeviceGuidModel";

    /// Identifies this device in saves. A new id is created if the settings were copied from another device.
    public static string DeviceGuid
    {
        get
        {
            var (known, model) = (Store.GetString(DEVICE_GUID_KEY), Store.GetString(DEVICE_GUID_MODEL_KEY));
            var present = Environment.MachineName;
            if (known != "" && model == present) return known;
            // An id stored without a machine name is kept and bound to this machine. Id A stored
            // for PC1 is replaced when read on PC2.
            var guid = known != "" && model == "" ? known : Guid.NewGuid().ToString();
            Store.SetString(DEVICE_GUID_KEY, guid);
            Store.SetString(DEVICE_GUID_MODEL_KEY, present);
            Store.Save();
            // A first id replaces nothing, so it isn't reported.
            if (known != "" && guid != known) ReportMove(model, present, known, guid);
            return guid;
        }
    }

    static SettingsStore Store => DeviceSettings.Store;

    /// <summary>
    /// A stored number other than 1 reads as false, whatever the default.
    /// </summary>
    public static bool GetBool(string key, bool defaultValue = false) => Store.GetInt(key, defaultValue ? 1 : 0) == 1;
    public static int GetInt(string key, int defaultValue = 0) => Store.GetInt(key, defaultValue);
    /// <summary>
    /// Text that isn't a number gives the default too: "12x" with default 5 returns 5.
    /// </summary>
    public static long GetLong(string key, long defaultValue = 0) =>
        long.TryParse(Store.GetString(key), CultureInfo.InvariantCulture, out var number) ? number : defaultValue;

    public static void SetBool(string key, bool valueToSet) => Set(key, valueToSet ? "1" : "0");
    public static void SetInt(string key, int value) => SetLong(key, value);
    public static void SetLong(string key, long value) => Set(key, value.ToString(CultureInfo.InvariantCulture));

    static void Set(string key, string value)
    {
        Store.SetString(key, value);
        Store.Save();
    }

    static void ReportMove(string oldModel, string newModel, string oldGuid, string newGuid)
    {
        BugsnagWrapper.Breadcrumb($"<DeviceMultiSync> DeviceGuid regenerated: model changed {oldModel} -> {newModel} oldGuid={oldGuid} newGuid={newGuid}");
        try
        {
            // Without an analytics manager the event is skipped, leaving just the breadcrumb.
            ProjectServicesLocator.TryLocate<IAnalyticsManager>()?.Report("DeviceGuidRegenerated",
                ("oldModel", oldModel), ("newModel", newModel), ("oldDeviceGuid", oldGuid), ("newDeviceGuid", newGuid));
        }
        catch (Exception e) { BugsnagWrapper.Breadcrumb($"<DeviceMultiSync> DeviceGuidRegenerated not reported: {e.Message}"); }
    }
}
