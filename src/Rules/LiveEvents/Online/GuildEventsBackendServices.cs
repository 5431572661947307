/*
 * Sends guild event requests to the backend. Each method of GuildEventsBackendServices passes its
 * arguments as named values to CallWhenSignedIn and returns that task directly, so the caller has
 * to handle a failed Result. No state is kept between calls.
 */
using Game.Cloud;

namespace Game.LiveEvents.Online;

public interface IGuildEventsBackendServices
{
    /// Reports the player's total contribution to a guild event, not the difference to the last report. `origin` names the action that gave the points.
    Task<Result<GuildEventReportPointsResultDto>> ReportPoints(CancellationToken cancellationToken,
        string eventId, string guildId, int contributionTotal, string? origin);
    Task<Result<GuildEventProgressDto>> GetProgress(CancellationToken cancellationToken, string eventId);
    Task<Result<GuildEventCheckTiersResultDto>> CheckGuildTiers(CancellationToken cancellationToken, string eventId, IReadOnlyList<int> tierIndices);
}

sealed class GuildEventsBackendServices(IBackendServices backend) : IGuildEventsBackendServices
{
    /// <summary>
    /// These names, and the argument names below, must match the server's. Renaming one on this
    /// side alone breaks the call.
    /// </summary>
    const string REPORT_POINTS_METHOD = "guilds-events-reportPoints",
        GET_PROGRESS_METHOD = "guilds-events-getProgress", CHECK_GUILD_TIERS_METHOD = "guilds-events-checkGuildTiers";

    /// <summary>
    /// After earning 30 points and then 20 more, the caller passes 50. A null origin is sent as an
    /// empty string.
    /// </summary>
    public Task<Result<GuildEventReportPointsResultDto>> ReportPoints(
        CancellationToken cancellationToken, string eventId, string guildId, int contributionTotal, string? origin) =>
        backend.CallWhenSignedIn<GuildEventReportPointsResultDto>(REPORT_POINTS_METHOD, cancellationToken,
            ("eventId", eventId), ("guildId", guildId), ("contributionTotal", contributionTotal), ("origin", origin ?? ""));

    public Task<Result<GuildEventProgressDto>> GetProgress(CancellationToken cancellationToken, string eventId) =>
        backend.CallWhenSignedIn<GuildEventProgressDto>(GET_PROGRESS_METHOD, cancellationToken, ("eventId", eventId));

    /// <summary>
    /// Copies the indices, so a change that the caller makes to its list later doesn't reach a
    /// pending request.
    /// </summary>
    public Task<Result<GuildEventCheckTiersResultDto>> CheckGuildTiers(CancellationToken cancellationToken, string eventId, IReadOnlyList<int> tierIndices) =>
        backend.CallWhenSignedIn<GuildEventCheckTiersResultDto>(CHECK_GUILD_TIERS_METHOD,
            cancellationToken, ("eventId", eventId), ("tierIndices", new List<int>(tierIndices)));
}
