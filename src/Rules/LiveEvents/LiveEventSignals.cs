namespace Game.LiveEvents;

public readonly record struct LiveEventsRefreshedSignal(IReadOnlyList<LiveEventData> LiveEvents);
