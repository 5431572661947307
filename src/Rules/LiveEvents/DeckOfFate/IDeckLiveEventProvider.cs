using Infrastructure.Clocks;

namespace Game.LiveEvents.DeckOfFate;

/// Knows the event whose coins are meant where none is named.
public interface IDeckLiveEventProvider
{
    /// The one that has begun last, even if it is over.
    LiveEvent? GetLatestDeckEvent();

    /// The manager needs the provider itself, and comes later.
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
