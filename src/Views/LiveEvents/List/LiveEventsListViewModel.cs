using Game.Cloud;
using Game.LiveEvents.Panel;
using Game.Missions;
using Infrastructure.Clocks;
using Infrastructure.Signals;

namespace Game.LiveEvents.List;

/// The events of one kind: what runs, what is announced, and what is over and still has something for the player.
public sealed class LiveEventsListViewModel(ILiveEventsManager liveEvents, LiveEventsPanelViewModel.Factory panels, IInternetConnectionManager connection, ITimeProvider clock)
{
    readonly Listening listening = new();
    readonly List<LiveEvent> ended = [];
    List<LiveEventsPanelViewModel> known = [];
    DateTime? nextEnd;

    public event Action? OnStateChanged;

    public SideQuestType EventType { get; set; } = SideQuestType.Event;
    public IReadOnlyList<LiveEventsPanelViewModel> ActiveEvents { get; private set; } = [];
    public IReadOnlyList<LiveEventsPanelViewModel> UpcomingEvents { get; private set; } = [];
    public IReadOnlyList<LiveEventsPanelViewModel> EndedEvents { get; private set; } = [];

    public bool IsOfflineWarningVisible => !connection.IsConnectedToInternet && (liveEvents.AllLiveEvents.Count == 0 || EventType == SideQuestType.Tournament);

    public void HandleOnEnable()
    {
        HandleOnDisable();
        void AfterRefresh(IReadOnlyList<LiveEvent> all) => Refresh();
        listening.To(() => liveEvents.OnEventsRefreshed += AfterRefresh, () => liveEvents.OnEventsRefreshed -= AfterRefresh);
        listening.To(() => connection.OnInternetConnectionChanged += Refresh, () => connection.OnInternetConnectionChanged -= Refresh);
    }

    public void HandleOnDisable() => listening.Dispose();

    public void Refresh()
    {
        var all = liveEvents.AllLiveEvents.Where(one => one.Type == EventType).ToList();
        ActiveEvents = InOrder(all.Where(one => one.IsLive), one => one.EndTime);
        UpcomingEvents = InOrder(all.Where(one => one.StartTime.isInFuture(clock)), one => one.StartTime);
        liveEvents.GetEndedEvents(ended);
        EndedEvents = [.. ended.Where(one => one.Type == EventType).Select(PanelOf)];
        known = [.. ActiveEvents, .. UpcomingEvents, .. EndedEvents];
        nextEnd = ActiveEvents.Select(one => (DateTime?)one.LiveEvent.EndTime.localTimeFromTimestamp()).Concat(UpcomingEvents.Select(one => (DateTime?)one.LiveEvent.StartTime.localTimeFromTimestamp())).Min();
        OnStateChanged?.Invoke();
    }

    /// Asked in every frame: an event goes to where it belongs when its time has come.
    public void RefreshIfDue()
    {
        if (clock.Now > nextEnd) Refresh();
    }

    /// Decks first.
    LiveEventsPanelViewModel[] InOrder(IEnumerable<LiveEvent> some, Func<LiveEvent, long> time) => [.. some.OrderByDescending(one => one.Data.IsDeckType).ThenBy(time).Select(PanelOf)];

    /// Who looks at an event goes on looking at the same.
    LiveEventsPanelViewModel PanelOf(LiveEvent one) => known.Find(panel => panel.LiveEvent.Data == one.Data && panel.LiveEvent.Progress == one.Progress) ?? panels.Create(one);
}
