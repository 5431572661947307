namespace Game.Players;

/// Provides the local player. Callers can wait for him while the game is still loading.
public interface ILocalPlayerProvider
{
    /// The local player. Null until the game is loaded.
    IPlayer? LocalPlayer { get; }

    /// The local player, for code that only runs after the game is loaded. Throws if he isn't loaded yet.
    IPlayer Player => LocalPlayer ?? throw new InvalidOperationException("No player is loaded.");

    /// Completes as soon as the local player is loaded.
    Task<IPlayer> LocalPlayerAsync { get; }

    void RunWhenLocalPlayerReady(Action<IPlayer> onReady);

    /// Calls the action as soon as the local player is loaded, after all callbacks of RunWhenLocalPlayerReady.
    void RunAfterReady(Action onReady);
}
