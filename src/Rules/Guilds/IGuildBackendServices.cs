using Game.Cloud;
using Game.GuildBosses;

namespace Game.Guilds;

/// The guilds' functions on the server. What their error codes mean stands in GuildRequestErrorCodes.
public interface IGuildBackendServices
{
    /// Returns 20 guilds from the offset on. Those that the player can join come first.
    Task<Result<GuildItemData[]>> GetGuildsForUser(GuildJoinType? joinType = null, GuildBossDifficulty? difficulty = null, int offset = 0);
    Task<Result<GuildItemData[]>> SearchGuilds(string searchPhrase);

    Task<Result<EmptyResult>> JoinGuild(string guildId);
    Task<Result<EmptyResult>> LeaveGuild(string guildId);
    /// For these two the guild needs a banner.
    Task<Result<EmptyResult>> CreateGuild(GuildItemData guildItemData);
    Task<Result<EmptyResult>> UpdateGuild(GuildItemData guildItemData);

    /// The answer is a minute old at most. The caller may change the record, but not its banner.
    Task<Result<GuildItemData>> GetGuildBaseData(string? guildId, CancellationToken cancellationToken = default);
    /// Null forgets the data of all guilds.
    void InvalidateGuildBaseDataCache(string? guildId);
    Task<Result<GuildExtendedData>> GetGuildExtendedData(string guildId, CancellationToken cancellationToken = default);

    Task<Result<EmptyResult>> AddJoinRequest(string guildId, CancellationToken cancellationToken = default);
    Task<Result<EmptyResult>> AcceptJoinRequest(string guildId, string targetUserId, CancellationToken cancellationToken = default);
    Task<Result<EmptyResult>> DeclineJoinRequest(string guildId, string targetUserId, CancellationToken cancellationToken = default);
    Task<Result<EmptyResult>> RemovePlayer(string guildId, string targetUserId, CancellationToken cancellationToken = default);
    /// Rank is the one that the player has seen. Promoting an officer makes him the leader, and the caller an officer.
    Task<Result<EmptyResult>> PromoteMember(string guildId, string targetUserId, GuildRank rank, CancellationToken cancellationToken = default);
    Task<Result<EmptyResult>> DemoteMember(string guildId, string targetUserId, CancellationToken cancellationToken = default);
    Task<Result<GetGuildJoinRequestsResponseDTO>> GetGuildJoinRequests(string guildId, CancellationToken cancellationToken = default);
    Task<Result<EmptyResult>> SendInvite(string targetUserId, CancellationToken cancellationToken = default);
    Task<Result<EmptyResult>> JoinViaInvite(string guildId, CancellationToken cancellationToken = default);
}
