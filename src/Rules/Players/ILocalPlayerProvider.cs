namespace Game.Players;

/// The way to the player, from anywhere.
public interface ILocalPlayerProvider
{
    /// Null until the game is loaded.
    IPlayer? LocalPlayer { get; }

    /// Waits for the player without blocking.
    Task<IPlayer> LocalPlayerAsync { get; }

    void RunWhenLocalPlayerReady(Action<IPlayer> onReady);

    /// After everything that waited for the player itself.
    void RunAfterReady(Action onReady);
}
