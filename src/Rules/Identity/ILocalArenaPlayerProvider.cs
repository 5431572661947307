using Game.Guilds;

namespace Game.Identity;

/// The online record of the player at this device.
public interface ILocalArenaPlayerProvider
{
    /// With the id of the new guild; null when there is none.
    event Action<string?>? OnArenaPlayerGuildChanged;

    /// Null until there is a player.
    ArenaPlayer? LocalArenaPlayer { get; }
    /// Waits until the record has a signed-in user.
    Task<ArenaPlayer> LocalArenaPlayerAsync { get; }

    /// Calls back as soon as the server has been asked for the record.
    void RunWhenLocalPlayerReady(Action<ArenaPlayer> onReady);
    Task RefreshCurrentPlayer();

    /// For the time after joining, until the server's record names the guild.
    void SetGuildForLocalPlayer(GuildItemData guildItemData);
    void RemoveGuildForLocalPlayer();
}

public readonly record struct PlayerChangedNameSignal;
