using Game.Saves;

namespace Game.CloudSaves.Linking;

/// What the connect button and the profile's cloud row show and do.
public interface ICloudConnectionViewModel
{
    /// The first who listens is told at once how things stand.
    event Action<CloudSyncStateChangedArgs>? OnRefreshRequired;
    event Action<ConflictResolutionArgs>? OnConflictResolutionRequired;
    event Action<bool>? OnToggleConnectingDialog;

    string ConnectionStatusText { get; }
    string ConnectButtonText { get; }
    bool IsConnectButtonInteractable { get; }
    bool IsConnectedToTheInternet { get; }
    bool IsProviderAuthenticated { get; }

    void HandleClick(bool shouldTryRelinkingOnFailure, bool shouldSignInToExistingOnConflict);
}

public sealed record ConflictResolutionArgs(PlayerSaveData localSaveData, PlayerSaveData cloudSaveData);
