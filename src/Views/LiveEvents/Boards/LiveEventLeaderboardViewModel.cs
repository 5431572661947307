using Game.Leaderboards;

namespace Game.LiveEvents.Boards;

/// A board about one event.
public interface ILiveEventLeaderboardViewModel : ILeaderboardViewModel
{
    /// What is asked for last is shown.
    Task Refresh(CancellationToken cancellationToken, LiveEvent liveEvent);
}

/// Keeps the answer for an event that is no longer wanted from the board of the next.
public abstract class EventLeaderboardViewModel(LeaderboardViewModel.Dependencies services) : LeaderboardViewModel(services), ILiveEventLeaderboardViewModel
{
    string eventId = "unknown";
    (string EventId, CancellationToken Asker)? asked;

    protected override string ReportSource => $"Tournament Leaderboard: {eventId}";
    protected bool IsRefreshing => asked is not null;
    protected string? OwnUserId => Players.LocalPlayer?.UserId;

    public async Task Refresh(CancellationToken cancellationToken, LiveEvent liveEvent)
    {
        var question = (liveEvent.Id, cancellationToken);
        if (asked == question) return;
        asked = question;
        Action publish = () => Show(isOk: false, []);             // whoever waits is told even if the question itself fails
        try { publish = await Load(cancellationToken, liveEvent); }
        finally
        {
            if (asked == question)
            {
                (eventId, asked) = (liveEvent.Id, null);
                if (!cancellationToken.IsCancellationRequested) publish();
            }
        }
    }

    /// Asks the server, and returns what then shows the rows.
    protected abstract Task<Action> Load(CancellationToken cancellationToken, LiveEvent liveEvent);

    protected void Show(bool isOk, IEnumerable<LiveEventLeaderboardItemViewModel> rows)
    {
        items.Clear();
        items.AddRange(rows);
        InvokeRefreshRequired(new(isOk, this, items.Find(item => item.ShouldHighlight)));
    }
}

/// The player among those who fight for the same ranks, each with what he would win now.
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
