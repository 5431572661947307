namespace Game.Identity;

/// The online record of the player at this device.
public interface ILocalArenaPlayerProvider
{
    /// Null until there is a player.
    ArenaPlayer? LocalArenaPlayer { get; }
    /// Waits until it has a user.
    Task<ArenaPlayer> LocalArenaPlayerAsync { get; }

    /// When the server has been asked for it.
    void RunWhenLocalPlayerReady(Action<ArenaPlayer> onReady);
    Task RefreshCurrentPlayer();
}

public readonly record struct PlayerChangedNameSignal;
