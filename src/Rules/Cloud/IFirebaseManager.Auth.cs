using Game.Players;

namespace Game.Cloud;

public partial interface IFirebaseManager
{
    /// All calls that need a login wait until this has succeeded.
    Task<(bool success, bool isBetaUpgrade)> Login(IPlayer player);
    bool IsUserLoggedInWithProvider(string provider);
    Task<bool> UnlinkCloudProvider(string providerId);
    Task<Dictionary<string, bool>> UnlinkAllCloudProviders();
    Task<bool> ReloadCurrentUser();
    /// Signs the former user in again, after a change of accounts.
    Task<bool> ReturnToPreviousUser();
    /// Deletes everything that the backend keeps of the user. False if the backend couldn't be reached.
    Task<bool> DeleteAccount();
}
