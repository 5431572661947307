/*
 * Fetches a guild leaderboard from the server through one remote function and returns its answer
 * unchanged, errors included. The leaderboard type, the number of places and, if known, the
 * player's own guild go along as parameters.
 */
using Game.Cloud;

namespace Game.Guilds.Leaderboards;

/// <summary>
/// The names are sent to the server in lower case, such as "power", so renaming a member changes
/// the request.
/// </summary>
public enum GuildLeaderboardType { Power, Activity }

public interface IGuildLeaderboardBackendServices
{
    /// Loads the guilds of a leaderboard. The result always includes the player's own guild, even if its rank is too low for the list.
    Task<Result<GuildLeaderboardResponseDTO>> GetLeaderboard(GuildLeaderboardType type,
        int spotsCount, string? ownGuildId, CancellationToken cancellationToken = default);
}

public sealed class GuildLeaderboardBackendServices(IBackendServices backend) : IGuildLeaderboardBackendServices
{
    public Task<Result<GuildLeaderboardResponseDTO>> GetLeaderboard(GuildLeaderboardType type,
        int spotsCount, string? ownGuildId, CancellationToken cancellationToken)
    {
        var parameters = backend.Parameters(("type", type.ToString().ToLowerInvariant()), ("spotsCount", spotsCount));
        // Without a guild, the parameter is left out and not sent empty.
        if (!string.IsNullOrEmpty(ownGuildId)) parameters["guildId"] = ownGuildId;
        return backend.ExecuteRemoteFunctionWithData<GuildLeaderboardResponseDTO>("guilds-leaderboard-getLeaderboard",
            parameters, cancellationToken, useAdvancedJsonParser: true);
    }
}

public sealed class GuildLeaderboardResponseDTO
{
    /// <summary>
    /// The list and its entries can be null, so check both before use.
    /// </summary>
    public GuildLeaderboardEntryDTO?[]? items;
    public GuildLeaderboardEntryDTO? ownGuild;
}

public sealed class GuildLeaderboardEntryDTO
{
    public int rank, score;
    public GuildItemData? guild;
}
