namespace Game.Guilds.Joining;

public interface IGuildJoinHandler
{
    /// False if the player can't join: then he has been told why. Also false, without a message, while another guild operation runs.
    bool RunPreJoinChecks(int memberCount, int requiredPower, bool isInvite);

    /// Joins an open guild, or sends a request to another one. RunPreJoinChecks must be called before.
    Task HandleGuildJoin(string guildId, string displayName, GuildJoinType joinType, GuildJoinCallbacks callbacks);

    Task HandleInviteJoin(string guildId, string displayName, GuildJoinCallbacks callbacks);
}

/// Each is called once at most: before the server is asked, when the player has joined, when the last dialog was closed, and when the server refuses.
public readonly record struct GuildJoinCallbacks(Action? onStarted = null, Action? onJoinedGuild = null, Action? onCompleted = null, Action? onFailed = null);
