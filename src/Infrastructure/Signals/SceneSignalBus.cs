namespace Infrastructure.Signals;

public class SceneSignalBus : ISceneContextSignalBus
{
    readonly Dictionary<Type, Delegate[]> subscriptions = [];     // arrays are replaced, never changed, so that a running Fire keeps its own

    /// The number of listeners of all signals, for finding leaks.
    public int ListenerCount => subscriptions.Values.Sum(listeners => listeners.Length);

    public Delegate[]? ListenersTo(Type signal) => subscriptions.GetValueOrDefault(signal);

    public void Subscribe(Type signal, Delegate listener) => subscriptions[signal] = [.. ListenersTo(signal) ?? [], listener];

    public void TryUnsubscribe(Type signal, Delegate listener)
    {
        var listeners = ListenersTo(signal) ?? [];
        var index = Array.IndexOf(listeners, listener);
        if (index >= 0) subscriptions[signal] = [.. listeners[..index], .. listeners[(index + 1)..]];
    }
}
