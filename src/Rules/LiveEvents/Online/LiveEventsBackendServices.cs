/*
 * Calls the server functions of live events and maps their answers to the game's own models. The
 * two loading methods await the signed-in call, then hand the answer to MapAnswer, which refills
 * the list that the caller passed in. Posting an activity needs no mapping and returns the
 * server's result as it is. Leaderboard records pass through Row, which prefers local data for the
 * local player's name and guild.
 */
using Game.Cloud;
using Game.Identity;
using Game.Leaderboards;
using Game.Players;
using Infrastructure.Mapping;
using Infrastructure.Values;

namespace Game.LiveEvents.Online;

public interface ILiveEventsBackendServices
{
    /// Loads the events into the list, which is empty after a failure.
    Task<Result<IReadOnlyList<LiveEventData>>> GetEventsData(CancellationToken cancellationToken, List<LiveEventData> result);
    Task<Result<PostActivityResultDto>> PostEventActivity(CancellationToken cancellationToken, ActivityDataDto activityDataDto);

    /// Loads the leaderboard of a live event into `result`, which is empty after a failure.
    Task<Result<IReadOnlyList<LiveEventLeaderboardItemViewModel>>> GetLeaderboard(
        CancellationToken cancellationToken, LiveEventData liveEventData, List<LiveEventLeaderboardItemViewModel> result);
}

sealed class LiveEventsBackendServices(IBackendServices backend, IModelMapper mapper, ILocalPlayerProvider players) : ILiveEventsBackendServices
{
    const string GET_EVENTS_METHOD = "events-getEventsData", POST_ACTIVITY_METHOD = "events-postEventActivity",
        GET_EVENT_LEADERBOARD_METHOD = "events-getEventLeaderboard";

    public async Task<Result<IReadOnlyList<LiveEventData>>> GetEventsData(CancellationToken cancellationToken, List<LiveEventData> result)
    {
        var answer = await backend.CallWhenSignedIn<LiveEventsDto>(GET_EVENTS_METHOD, cancellationToken);
        return MapAnswer(answer, result, events => mapper.MapCollection<LiveEventDataDto, LiveEventData>(events.events));
    }

    public Task<Result<PostActivityResultDto>> PostEventActivity(CancellationToken cancellationToken, ActivityDataDto activityDataDto) =>
        backend.CallWhenSignedIn<PostActivityResultDto>(POST_ACTIVITY_METHOD, cancellationToken, ("activityData", activityDataDto));

    public async Task<Result<IReadOnlyList<LiveEventLeaderboardItemViewModel>>> GetLeaderboard(
        CancellationToken cancellationToken, LiveEventData liveEventData, List<LiveEventLeaderboardItemViewModel> result)
    {
        var answer = await backend.CallWhenSignedIn<LiveEventLeaderboardDto>(
            GET_EVENT_LEADERBOARD_METHOD, cancellationToken, ("eventId", liveEventData.id), ("groupId", liveEventData.groupId));
        return MapAnswer(answer, result, board => board.leaderboard.Select(Row));
    }

    static Result<IReadOnlyList<TItem>> MapAnswer<TDto, TItem>(Result<TDto> answer, List<TItem> result, Func<TDto, IEnumerable<TItem>> map)
    {
        // Runs after the call has been awaited, so the list keeps its old items while the request
        // is pending, and also if the await throws.
        result.Clear();
        // The error moves into a result of the mapped type, and the list stays empty.
        if (!answer.IsOk) return new(answer.Error, ResultErrorReportMode.None);
        // The leaderboard's map is a lazy Select, so Row runs here, during the copy.
        result.AddRange(map(answer.Value));
        return new(result);
    }

    /// Creates a row of the leaderboard. For the local player, uses the local name and guild, which are more up to date.
    LiveEventLeaderboardItemViewModel Row(LiveEventLeaderboardRecordDto source)
    {
        // Null unless a local player exists and has the record's id. The name falls back to the
        // server's and then to UNKNOWN_NAME, but the local player's guild tag has no fallback:
        // without local guild data his row shows none, even if the record still carries a tag.
        var own = players.LocalPlayer is { } player && player.UserId == source.userId ? player : null;
        return new(source.userId, source.rank, own?.name ?? source.name
            ?? ArenaPlayer.UNKNOWN_NAME, own is null ? source.guildTag : own.data.guildItemData?.tag, source.score,
            isLocalPlayer: own != null, AvatarModel.FromDto(source.avatar));
    }
}
