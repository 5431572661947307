using MemoryPack;

namespace Game.DailyCalendar;

/// How far the player has come in one calendar.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class DailyCalendarState
{
    [MemoryPackOrder(0)] public string? CalendarID;
    [MemoryPackOrder(1)] public int LastCollectedIndex = -1;
    [MemoryPackOrder(2)] public int DaysOffset; // grows each time when a calendar starts over
}
