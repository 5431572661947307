using System.Runtime.ExceptionServices;
using Infrastructure.Logging;

namespace Infrastructure.Signals;

/// Sends signals to their listeners. A signal's type is its channel. The generic methods are sealed on purpose: overridable ones would be compiled for each
/// signal type while the game runs.
public interface ISignalBus
{
    /// The listeners of this signal type, in the order of subscription. Null if there has never been one.
    Delegate[]? ListenersTo(Type signal);
    void Subscribe(Type signal, Delegate listener);
    void TryUnsubscribe(Type signal, Delegate listener);

    sealed void Subscribe<T>(Action<T> listener) => Subscribe(typeof(T), listener);

    /// Removes a listener. Reports an error if the type has no listeners.
    sealed void Unsubscribe<T>(Action<T> listener)
    {
        if (IsSubscribed<T>()) TryUnsubscribe(listener);
        else ReportUnexpected(typeof(T), "unsubscribe from", nameof(TryUnsubscribe));
    }

    /// Calls all listeners in the order of subscription before it returns. Reports an error if there are none.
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
                first ??= e;                                      // thrown only after the remaining listeners have been called
            }
        if (first is not null) ExceptionDispatchInfo.Throw(first);
    }

    sealed void TryUnsubscribe<T>(Action<T> listener) => TryUnsubscribe(typeof(T), listener);

    sealed void TryFire<T>(T signal)
    {
        if (IsSubscribed<T>()) Fire(signal);
    }

    sealed bool IsSubscribed<T>() => ListenersTo(typeof(T)) is { Length: > 0 };

    private static void ReportUnexpected(Type signal, string attempt, string alternative)
        => VududuzLogger.LogReportedError(
            $"Unexpected, tried to {attempt} '{signal.Name}' signal without listeners, use {alternative} if that's the expected behaviour.");
}

/// The signal bus of the whole game.
public interface IProjectContextSignalBus : ISignalBus;

/// The signal bus of one scene. The project's bus if the scene has none of its own.
public interface ISceneContextSignalBus : ISignalBus;
