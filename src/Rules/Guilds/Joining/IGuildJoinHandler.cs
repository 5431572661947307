namespace Game.Guilds.Joining;

public interface IGuildJoinHandler
{
    /// True if the player can join the guild. If he can't, a dialog has told him the reason, unless another guild operation is running. With isInvite,
    /// requiredPower is ignored.
    bool RunPreJoinChecks(int memberCount, int requiredPower, bool isInvite);

    /// Joins an open guild, or sends a request to a closed one. RunPreJoinChecks must be called before.
    Task HandleGuildJoin(string guildId, string displayName, GuildJoinType joinType, GuildJoinCallbacks callbacks);

    Task HandleInviteJoin(string guildId, string displayName, GuildJoinCallbacks callbacks);
}

/// Callbacks for joining a guild: before the server is called, when the player has joined, when the last dialog was closed, and when the server has declined.
/// Each is called at most once.
public readonly record struct GuildJoinCallbacks(Action? onStarted = null, Action? onJoinedGuild = null, Action? onCompleted = null, Action? onFailed = null);
