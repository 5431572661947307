namespace Game.CloudSaves.Linking;

/// Whether the kingdom is tied to a platform account. Nothing here throws.
public interface ICloudLinkProvider
{
    /// Whenever somebody begins to listen, all hear how things stand.
    event Action<CloudSyncStateChangedArgs>? OnCloudSyncStateChanged;

    string? SocialName { get; }
    bool IsCloudSyncEnabled { get; }
    bool IsProviderAuthenticated { get; }

    /// Always ends with an event. A silent one takes the name that was used last and asks nothing.
    Task Connect(bool shouldTryRelinkingOnFailure, bool shouldSignInToExistingOnConflict, bool isSilent = false);
    Task Disconnect();
    /// Tells of a change that was made elsewhere.
    Task RefreshLinkState();
    /// Tells again how things stand.
    void AnnounceState();
}

/// Lets the player choose one of the names or write a new one. Null: the player has cancelled.
public interface IPlatformNamePicker
{
    Task<string?> Pick(IReadOnlyList<string> knownNames);
    Task<string?> AskForPassword(string name, bool wasWrong);
    /// Nobody has this name yet: perhaps it is mistyped.
    Task<bool> AskForNewKingdom(string name);
}
