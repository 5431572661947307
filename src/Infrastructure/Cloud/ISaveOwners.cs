using Infrastructure.Device;
using Infrastructure.Wiring;

namespace Infrastructure.Cloud;

/// The users to whom the save on this device belongs.
public interface ISaveOwners
{
    /// The device setting that names who was signed in last.
    const string LastUserSetting = "userid";

    /// The device setting that names whose account was last to be deleted. Perhaps it is gone, and nobody has heard the answer.
    const string DeletedUserSetting = "DeletedUser";

    /// The device setting that names who has signed in by a name. Until it is decided that the game goes on with them, they aren't the last user.
    const string GuestSetting = "GuestUser";

    /// The device setting with the name that led to the kingdom, until the server lost it and the player has been told.
    const string LostNameSetting = "LostName";

    /// Null before the services are there, and for a save that nobody owns yet.
    static string? LastOf(Container game) => game.TryGet<ISaveOwners>()?.GetProtectedOwnerUids().LastOrDefault();

    static void NoteDeletion(string userId)
    {
        DeviceSettings.Store.SetString(DeletedUserSetting, userId);
        DeviceSettings.Store.SaveNow();
    }

    /// The oldest first.
    IReadOnlyList<string> GetProtectedOwnerUids();
}
