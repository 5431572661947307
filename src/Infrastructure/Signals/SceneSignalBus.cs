using System.Runtime.ExceptionServices;

namespace Infrastructure.Signals;

public class SceneSignalBus : ISceneContextSignalBus
{
    readonly Dictionary<Type, Delegate[]> subscriptions = [];     // no array ever changes: a running Fire keeps the one it began with

    public void Subscribe<T>(Action<T> listener) => subscriptions[typeof(T)] = (Action<T>[])[.. Listeners<T>() ?? [], listener];

    public void Unsubscribe<T>(Action<T> listener) => TryUnsubscribe(listener);

    public void TryUnsubscribe<T>(Action<T> listener)
    {
        var listeners = Listeners<T>() ?? [];
        var place = Array.IndexOf(listeners, listener);
        if (place >= 0) subscriptions[typeof(T)] = (Action<T>[])[.. listeners[..place], .. listeners[(place + 1)..]];
    }

    public void Fire<T>(T signal)
    {
        Exception? first = null;
        foreach (var listener in Listeners<T>() ?? [])
            try
            {
                listener(signal);
            }
            catch (Exception e)
            {
                first ??= e;                                      // the others must hear it all the same
            }
        if (first is not null) ExceptionDispatchInfo.Throw(first);
    }

    public void TryFire<T>(T signal)
    {
        if (IsSubscribed<T>()) Fire(signal);
    }

    public bool IsSubscribed<T>() => Listeners<T>() is { Length: > 0 };

    Action<T>[]? Listeners<T>() => (Action<T>[]?)subscriptions.GetValueOrDefault(typeof(T));
}
