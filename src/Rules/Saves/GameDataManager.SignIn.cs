/*
 * Stores two device settings: the chosen sign-in method and a number of failed attempts. The
 * method has three states in one key: a missing key is Unknown, 0 is NoPlatformCloud and 1 is
 * PlatformCloud.
 */
using Infrastructure.Device;

namespace Game.Saves;

/// The part with the sign-in settings of this device.
public sealed partial class GameDataManager
{
    const string AUTO_SIGN_IN_KEY = "autosignin", AUTO_SIGN_IN_FAILED_NUM = "autosigninfailed";

    public enum SignInMethods { Unknown, NoPlatformCloud, PlatformCloud }

    public static SignInMethods SignInStatus
    {
        // The key is looked up first, because a bool alone can't tell a missing choice from
        // NoPlatformCloud.
        get => !DeviceSettings.Store.Has(AUTO_SIGN_IN_KEY) ? SignInMethods.Unknown
            : PlayerPrefsHelper.GetBool(AUTO_SIGN_IN_KEY) ? SignInMethods.PlatformCloud : SignInMethods.NoPlatformCloud;
        set
        {
            if (value == SignInMethods.Unknown) DeviceSettings.Store.Delete(AUTO_SIGN_IN_KEY);
            else DeviceSettings.Store.SetInt(AUTO_SIGN_IN_KEY, value == SignInMethods.PlatformCloud ? 1 : 0);
            DeviceSettings.Store.Save();
        }
    }

    public static int SignInFailedAttempts
    {
        get => PlayerPrefsHelper.GetInt(AUTO_SIGN_IN_FAILED_NUM);
        set => PlayerPrefsHelper.SetInt(AUTO_SIGN_IN_FAILED_NUM, value);
    }
}
