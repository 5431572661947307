namespace Game.Players.Seasons;

/// A stretch of the calendar that comes round every year. It begins and ends at midnight, as the player's clock tells it.
public record YearlyDates
{
    public int Month { get; init; }
    public int Day { get; init; }
    public int Days { get; init; }

    public (DateTime Start, DateTime End) In(int year) => (new(year, Month, Day), new DateTime(year, Month, Day).AddDays(Days));

    /// It may have begun last year.
    public bool Includes(DateTime moment) => new[] { moment.Year - 1, moment.Year }.Select(In).Any(run => run.Start <= moment && moment < run.End);
}
