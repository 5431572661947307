namespace Game.Players.Seasons;

/// A range of dates that is repeated every year. Begins and ends at midnight in local time.
public record YearlyDateRange
{
    public int Month { get; init; }
    public int Day { get; init; }
    public int Days { get; init; }

    public (DateTime Start, DateTime End) GetRange(int year) => (new(year, Month, Day), new DateTime(year, Month, Day).AddDays(Days));

    /// True if this time is within the yearly date range, even if the range began in the previous year.
    public bool Includes(DateTime moment) => GetRange(GetStartYear(moment)) is var (start, end) && start <= moment && moment < end;

    /// The year in which this date range last began, as seen from the given time.
    public int GetStartYear(DateTime moment) => GetRange(moment.Year).Start <= moment ? moment.Year : moment.Year - 1;
}
