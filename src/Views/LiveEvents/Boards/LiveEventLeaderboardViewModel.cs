using Game.Leaderboards;

namespace Game.LiveEvents.Boards;

public interface ILiveEventLeaderboardViewModel : ILeaderboardViewModel
{
    /// Loads the leaderboard. If another one is requested meanwhile, this result is ignored.
    Task Refresh(CancellationToken cancellationToken, LiveEvent liveEvent);
}

/// The base class for leaderboards of events. Ignores results for events that are no longer displayed.
public abstract class EventLeaderboardViewModel(LeaderboardViewModel.Dependencies services) : LeaderboardViewModel(services), ILiveEventLeaderboardViewModel
{
    string eventId = "unknown";
    (string EventId, CancellationToken Asker)? currentRequest;

    protected override string ReportSource => $"Tournament Leaderboard: {eventId}";
    protected bool IsRefreshing => currentRequest is not null;
    protected string? OwnUserId => Players.LocalPlayer?.UserId;

    public async Task Refresh(CancellationToken cancellationToken, LiveEvent liveEvent)
    {
        var question = (liveEvent.Id, cancellationToken);
        if (currentRequest == question) return;
        currentRequest = question;
        Action publish = () => Show(isOk: false, []);             // this message is shown if loading throws an exception
        try { publish = await Load(cancellationToken, liveEvent); }
        finally
        {
            if (currentRequest == question)
            {
                (eventId, currentRequest) = (liveEvent.Id, null);
                if (!cancellationToken.IsCancellationRequested) publish();
            }
        }
    }

    /// Loads the rows of the event's leaderboard and returns the action that displays them.
    protected abstract Task<Action> Load(CancellationToken cancellationToken, LiveEvent liveEvent);

    protected void Show(bool isOk, IEnumerable<LiveEventLeaderboardItemViewModel> rows)
    {
        items.Clear();
        items.AddRange(rows);
        InvokeRefreshRequired(new(isOk, this, items.Find(item => item.ShouldHighlight)));
    }
}

/// The leaderboard of a tournament, with the reward that each player would currently get.
public sealed class LiveEventLeaderboardViewModel(ILiveEventsManager liveEvents, LeaderboardViewModel.Dependencies services)
    : EventLeaderboardViewModel(services)
{
    protected override string GetReportBottomDataHeader() => "Live Event Players";

    protected override async Task<Action> Load(CancellationToken cancellationToken, LiveEvent liveEvent)
    {
        List<LiveEventLeaderboardItemViewModel> rows = [];
        var answer = await liveEvents.GetLeaderboard(cancellationToken, liveEvent, rows);
        return () =>
        {
            if (answer.IsOk && rows.Find(row => row.UserId == OwnUserId) is { } own) liveEvents.SyncWithBackendScore(liveEvent, own.ScoreInt);
            Show(answer.IsOk, answer.IsOk ? rows : []);
        };
    }
}
