using System.Runtime.ExceptionServices;
using Infrastructure.Logging;

namespace Infrastructure.Signals;

public class SceneSignalBus : ISceneContextSignalBus
{
    readonly Dictionary<Type, Delegate[]> subscriptions = [];     // no array ever changes: a running Fire keeps the one it began with

    /// Of all signals together, for those who look for leaks.
    public int ListenerCount => subscriptions.Values.Sum(listeners => listeners.Length);

    public void Subscribe<T>(Action<T> listener) => subscriptions[typeof(T)] = (Action<T>[])[.. Listeners<T>() ?? [], listener];

    public void Unsubscribe<T>(Action<T> listener)
    {
        if (IsSubscribed<T>()) TryUnsubscribe(listener);
        else VududuzLogger.LogReportedError(Unexpected<T>("unsubscribe from", nameof(TryUnsubscribe)));
    }

    public void TryUnsubscribe<T>(Action<T> listener)
    {
        var listeners = Listeners<T>() ?? [];
        var place = Array.IndexOf(listeners, listener);
        if (place >= 0) subscriptions[typeof(T)] = (Action<T>[])[.. listeners[..place], .. listeners[(place + 1)..]];
    }

    public void Fire<T>(T signal)
    {
        if (Listeners<T>() is not { } listeners)
        {
            VududuzLogger.LogReportedError(Unexpected<T>("fire", nameof(TryFire)));
            return;
        }
        Exception? first = null;
        foreach (var listener in listeners)
            try
            {
                listener(signal);
            }
            catch (Exception e)
            {
                VududuzLogger.LogReportedException(e, $"{typeof(T).Name}:");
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

    static string Unexpected<T>(string attempt, string better)
        => $"Unexpected, tried to {attempt} '{typeof(T).Name}' signal without listeners, use {better} if that's the expected behaviour.";
}
