using Infrastructure.Clocks;

namespace Game.LiveEvents.DeckOfFate;

/// Provides the event whose deck coins are meant if none is specified.
public interface IDeckLiveEventProvider
{
    /// The event with a deck that began last, even if it is over.
    LiveEvent? GetLatestDeckEvent();

    /// Sets the manager that knows the events. It isn't injected, since it depends on this provider itself.
    void SetLiveEventsManager(ILiveEventsManager liveEventsManager);
}

sealed class DeckLiveEventProvider(ITimeProvider timeProvider) : IDeckLiveEventProvider
{
    readonly List<LiveEvent> ended = [];
    ILiveEventsManager? liveEvents;

    public void SetLiveEventsManager(ILiveEventsManager liveEventsManager) => liveEvents = liveEventsManager;

    public LiveEvent? GetLatestDeckEvent()
    {
        if (liveEvents is null) return null;
        liveEvents.GetEndedEvents(ended);
        LiveEvent? latest = null;
        foreach (var one in liveEvents.AllLiveEvents.Concat(ended))
            if (one.Data.IsDeckType && !one.StartTime.isInFuture(timeProvider) && !(one.StartTime <= latest?.StartTime)) latest = one;
        return latest;
    }
}
