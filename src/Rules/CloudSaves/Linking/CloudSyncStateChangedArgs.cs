namespace Game.CloudSaves.Linking;

/// The error is a text for the player, and empty while connected.
public sealed record CloudSyncStateChangedArgs(
    CloudSyncConnectionState connectionState, string errorMessage = "", bool didSwitchAccounts = false, bool didSwitchToSaveOwner = false);

public enum CloudSyncConnectionState { NotConnected, AlreadyConnected, JustBecameConnected }

public readonly record struct CloudSyncStateChangedSignal(bool isSyncEnabled);
