namespace Infrastructure.Cloud;

/// The users to whom the save on this device belongs.
public interface ISaveOwners
{
    /// The device setting that names who was signed in last.
    const string LastUserSetting = "userid";

    /// The oldest first.
    IReadOnlyList<string> GetProtectedOwnerUids();
}
