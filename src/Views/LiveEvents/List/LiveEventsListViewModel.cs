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

    /// There is none.
    Error = 1,
    Loaded = 2,
    NotConnected = 3,
}

/// The events of one kind: what runs, what is announced, and what is over and still has something for the player.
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

    /// Asks the server how things stand. What is known already can be seen meanwhile; else it waits, though not for ever.
    public async Task RefreshState(CancellationToken token)
    {
        State.Value = connection.IsConnectedToInternet && ActiveEvents.Count + UpcomingEvents.Count == 0 ? ScreenLoadingState.Loading : Outcome;
        var refresh = liveEvents.Refresh(token);
        await Task.WhenAny(refresh, frameScheduler.Delay(LongestWait, unscaled: true, token));
        if (token.IsCancellationRequested) return;
        State.Value = Outcome;
        await refresh;                                            // a late answer is still shown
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

    /// Asked in every frame: an event goes to where it belongs when its time has come, and points may come late from the server.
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

    /// Decks first.
    LiveEventsPanelViewModel[] InOrder(IEnumerable<LiveEvent> some, Func<LiveEvent, long> time)
        => [.. some.OrderByDescending(one => one.Data.IsDeckType).ThenBy(time).Select(PanelOf)];

    /// Who looks at an event goes on looking at the same.
    LiveEventsPanelViewModel PanelOf(LiveEvent one)
        => known.Find(panel => panel.LiveEvent.Data == one.Data && panel.LiveEvent.Progress == one.Progress) ?? panels.Create(one);
}
