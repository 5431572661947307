namespace Game.CloudSaves.Linking;

/// Links the player's save to a platform account. No method throws.
public interface ICloudLinkProvider
{
    /// Raised with the current state of the link to the platform account. Adding a listener also raises it, for all listeners.
    event Action<CloudSyncStateChangedArgs>? OnCloudSyncStateChanged;

    string? SocialName { get; }
    bool IsCloudSyncEnabled { get; }
    bool IsProviderAuthenticated { get; }

    /// Connects to the platform account. Always raises OnCloudSyncStateChanged at the end. With isSilent, uses the last account without asking the player.
    Task Connect(bool shouldTryRelinkingOnFailure, bool shouldSignInToExistingOnConflict, bool isSilent = false);
    Task Disconnect();
    /// Checks whether the link between the save and a platform account was changed on another device, and raises OnCloudSyncStateChanged.
    Task RefreshLinkState();
    /// Raises OnCloudSyncStateChanged with the current state of the link between the save and a platform account.
    void AnnounceState();
}

/// Lets the player select a known account name or enter a new one. Null if he cancels.
public interface IPlatformAccountPrompt
{
    Task<string?> Pick(IReadOnlyList<string> knownNames);
    Task<string?> AskForPassword(string name, bool wasWrong);
    /// Asks the player to confirm an account name that has no save yet, in case he has mistyped a known one. True if he confirms it.
    Task<bool> AskForNewKingdom(string name);
}
