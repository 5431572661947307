using System.Runtime.ExceptionServices;
using Infrastructure.Logging;

namespace Infrastructure.Signals;

/// Tells whoever listens that something happened. The type of the signal is its channel; each bus is heard by its own listeners only.
/// A bus itself doesn't know its signals' types: a generic method that it could replace would be compiled for each of them while the game runs.
public interface ISignalBus
{
    /// Actions that take such a signal, in the order in which they subscribed; null where nobody ever has.
    Delegate[]? ListenersTo(Type signal);
    void Subscribe(Type signal, Delegate listener);
    void TryUnsubscribe(Type signal, Delegate listener);

    sealed void Subscribe<T>(Action<T> listener) => Subscribe(typeof(T), listener);

    /// Expects that somebody listens to this type.
    sealed void Unsubscribe<T>(Action<T> listener)
    {
        if (IsSubscribed<T>()) TryUnsubscribe(listener);
        else ReportUnexpected(typeof(T), "unsubscribe from", nameof(TryUnsubscribe));
    }

    /// Calls every listener before it returns, in the order in which they subscribed. Expects that there were any.
    sealed void Fire<T>(T signal)
    {
        if (ListenersTo(typeof(T)) is not { } listeners)
        {
            ReportUnexpected(typeof(T), "fire", nameof(TryFire));
            return;
        }
        Exception? first = null;
        foreach (var listener in listeners)
            try
            {
                ((Action<T>)listener)(signal);
            }
            catch (Exception e)
            {
                VududuzLogger.LogReportedException(e, $"{typeof(T).Name}:");
                first ??= e;                                      // the others must hear it all the same
            }
        if (first is not null) ExceptionDispatchInfo.Throw(first);
    }

    sealed void TryUnsubscribe<T>(Action<T> listener) => TryUnsubscribe(typeof(T), listener);

    sealed void TryFire<T>(T signal)
    {
        if (IsSubscribed<T>()) Fire(signal);
    }

    sealed bool IsSubscribed<T>() => ListenersTo(typeof(T)) is { Length: > 0 };

    private static void ReportUnexpected(Type signal, string attempt, string better)
        => VududuzLogger.LogReportedError(
            $"Unexpected, tried to {attempt} '{signal.Name}' signal without listeners, use {better} if that's the expected behaviour.");
}

/// Heard in the whole game.
public interface IProjectContextSignalBus : ISignalBus;

/// Heard in one scene; the project's, where the scene has none of its own.
public interface ISceneContextSignalBus : ISignalBus;
