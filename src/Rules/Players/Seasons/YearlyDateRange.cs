namespace Game.Players.Seasons;

/// A stretch of the calendar that comes round every year. It begins and ends at midnight, as the player's clock tells it.
public record YearlyDateRange
{
    public int Month { get; init; }
    public int Day { get; init; }
    public int Days { get; init; }

    public (DateTime Start, DateTime End) In(int year) => (new(year, Month, Day), new DateTime(year, Month, Day).AddDays(Days));

    /// It may have begun last year.
    public bool Includes(DateTime moment) => In(RunAt(moment)) is var (start, end) && start <= moment && moment < end;

    /// The year of the last one that has begun by then.
    public int RunAt(DateTime moment) => In(moment.Year).Start <= moment ? moment.Year : moment.Year - 1;
}
