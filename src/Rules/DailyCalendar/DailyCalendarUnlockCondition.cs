namespace Game.DailyCalendar;

public abstract class DailyCalendarUnlockCondition
{
    public abstract bool IsUnlocked(DailyCalendarUtils utils);
}

/// Unlocks a calendar of daily rewards in the same period of every year. The last day is included, and the period may extend over the new year.
public sealed class DailyCalendarDateRangeUnlockCondition : DailyCalendarUnlockCondition
{
    public int DayStart { get; init; } = 1;
    public int MonthStart { get; init; } = 1;
    public int DayEnd { get; init; } = 31;
    public int MonthEnd { get; init; } = 12;

    public override bool IsUnlocked(DailyCalendarUtils utils)
    {
        var (today, start, end) = ((utils.TimeProvider.Today.Month, utils.TimeProvider.Today.Day), (MonthStart, DayStart), (MonthEnd, DayEnd));
        var (hasBegun, isOver) = (today.CompareTo(start) >= 0, today.CompareTo(end) > 0);
        return start.CompareTo(end) <= 0 ? hasBegun && !isOver : hasBegun || !isOver;
    }
}

/// Unlocks a calendar of daily rewards when another calendar is completed. A calendar that restarts is never completed.
public sealed class DailyCalendarDependencyUnlockCondition : DailyCalendarUnlockCondition
{
    public required DailyCalendarData CalendarDependency { get; init; }

    public override bool IsUnlocked(DailyCalendarUtils utils) => utils.AreAllRewardsCollected(CalendarDependency);
}

public sealed class DailyCalendarUnlockAfterPlaySessions : DailyCalendarUnlockCondition
{
    public int PlaySessionToUnlockAt { get; init; }

    public override bool IsUnlocked(DailyCalendarUtils utils) => utils.IsPlaySessionGreaterOrEqualTo(PlaySessionToUnlockAt);
}

public sealed class DailyCalendarUnlockAfterStageCompletion : DailyCalendarUnlockCondition
{
    public int CompletedStagesCount { get; init; }

    public override bool IsUnlocked(DailyCalendarUtils utils) => utils.DidCompleteStages(CompletedStagesCount);
}
