namespace Game.Guilds.Joining;

public interface IGuildJoinHandler
{
    /// False after the reason was shown, or silently while another guild operation runs.
    bool RunPreJoinChecks(int memberCount, int requiredPower, bool isInvite);

    /// Joins an open guild, or asks to be let into another. Run the checks first.
    Task HandleGuildJoin(string guildId, string displayName, GuildJoinType joinType, GuildJoinCallbacks callbacks);

    Task HandleInviteJoin(string guildId, string displayName, GuildJoinCallbacks callbacks);
}

/// Each is called at most once: when the server is asked; when it has let the player in; when the last dialog was closed; when the server refused.
public readonly record struct GuildJoinCallbacks(Action? onStarted = null, Action? onJoinedGuild = null, Action? onCompleted = null, Action? onFailed = null);
