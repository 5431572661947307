using Infrastructure.Clocks;

namespace Game.LiveEvents.DeckOfFate;

/// Provides the latest event with a deck of cards. It is used for rewards of deck coins, which pay for revealing cards, if they don't specify an event.
public interface IDeckLiveEventProvider
{
    /// The latest event of the type Deck of Fate, in which the player turns cards, even if it is over.
    LiveEvent? GetLatestDeckEvent();

    /// Sets the manager of the live events. It isn't injected, since it depends on this provider itself.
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
