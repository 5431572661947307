using MemoryPack;

namespace Game.DailyCalendar;

/// The player's progress in one calendar of daily rewards.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class DailyCalendarState
{
    [MemoryPackOrder(0)] public string? CalendarID;
    [MemoryPackOrder(1)] public int LastCollectedIndex = -1;
    [MemoryPackOrder(2)] public int DaysOffset; // increases each time the calendar restarts
}
