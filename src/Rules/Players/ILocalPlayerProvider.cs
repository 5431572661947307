namespace Game.Players;

/// Provides the local player. Callers can wait for him while the game is still loading.
public interface ILocalPlayerProvider
{
    /// Null until the game is loaded.
    IPlayer? LocalPlayer { get; }

    /// Waits for the player without blocking.
    Task<IPlayer> LocalPlayerAsync { get; }

    void RunWhenLocalPlayerReady(Action<IPlayer> onReady);

    /// Calls the action after all callbacks of RunWhenLocalPlayerReady.
    void RunAfterReady(Action onReady);
}
