namespace Infrastructure.Clocks;

/// The game's clock, in local time.
public interface ITimeProvider
{
    DateTime Now { get; }
    DateTime Today { get; }

    /// Null while the time is verified. Otherwise the last verified time: the player may have changed the clock since.
    DateTime? GuessedSince => null;
}
