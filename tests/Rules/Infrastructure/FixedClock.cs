using Infrastructure.Clocks;

namespace Tests.Infrastructure;

/// A clock that only the test moves.
public sealed class FixedClock : ITimeProvider
{
    public DateTime Now { get; set; }
    public DateTime Today => Now.Date;
    public DateTime? GuessedSince { get; set; }
}
