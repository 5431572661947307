namespace Infrastructure.Signals;

public class SceneSignalBus : ISceneContextSignalBus
{
    readonly Dictionary<Type, Delegate[]> subscriptions = [];     // no array ever changes: a running Fire keeps the one it began with

    /// Of all signals together, for those who look for leaks.
    public int ListenerCount => subscriptions.Values.Sum(listeners => listeners.Length);

    public Delegate[]? ListenersTo(Type signal) => subscriptions.GetValueOrDefault(signal);

    public void Subscribe(Type signal, Delegate listener) => subscriptions[signal] = [.. ListenersTo(signal) ?? [], listener];

    public void TryUnsubscribe(Type signal, Delegate listener)
    {
        var listeners = ListenersTo(signal) ?? [];
        var place = Array.IndexOf(listeners, listener);
        if (place >= 0) subscriptions[signal] = [.. listeners[..place], .. listeners[(place + 1)..]];
    }
}
