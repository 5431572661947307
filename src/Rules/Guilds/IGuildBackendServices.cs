using Game.Cloud;
using Game.GuildBosses;

namespace Game.Guilds;

/// The guilds' functions on the server. What their error codes mean stands in GuildErrors.
public interface IGuildBackendServices
{
    /// Pages of 20 from the offset on, first those that the player can join.
    Task<Result<GuildItemData[]>> GetGuildsForUser(GuildJoinType? joinType = null, GuildBossDifficulty? difficulty = null, int offset = 0);
    Task<Result<GuildItemData[]>> SearchGuilds(string searchPhrase);

    Task<Result<EmptyResult>> JoinGuild(string guildId);
    Task<Result<EmptyResult>> LeaveGuild(string guildId);
    /// Both need a banner.
    Task<Result<EmptyResult>> CreateGuild(GuildItemData guildItemData);
    Task<Result<EmptyResult>> UpdateGuild(GuildItemData guildItemData);

    /// Not older than a minute. The record is the caller's own, but for the banner.
    Task<Result<GuildItemData>> GetGuildBaseData(string? guildId, CancellationToken cancellationToken = default);
    /// Of all guilds without an id.
    void InvalidateGuildBaseDataCache(string? guildId);
    Task<Result<GuildExtendedData>> GetGuildExtendedData(string guildId, CancellationToken cancellationToken = default);

    Task<Result<EmptyResult>> AddJoinRequest(string guildId, CancellationToken cancellationToken = default);
    Task<Result<EmptyResult>> AcceptJoinRequest(string guildId, string targetUserId, CancellationToken cancellationToken = default);
    Task<Result<EmptyResult>> DeclineJoinRequest(string guildId, string targetUserId, CancellationToken cancellationToken = default);
    Task<Result<EmptyResult>> RemovePlayer(string guildId, string targetUserId, CancellationToken cancellationToken = default);
    /// From the rank that the player has seen. An officer becomes the leader, and the caller an officer.
    Task<Result<EmptyResult>> PromoteMember(string guildId, string targetUserId, GuildRank rank, CancellationToken cancellationToken = default);
    Task<Result<EmptyResult>> DemoteMember(string guildId, string targetUserId, CancellationToken cancellationToken = default);
    Task<Result<GetGuildJoinRequestsResponseDTO>> GetGuildJoinRequests(string guildId, CancellationToken cancellationToken = default);
    Task<Result<EmptyResult>> SendInvite(string targetUserId, CancellationToken cancellationToken = default);
    Task<Result<EmptyResult>> JoinViaInvite(string guildId, CancellationToken cancellationToken = default);
}
