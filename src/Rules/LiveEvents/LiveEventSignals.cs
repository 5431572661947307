namespace Game.LiveEvents;

/// With the events as they are now; the list doesn't change afterwards.
public readonly record struct LiveEventsRefreshedSignal
{
    public LiveEventsRefreshedSignal(IEnumerable<LiveEvent> events) => Events = [.. events];

    public IReadOnlyList<LiveEvent> Events { get; }
}

/// A booster was opened or taken back.
public readonly record struct LiveEventSubscriptionStateChangedSignal(LiveEvent liveEvent);
