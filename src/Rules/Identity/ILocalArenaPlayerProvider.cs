using Game.Guilds;

namespace Game.Identity;

/// Provides the data that the server stores about the local player, such as his name, guild and arena score.
public interface ILocalArenaPlayerProvider
{
    /// Raised with the id of the local player's new guild. Null if he has left his guild.
    event Action<string?>? OnArenaPlayerGuildChanged;

    /// The online data of the local player. Null until the player is loaded.
    ArenaPlayer? LocalArenaPlayer { get; }
    /// Completes when the player is signed in.
    Task<ArenaPlayer> LocalArenaPlayerAsync { get; }

    /// Calls back as soon as the server has responded to the first request for the player's data.
    void RunWhenLocalPlayerReady(Action<ArenaPlayer> onReady);
    Task RefreshCurrentPlayer();

    /// Sets the guild after joining, until the server's data contain it.
    void SetGuildForLocalPlayer(GuildItemData guildItemData);
    void RemoveGuildForLocalPlayer();
}

public readonly record struct PlayerChangedNameSignal;
