namespace Infrastructure.Clocks;

/// The present moment, the same for the whole game, in local time.
public interface ITimeProvider
{
    DateTime Now { get; }
    DateTime Today { get; }

    /// Null as long as the time counts as true. Else the last moment that was: later ones may be as somebody has set them.
    DateTime? GuessedSince => null;
}
