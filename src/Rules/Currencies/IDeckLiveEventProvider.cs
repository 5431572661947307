namespace Game.Currencies;

/// Knows the events that have a deck of cards.
public interface IDeckLiveEventProvider
{
    IDeckEvent? GetLatestDeckEvent();
}

/// What a bar needs of such an event: each has a currency of its own.
public interface IDeckEvent
{
    string Id { get; }
    string? PointsIcon { get; }
}
