using Game.Saves;

namespace Game.CloudSaves.Linking;

/// The state and the actions of the button that connects to the cloud, and of the cloud settings in the profile.
public interface ICloudConnectionViewModel
{
    /// Raised when the connection to the cloud saves has changed. The first listener receives the current state immediately.
    event Action<CloudSyncStateChangedArgs>? OnRefreshRequired;
    event Action<ConflictResolutionArgs>? OnConflictResolutionRequired;
    event Action<bool>? OnToggleConnectingDialog;
    /// Raised when the player clicks the button while an account is linked for cloud saves. If he confirms, the view calls Disconnect.
    event Action? OnDisconnectQuestion;

    string ConnectionStatusText { get; }
    string ConnectButtonText { get; }
    bool IsConnectButtonInteractable { get; }
    bool IsConnectedToTheInternet { get; }
    bool IsProviderAuthenticated { get; }
    /// The name of the account that is linked for cloud saves. Null if none is linked.
    string? LinkedName { get; }

    void HandleClick(bool shouldTryRelinkingOnFailure, bool shouldSignInToExistingOnConflict);
    /// Links the account for cloud saves that was used last, without asking the player.
    void ConnectSilently();
    void Disconnect();

    /// Called at the start of the game for a save that was begun while the account couldn't be reached. If the account has its own save, the player must
    /// choose one of them. True if the local save must still be compared with the cloud save.
    Task<bool> ResolveStartupConflict();
    /// Called if the cloud save of the linked account can't be reached at the start. If the local save doesn't belong to that account, it isn't uploaded, and
    /// the player chooses between the two saves at a later start.
    void PostponeStartupConflict();
    /// Called before the account is deleted. True if the player must still choose between its save and the local one; he is asked again then.
    Task<bool> ReopenPostponedConflict();
}

public sealed record ConflictResolutionArgs(PlayerSaveData localSaveData, PlayerSaveData cloudSaveData);
