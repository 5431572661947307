/*
 * Sends guild requests to the backend as named remote functions and briefly caches the base data
 * of guilds. Most methods only choose a function and its parameters, then go through List for
 * lists of guilds, Call for other requests, or Change for requests that make cached data outdated.
 * GetGuildBaseData answers from baseDataCache, joins a request in baseDataInFlight, or starts
 * Fetch, which fills the cache. Both dictionaries are used without locks, so calls and their
 * continuations must not run in parallel.
 */
using Game.Cloud;
using Game.GuildBosses;
using Infrastructure.Clocks;
using Infrastructure.Values;

namespace Game.Guilds;

public sealed class GuildBackendServices(IBackendServices backend, ITimeProvider clock) : IGuildBackendServices
{
    static readonly TimeSpan baseDataLife = TimeSpan.FromSeconds(60);

    readonly Dictionary<string, (GuildItemData Data, DateTime CachedAt)> baseDataCache = [];
    /// <summary>
    /// Requests by guild id that haven't finished, so that later callers can await the same task.
    /// </summary>
    readonly Dictionary<string, Task<Result<GuildItemData>>> baseDataInFlight = [];

    /// <summary>
    /// A null filter is left out of the parameters instead of being sent as null. The join type
    /// travels as a number, but the difficulty as its name in lower case.
    /// </summary>
    public Task<Result<GuildItemData[]>> GetGuildsForUser(GuildJoinType? joinType, GuildBossDifficulty? difficulty, int offset)
    {
        var parameters = backend.Parameters();
        if (joinType is { } kind) parameters["joinType"] = (int)kind;
        if (difficulty is { } bossDifficulty) parameters["difficulty"] = bossDifficulty.ToString().ToLowerInvariant();
        parameters["offset"] = offset;
        return List("guilds-getGuildsForUser", parameters);
    }

    public Task<Result<GuildItemData[]>> SearchGuilds(string searchPhrase) => List("guilds-searchByName", backend.Parameters(("name", searchPhrase)));

    public Task<Result<EmptyResult>> JoinGuild(string guildId) => Change("guilds-join", guildId, ("guildId", guildId));

    /// <summary>
    /// The id isn't sent to the server here; it only tells Change which cached guild to drop.
    /// </summary>
    public Task<Result<EmptyResult>> LeaveGuild(string guildId) => Change("guilds-leave", guildId);

    /// <summary>
    /// A new guild has no cached data yet, hence the null id.
    /// </summary>
    public Task<Result<EmptyResult>> CreateGuild(GuildItemData guildItemData) => Change("guilds-create", null, ToParameters(guildItemData));

    public Task<Result<EmptyResult>> UpdateGuild(GuildItemData guildItemData) =>
        Change("guilds-update", guildItemData.guildId, [("guildId", guildItemData.guildId), .. ToParameters(guildItemData)]);

    /// <summary>
    /// Cancelling throws from the await rather than returning a failed Result. A missing id returns
    /// an error without asking the server.
    /// </summary>
    public async Task<Result<GuildItemData>> GetGuildBaseData(string? guildId, CancellationToken cancellationToken)
    {
        if (string.IsNullOrEmpty(guildId)) return new(new("Missing guildId", GuildRequestErrorCodes.MissingId), ResultErrorReportMode.None);
        // Duration() makes the age positive, so that setting the clock back can't prolong an
        // entry's life. If the clock goes back 5 minutes, the age of -300 seconds counts as 300,
        // which isn't below 60, and the data are requested again.
        if (baseDataCache.TryGetValue(guildId, out var known) && (clock.Now - known.CachedAt).Duration() < baseDataLife) return new(known.Data.GetCopy());

        if (!baseDataInFlight.TryGetValue(guildId, out var request)) request = baseDataInFlight[guildId] = Fetch(guildId);
        // Fetch may finish before it returns its task. Its own removal then runs before the
        // assignment above, which would leave a finished request in the dictionary and repeat its
        // answer for good.
        if (request.IsCompleted) baseDataInFlight.Remove(guildId);
        var answer = await request.WaitAsync(cancellationToken);
        // Each caller gets a copy, since the same object is in the cache and may be shared with
        // other callers. The copy still shares the banner, so use GetDraft before editing that.
        return answer.IsOk ? new(answer.Value.GetCopy()) : answer;
    }

    /// <summary>
    /// Null or empty drops the cached data of all guilds, not of none.
    /// </summary>
    public void InvalidateGuildBaseDataCache(string? guildId)
    {
        if (string.IsNullOrEmpty(guildId)) baseDataCache.Clear();
        else baseDataCache.Remove(guildId);
    }

    public Task<Result<GuildExtendedData>> GetGuildExtendedData(string guildId, CancellationToken cancellationToken) =>
        Call<GuildExtendedData>("guilds-getExtendedData", cancellationToken, ("guildId", guildId));

    public Task<Result<EmptyResult>> AddJoinRequest(string guildId, CancellationToken cancellationToken) =>
        Call<EmptyResult>("guilds-addJoinRequest", cancellationToken, ("guildId", guildId));

