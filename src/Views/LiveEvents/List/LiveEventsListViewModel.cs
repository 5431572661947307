using Game.Cloud;
using Game.LiveEvents.Panel;
using Game.Missions;
using Infrastructure.Clocks;
using Infrastructure.Signals;
using Infrastructure.Values;
using Infrastructure.Waiting;

namespace Game.LiveEvents.List;

public enum ScreenLoadingState
{
    Loading = 0,

    /// The list can't be shown, because there are no events.
    Error = 1,
    Loaded = 2,
    NotConnected = 3,
}

/// The events of a type: active, announced, and completed ones with remaining rewards.
public sealed class LiveEventsListViewModel(ILiveEventsManager liveEvents, LiveEventsPanelViewModel.Factory panels,
    IInternetConnectionManager connection, ITimeProvider clock, IFrameScheduler frameScheduler)
{
    const double LongestWait = 15;

    readonly SubscriptionSet subscriptionSet = new();
    readonly List<LiveEvent> ended = [];
    List<LiveEventsPanelViewModel> known = [];
    DateTime? nextEnd;
    int points;

    public event Action? OnStateChanged;

    public Observable<ScreenLoadingState> State { get; } = new();

    public SideQuestType EventType { get; set; } = SideQuestType.Event;
    public IReadOnlyList<LiveEventsPanelViewModel> ActiveEvents { get; private set; } = [];
    public IReadOnlyList<LiveEventsPanelViewModel> UpcomingEvents { get; private set; } = [];
    public IReadOnlyList<LiveEventsPanelViewModel> EndedEvents { get; private set; } = [];

    public bool IsOfflineWarningVisible => !connection.IsConnectedToInternet && (liveEvents.AllLiveEvents.Count == 0 || EventType == SideQuestType.Tournament);

    public void HandleOnEnable()
    {
        HandleOnDisable();
        void AfterRefresh(IReadOnlyList<LiveEvent> all) => Refresh();
        subscriptionSet.To(() => liveEvents.OnEventsRefreshed += AfterRefresh, () => liveEvents.OnEventsRefreshed -= AfterRefresh);
    }

    public void HandleOnDisable() => subscriptionSet.Dispose();

    /// Updates this list of live events from the server. Events that are already known stay visible meanwhile. If there are none, a loading animation is
    /// shown for a limited time.
    public async Task RefreshState(CancellationToken token)
    {
        State.Value = connection.IsConnectedToInternet && ActiveEvents.Count + UpcomingEvents.Count == 0 ? ScreenLoadingState.Loading : Outcome;
        var refresh = liveEvents.Refresh(token);
        await Task.WhenAny(refresh, frameScheduler.Delay(LongestWait, unscaled: true, token));
        if (token.IsCancellationRequested) return;
        State.Value = Outcome;
        await refresh;                                            // a late response is still used
        if (!token.IsCancellationRequested) Refresh();
    }

    public void Refresh()
    {
        var all = liveEvents.AllLiveEvents.Where(one => one.Type == EventType).ToList();
        ActiveEvents = InOrder(all.Where(one => one.IsLive), one => one.EndTime);
        UpcomingEvents = InOrder(all.Where(one => one.StartTime.isInFuture(clock)), one => one.StartTime);
        liveEvents.GetEndedEvents(ended);
        EndedEvents = [.. ended.Where(one => one.Type == EventType).Select(PanelOf)];
        known = [.. ActiveEvents, .. UpcomingEvents, .. EndedEvents];
        nextEnd = ActiveEvents.Select(one => (DateTime?)one.LiveEvent.EndTime.localTimeFromTimestamp())
            .Concat(UpcomingEvents.Select(one => (DateTime?)one.LiveEvent.StartTime.localTimeFromTimestamp())).Min();
        points = CountPoints();
        if (State.Value != ScreenLoadingState.Loading) State.Value = Outcome;
        OnStateChanged?.Invoke();
    }

    /// Updates the list of live events if one has started or ended, or if points have arrived from the server. Called in each frame.
    public void RefreshIfDue()
    {
        if (clock.Now > nextEnd || CountPoints() != points) Refresh();
    }

    int CountPoints()
    {
        var sum = 0;
        foreach (var panel in known) sum += panel.Scores.Points;
        return sum;
    }

    ScreenLoadingState Outcome => !connection.IsConnectedToInternet ? ScreenLoadingState.NotConnected
        : liveEvents.AllLiveEvents.Any(one => one.Type == EventType) ? ScreenLoadingState.Loaded : ScreenLoadingState.Error;

    /// Sorts live events by time. The event Deck of Fate comes first.
    LiveEventsPanelViewModel[] InOrder(IEnumerable<LiveEvent> events, Func<LiveEvent, long> time)
        => [.. events.OrderByDescending(one => one.Data.IsDeckType).ThenBy(time).Select(PanelOf)];

    /// Reuses the view model of an event that hasn't changed, so that an open screen keeps it.
    LiveEventsPanelViewModel PanelOf(LiveEvent one)
        => known.Find(panel => panel.LiveEvent.Data == one.Data && panel.LiveEvent.Progress == one.Progress) ?? panels.Create(one);
}
