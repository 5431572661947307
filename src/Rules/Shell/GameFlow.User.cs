using Infrastructure.Cloud;
using Infrastructure.Device;

namespace Game.Shell;

/// The part that remembers the last user who was signed in on this device.
public sealed partial class GameFlow
{
    public const string LocalUserId = "localuserid";

    public static string userIdFromPrefs
    {
        get => DeviceSettings.Store.GetString(ISaveOwners.LastUserSetting, LocalUserId);
        set
        {
            if (value == userIdFromPrefs) return;
            DeviceSettings.Store.SetString(ISaveOwners.LastUserSetting, value);
            DeviceSettings.Store.SaveNow();
        }
    }

    public static void ClearUserID()
    {
        DeviceSettings.Store.Delete(ISaveOwners.LastUserSetting);
        DeviceSettings.Store.SaveNow();
    }
}
