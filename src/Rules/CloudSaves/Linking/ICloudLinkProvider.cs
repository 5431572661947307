namespace Game.CloudSaves.Linking;

/// Whether the kingdom is tied to a platform account. Nothing here throws.
public interface ICloudLinkProvider
{
    /// Whenever a listener is added, all listeners get the present state.
    event Action<CloudSyncStateChangedArgs>? OnCloudSyncStateChanged;

    string? SocialName { get; }
    bool IsCloudSyncEnabled { get; }
    bool IsProviderAuthenticated { get; }

    /// Always ends with an event. With isSilent it uses the last name, and asks nothing.
    Task Connect(bool shouldTryRelinkingOnFailure, bool shouldSignInToExistingOnConflict, bool isSilent = false);
    Task Disconnect();
    /// Looks whether the link was changed elsewhere, and announces it.
    Task RefreshLinkState();
    /// Announces the present state again.
    void AnnounceState();
}

/// Lets the player choose one of the names or write a new one. Null: the player has cancelled.
public interface IPlatformAccountPrompt
{
    Task<string?> Pick(IReadOnlyList<string> knownNames);
    Task<string?> AskForPassword(string name, bool wasWrong);
    /// Asks whether the player means this new name, or has mistyped one.
    Task<bool> AskForNewKingdom(string name);
}
