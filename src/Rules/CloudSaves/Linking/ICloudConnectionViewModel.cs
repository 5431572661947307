using Game.Saves;

namespace Game.CloudSaves.Linking;

/// What the connect button and the profile's cloud row show and do.
public interface ICloudConnectionViewModel
{
    /// The first listener gets the present state at once.
    event Action<CloudSyncStateChangedArgs>? OnRefreshRequired;
    event Action<ConflictResolutionArgs>? OnConflictResolutionRequired;
    event Action<bool>? OnToggleConnectingDialog;
    /// Comes after a click while connected. If the player agrees, the view calls Disconnect.
    event Action? OnDisconnectQuestion;

    string ConnectionStatusText { get; }
    string ConnectButtonText { get; }
    bool IsConnectButtonInteractable { get; }
    bool IsConnectedToTheInternet { get; }
    bool IsProviderAuthenticated { get; }
    /// Null while not connected.
    string? LinkedName { get; }

    void HandleClick(bool shouldTryRelinkingOnFailure, bool shouldSignInToExistingOnConflict);
    /// Connects with the name that was used last, without asking the player.
    void ConnectSilently();
    void Disconnect();

    /// At the start: a kingdom that was begun while the account could not be reached is no later state of the account's own.
    /// Where both have been played, the player is asked which one stays. False if nothing is left to compare.
    Task<bool> ResolveStartupConflict();
    /// For a start that could not ask the account: such a kingdom stays apart from it until the next one.
    void PostponeStartupConflict();
    /// Before the account is deleted: true if a kingdom still waits there for that question. Then it is asked again.
    Task<bool> ReopenPostponedConflict();
}

public sealed record ConflictResolutionArgs(PlayerSaveData localSaveData, PlayerSaveData cloudSaveData);
