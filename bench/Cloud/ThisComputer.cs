using Infrastructure.Cloud;
using Infrastructure.Device;

static class ThisComputer
{
    /// The given one, else who was signed in here last.
    public static string User(string userId) =>
        userId != "" ? userId : new SettingsStore(Path.Combine(VududuzAndroidUtils.FilesDirPath, "settings.json")).GetString(ISaveOwners.LastUserSetting);
}
