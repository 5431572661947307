namespace Game.Cloud;

/// The values that the server can configure. Defaults apply until they are fetched, or if that fails.
public interface IFirebaseRemoteConfigManager
{
    RemoteValuesState State { get; }
    bool AllowFetched { get; }
    ISystemValues SystemValues { get; }
    IABTests ABTests { get; }

    /// Calls the action once the server's configuration values are fetched. Does nothing if they already are.
    void ApplyWhenFetched(Action<ISystemValues> onFetchedValues);
}

public enum RemoteValuesState { Init, Success, Failed }

/// Fired when fetching the remote config has ended, whether it succeeded or not.
public readonly record struct ValuesFetchedSignal;
