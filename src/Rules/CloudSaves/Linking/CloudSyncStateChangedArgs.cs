namespace Game.CloudSaves.Linking;

/// The state of the connection to the account under which the game is saved in the cloud. errorMessage is shown to the player, and empty while connected.
public sealed record CloudSyncStateChangedArgs(
    CloudSyncConnectionState connectionState, string errorMessage = "", bool didSwitchAccounts = false, bool didSwitchToSaveOwner = false);

public enum CloudSyncConnectionState { NotConnected, AlreadyConnected, JustBecameConnected }

public readonly record struct CloudSyncStateChangedSignal(bool isSyncEnabled);
