using Game.Guilds;

namespace Game.Identity;

/// The online record of the player at this device.
public interface ILocalArenaPlayerProvider
{
    /// With the id of the new guild; null when there is none.
    event Action<string?>? OnArenaPlayerGuildChanged;

    /// Null until there is a player.
    ArenaPlayer? LocalArenaPlayer { get; }
    /// Waits until it has a user.
    Task<ArenaPlayer> LocalArenaPlayerAsync { get; }

    /// When the server has been asked for it.
    void RunWhenLocalPlayerReady(Action<ArenaPlayer> onReady);
    Task RefreshCurrentPlayer();

    /// After joining, before the server's record comes.
    void SetGuildForLocalPlayer(GuildItemData guildItemData);
    void RemoveGuildForLocalPlayer();
}

public readonly record struct PlayerChangedNameSignal;
