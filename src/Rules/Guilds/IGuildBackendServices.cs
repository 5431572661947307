using Game.Cloud;
using Game.GuildBosses;

namespace Game.Guilds;

/// Calls the server's functions for guilds. The error codes are in GuildRequestErrorCodes.
public interface IGuildBackendServices
{
    /// Returns 20 guilds, starting at the offset. Guilds that the player can join come first. If joinType or difficulty is given, returns only guilds with
    /// this setting.
    Task<Result<GuildItemData[]>> GetGuildsForUser(GuildJoinType? joinType = null, GuildBossDifficulty? difficulty = null, int offset = 0);
    Task<Result<GuildItemData[]>> SearchGuilds(string searchPhrase);

    Task<Result<EmptyResult>> JoinGuild(string guildId);
    Task<Result<EmptyResult>> LeaveGuild(string guildId);
    /// Creates a guild. Its data must contain a banner, and so must the data for UpdateGuild.
    Task<Result<EmptyResult>> CreateGuild(GuildItemData guildItemData);
    Task<Result<EmptyResult>> UpdateGuild(GuildItemData guildItemData);

    /// The public data of a guild, at most a minute old. The caller may change the returned object, but not its banner.
    Task<Result<GuildItemData>> GetGuildBaseData(string? guildId, CancellationToken cancellationToken = default);
    /// Removes a guild from the cache. Null removes all guilds.
    void InvalidateGuildBaseDataCache(string? guildId);
    Task<Result<GuildExtendedData>> GetGuildExtendedData(string guildId, CancellationToken cancellationToken = default);

    Task<Result<EmptyResult>> AddJoinRequest(string guildId, CancellationToken cancellationToken = default);
    Task<Result<EmptyResult>> AcceptJoinRequest(string guildId, string targetUserId, CancellationToken cancellationToken = default);
    Task<Result<EmptyResult>> DeclineJoinRequest(string guildId, string targetUserId, CancellationToken cancellationToken = default);
    Task<Result<EmptyResult>> RemovePlayer(string guildId, string targetUserId, CancellationToken cancellationToken = default);
    /// Promotes a member. rank is the member's rank as the player has seen it. Promoting an officer makes him the leader and the caller an officer.
    Task<Result<EmptyResult>> PromoteMember(string guildId, string targetUserId, GuildRank rank, CancellationToken cancellationToken = default);
    Task<Result<EmptyResult>> DemoteMember(string guildId, string targetUserId, CancellationToken cancellationToken = default);
    Task<Result<GetGuildJoinRequestsResponseDTO>> GetGuildJoinRequests(string guildId, CancellationToken cancellationToken = default);
    Task<Result<EmptyResult>> SendInvite(string targetUserId, CancellationToken cancellationToken = default);
    Task<Result<EmptyResult>> JoinViaInvite(string guildId, CancellationToken cancellationToken = default);
}
