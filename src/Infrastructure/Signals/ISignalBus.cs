namespace Infrastructure.Signals;

/// Tells whoever listens that something happened. The type of the signal is its channel; each bus is heard by its own listeners only.
public interface ISignalBus
{
    void Subscribe<T>(Action<T> listener);

    /// Expects that somebody listens to this type.
    void Unsubscribe<T>(Action<T> listener);

    /// Calls every listener before it returns, in the order in which they subscribed. Expects that there were any.
    void Fire<T>(T signal);
    void TryUnsubscribe<T>(Action<T> listener);
    void TryFire<T>(T signal);
    bool IsSubscribed<T>();
}

/// Heard in the whole game.
public interface IProjectContextSignalBus : ISignalBus;

/// Heard in one scene; the project's, where the scene has none of its own.
public interface ISceneContextSignalBus : ISignalBus;
