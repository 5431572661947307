using Infrastructure.Clocks;

namespace Tests.Infrastructure;

/// Stands still until a test moves it.
public sealed class FixedClock : ITimeProvider
{
    public DateTime Now { get; set; }
    public DateTime Today => Now.Date;
    public DateTime? GuessedSince { get; set; }
}
