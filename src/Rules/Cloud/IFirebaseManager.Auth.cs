using Game.Players;

namespace Game.Cloud;

public partial interface IFirebaseManager
{
    /// Every other call waits for its success.
    Task<(bool success, bool isBetaUpgrade)> Login(IPlayer player);
    bool IsUserLoggedInWithProvider(string provider);
    Task<bool> UnlinkCloudProvider(string providerId);
    Task<Dictionary<string, bool>> UnlinkAllCloudProviders();
    Task<bool> ReloadCurrentUser();
    /// Takes a change of accounts back.
    Task<bool> ReturnToPreviousUser();
    /// All that the backend holds of the user goes. False when it could not be told.
    Task<bool> DeleteAccount();
}