    /// <summary>
    /// Accepting adds a member, which makes the cached member count outdated, so this uses Change.
    /// Declining doesn't, and uses Call.
    /// </summary>
    public Task<Result<EmptyResult>> AcceptJoinRequest(string guildId, string targetUserId, CancellationToken cancellationToken) =>
        Change("guilds-acceptJoinRequest", guildId, cancellationToken, ("guildId", guildId), ("targetUserId", targetUserId));

    public Task<Result<EmptyResult>> DeclineJoinRequest(string guildId, string targetUserId, CancellationToken cancellationToken) =>
        Call<EmptyResult>("guilds-declineJoinRequest", cancellationToken, ("guildId", guildId), ("targetUserId", targetUserId));

    public Task<Result<EmptyResult>> RemovePlayer(string guildId, string targetUserId, CancellationToken cancellationToken) =>
        Change("guilds-kickMember", guildId, cancellationToken, ("guildId", guildId), ("userId", targetUserId));

    public Task<Result<EmptyResult>> PromoteMember(string guildId, string targetUserId, GuildRank rank, CancellationToken cancellationToken) =>
        Call<EmptyResult>("guilds-promoteMember", cancellationToken, ("guildId", guildId), ("userId", targetUserId), ("rank", (int)rank));

    public Task<Result<EmptyResult>> DemoteMember(string guildId, string targetUserId, CancellationToken cancellationToken) =>
        Call<EmptyResult>("guilds-demoteMember", cancellationToken, ("guildId", guildId), ("userId", targetUserId), ("rank", (int)GuildRank.Officer));

    public Task<Result<GetGuildJoinRequestsResponseDTO>> GetGuildJoinRequests(string guildId, CancellationToken cancellationToken) =>
        Call<GetGuildJoinRequestsResponseDTO>("guilds-getGuildJoinRequests", cancellationToken, ("guildId", guildId));

    public Task<Result<EmptyResult>> SendInvite(string targetUserId, CancellationToken cancellationToken) =>
        Call<EmptyResult>("guilds-sendInvite", cancellationToken, ("targetUserId", targetUserId));

    public Task<Result<EmptyResult>> JoinViaInvite(string guildId, CancellationToken cancellationToken) =>
        Change("guilds-joinViaInvite", guildId, cancellationToken, ("guildId", guildId));

    /// <summary>
    /// The guild must have a banner, or this throws; GetDraft provides one. The region is read
    /// through RegionId, so the default is sent instead of an empty region.
    /// </summary>
    static (string, object?)[] ToParameters(GuildItemData guild) =>
    [
        ("name", guild.displayName),
        ("tag", guild.tag),
        ("description", guild.description),
        ("requiredPower", guild.requiredPower),
        ("joinType", (int)guild.joinType),
        ("daysToAutoKick", guild.totalDaysToAutoKick.ToDays()),
        ("bannerSymbol", guild.banner!.symbol),
        ("bannerColor", guild.banner.color),
        ("bannerShape", guild.banner.shape),
        ("regionId", guild.RegionId),
    ];

    /// Requests a guild's data. Simultaneous calls share one request, and cancelling one of them doesn't affect the others.
    async Task<Result<GuildItemData>> Fetch(string guildId)
    {
        try
        {
            var answer = await Call<GuildItemData>("guilds-getBaseData", default, ("guildId", guildId));
            // Only successful answers are cached, so the next call after a failure asks the server
            // again.
            if (answer.IsOk) baseDataCache[guildId] = (answer.Value, clock.Now);
            return answer;
        }
        finally { baseDataInFlight.Remove(guildId); }
    }

    /// <summary>
    /// Unwraps the array from the response. A missing array becomes an empty one, so callers
    /// needn't check a successful result for null.
    /// </summary>
    async Task<Result<GuildItemData[]>> List(string function, Dictionary<string, object?> parameters)
    {
        var answer = await backend.ExecuteRemoteFunctionWithData<GuildListResponseDTO>(function, parameters, useAdvancedJsonParser: true);
        return answer.IsOk ? new(answer.Value.items ?? []) : new(answer.Error, ResultErrorReportMode.None);
    }

    Task<Result<EmptyResult>> Change(string function, string? guildId, params (string, object?)[] parameters) => Change(function, guildId, default, parameters);

    async Task<Result<EmptyResult>> Change(string function, string? guildId, CancellationToken cancellationToken, params (string, object?)[] parameters)
    {
        var answer = await Call<EmptyResult>(function, cancellationToken, parameters);
        // The null check matters: InvalidateGuildBaseDataCache would take null as an order to
        // clear every guild. After a failure the cached data stay.
        if (answer.IsOk && guildId != null) InvalidateGuildBaseDataCache(guildId);
        return answer;
    }

    Task<Result<T>> Call<T>(string function, CancellationToken cancellationToken, params (string, object?)[] parameters) =>
        backend.ExecuteRemoteFunctionWithData<T>(function, backend.Parameters(parameters), cancellationToken);
}
