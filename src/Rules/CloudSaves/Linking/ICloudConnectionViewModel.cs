using Game.Saves;

namespace Game.CloudSaves.Linking;

/// What the connect button and the profile's cloud row show and do.
public interface ICloudConnectionViewModel
{
    /// The first who listens is told at once how things stand.
    event Action<CloudSyncStateChangedArgs>? OnRefreshRequired;
    event Action<ConflictResolutionArgs>? OnConflictResolutionRequired;
    event Action<bool>? OnToggleConnectingDialog;
    /// A click while connected: the view asks, and calls Disconnect on a yes.
    event Action? OnDisconnectQuestion;

    string ConnectionStatusText { get; }
    string ConnectButtonText { get; }
    bool IsConnectButtonInteractable { get; }
    bool IsConnectedToTheInternet { get; }
    bool IsProviderAuthenticated { get; }
    /// Null while not connected.
    string? LinkedName { get; }

    void HandleClick(bool shouldTryRelinkingOnFailure, bool shouldSignInToExistingOnConflict);
    /// Under the name that was used last, without a question.
    void ConnectByItself();
    void Disconnect();
}

public sealed record ConflictResolutionArgs(PlayerSaveData localSaveData, PlayerSaveData cloudSaveData);
