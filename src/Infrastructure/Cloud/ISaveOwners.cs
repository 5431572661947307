using Infrastructure.Device;
using Infrastructure.Wiring;

namespace Infrastructure.Cloud;

/// The users who own the save on this device.
public interface ISaveOwners
{
    /// The device setting with the id of the last user.
    const string LastUserSetting = "userid";

    /// The device setting with the id of the account whose deletion was requested. Kept because the server may have deleted the account even if its answer
    /// was lost.
    const string DeletedUserSetting = "DeletedUser";

    /// The device setting with the id of a user who has signed in by name, but hasn't yet decided whether to continue with the save on this device or with
    /// that of his account.
    const string GuestSetting = "GuestUser";

    /// The device setting with the player's account name, if the server has lost the link between this name and his save. Deleted once the player has been
    /// told.
    const string LostNameSetting = "LostName";

    /// The id of the user who owned the save on this device last. Null if the save has no owner, or if the services don't exist yet.
    static string? LastOf(Container container) => container.TryGet<ISaveOwners>()?.GetProtectedOwnerUids().LastOrDefault();

    static void NoteDeletion(string userId)
    {
        DeviceSettings.Store.SetString(DeletedUserSetting, userId);
        DeviceSettings.Store.SaveNow();
    }

    /// The ids of all users who own the save on this device, oldest first. Empty if saves aren't protected from other users.
    IReadOnlyList<string> GetProtectedOwnerUids();
}
