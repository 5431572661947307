namespace Game.Cloud;

/// The values that the server may set. Each has a default, which holds until they are fetched, and when that fails.
public interface IFirebaseRemoteConfigManager
{
    RemoteValuesState State { get; }
    bool AllowFetched { get; }
    ISystemValues SystemValues { get; }
    IABTests ABTests { get; }

    /// The action runs when the values are fetched. After the fetch it is never called.
    void ApplyWhenFetched(Action<ISystemValues> onFetchedValues);
}

public enum RemoteValuesState { Init, Success, Failed }

/// The fetch has ended, with or without values.
public readonly record struct ValuesFetchedSignal;
