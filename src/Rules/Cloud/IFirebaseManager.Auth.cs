using Game.Players;

namespace Game.Cloud;

public partial interface IFirebaseManager
{
    /// Logs the player in. All calls that need a login wait for this. isBetaUpgrade is true if the server reports that the account comes from a beta version.
    Task<(bool success, bool isBetaUpgrade)> Login(IPlayer player);
    bool IsUserLoggedInWithProvider(string provider);
    Task<bool> UnlinkCloudProvider(string providerId);
    Task<Dictionary<string, bool>> UnlinkAllCloudProviders();
    Task<bool> ReloadCurrentUser();
    /// Signs the previous user in again after switching accounts. False if that failed.
    Task<bool> ReturnToPreviousUser();
    /// Deletes all data that the backend has about the user. False if the backend couldn't be reached.
    Task<bool> DeleteAccount();
}
