using Game.Cloud;
using Infrastructure.Clocks;
using Infrastructure.Logging;

namespace Game.Guilds.Activities;

/// Calls the server's functions for guild activities, the daily tasks that members complete for their guild. A failed report of completed tasks isn't
/// repeated here: they stay in the save and are sent with the next report.
public interface IGuildActivitiesBackendServices
{
    Task<Result<GetActivitiesStateResponseDTO>> GetActivitiesState(CancellationToken cancellationToken = default);
    Task<Result<ReportActivitiesCompletedResponseDTO>> ReportActivitiesCompleted(GuildActivitiesUpdateData updateData,
        CancellationToken cancellationToken = default);
    Task<Result<GuildActivitiesGetContributionsResponseDTO>> GetContributions(CancellationToken cancellationToken = default);
}

public sealed class GuildActivitiesBackendServices(IBackendServices backend, ITimeProvider clock) : IGuildActivitiesBackendServices
{
    public Task<Result<GetActivitiesStateResponseDTO>> GetActivitiesState(CancellationToken cancellationToken) =>
        Call<GetActivitiesStateResponseDTO>("guilds-activities-getState", cancellationToken);

    public Task<Result<ReportActivitiesCompletedResponseDTO>> ReportActivitiesCompleted(GuildActivitiesUpdateData updateData,
        CancellationToken cancellationToken)
    {
        if (updateData.DateWithoutTime is not { } day)
        {
            VududuzLogger.LogError("Trying to report completed activities without a date. This should not happen.");
            day = clock.Now;
        }
        return Call<ReportActivitiesCompletedResponseDTO>("guilds-activities-reportCompleted", cancellationToken,
            ("localDate", day.toRoundedTimestamp()), ("completedActivities", updateData.completedActivities.ToArray()));
    }

    public Task<Result<GuildActivitiesGetContributionsResponseDTO>> GetContributions(CancellationToken cancellationToken) =>
        Call<GuildActivitiesGetContributionsResponseDTO>("guilds-activities-getContributions", cancellationToken);

    Task<Result<T>> Call<T>(string function, CancellationToken cancellationToken, params (string, object?)[] parameters) =>
        backend.ExecuteRemoteFunctionWithData<T>(function, backend.Parameters(parameters), cancellationToken, useAdvancedJsonParser: true);
}

public sealed class GetActivitiesStateResponseDTO
{
    public long currentChestStartTimestamp;
    public int pointsTowardsCurrentChest, pointsRequiredForChest;
}

public sealed class ReportActivitiesCompletedResponseDTO
{
    public long currentChestStartTimestamp;
    public int pointsTowardsCurrentChest, pointsRequiredForChest;
    /// The start times, in Unix milliseconds, of the guild chests to which the player's reported guild tasks have contributed.
    public long[]? affectedChestTimestamps;
}

public sealed class GuildActivitiesGetContributionsResponseDTO
{
    public Dictionary<string, int>? pointsPerMember;
}
