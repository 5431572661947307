using Infrastructure.Clocks;

/// The machine's time, and as much more as the remote has asked for.
sealed class MovedClock : ITimeProvider
{
    public TimeSpan Ahead { get; set; }
    public DateTime Now => (DateTime.UtcNow + Ahead).ToLocalTime();
    public DateTime Today => Now.Date;
}
