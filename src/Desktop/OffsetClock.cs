using System.Globalization;
using Infrastructure.Clocks;

/// The system time plus an offset that automated tests can change. The argument "--date=2027-06-20" starts the game on that day at noon.
sealed class OffsetClock : ITimeProvider
{
    public const string Date = "--date=";

    public OffsetClock(string[] args)
    {
        if (Array.Find(args, word => word.StartsWith(Date)) is { } given)
            Offset = DateTime.ParseExact(given[Date.Length..], "yyyy-MM-dd", CultureInfo.InvariantCulture).AddHours(12) - DateTime.Now;
    }

    public TimeSpan Offset { get; set; }
    public DateTime Now => (DateTime.UtcNow + Offset).ToLocalTime();
    public DateTime Today => Now.Date;
}
