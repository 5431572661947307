namespace Game.CloudSaves.Linking;

/// The state of the connection to a platform account. errorMessage is shown to the player, and empty while connected.
public sealed record CloudSyncStateChangedArgs(
    CloudSyncConnectionState connectionState, string errorMessage = "", bool didSwitchAccounts = false, bool didSwitchToSaveOwner = false);

public enum CloudSyncConnectionState { NotConnected, AlreadyConnected, JustBecameConnected }

public readonly record struct CloudSyncStateChangedSignal(bool isSyncEnabled);
