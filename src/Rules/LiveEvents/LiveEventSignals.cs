namespace Game.LiveEvents;

/// Fired with the current events after they were updated. The list is a copy.
public readonly record struct LiveEventsRefreshedSignal
{
    public LiveEventsRefreshedSignal(IEnumerable<LiveEvent> events) => Events = [.. events];

    public IReadOnlyList<LiveEvent> Events { get; }
}

/// Fired when the paid track of an event was unlocked or revoked.
public readonly record struct LiveEventSubscriptionStateChangedSignal(LiveEvent liveEvent);
