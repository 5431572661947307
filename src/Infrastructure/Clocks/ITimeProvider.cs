namespace Infrastructure.Clocks;

/// The game's clock, in local time.
public interface ITimeProvider
{
    DateTime Now { get; }
    DateTime Today { get; }

    /// The last verified time if the present time isn't verified, because the player may have changed the clock since. Otherwise null.
    DateTime? GuessedSince => null;
}
