using Game.Battles.Map;
using Game.Rewards;
using Infrastructure.Content;

namespace Game.DailyCalendar;

/// A calendar with one reward per day. Missed days aren't lost: the player simply continues with the next reward.
[Rows("calendars/calendars", NameMember = "name")]
public sealed class DailyCalendarData
{
    public const int ITEMS_PER_ROW = 3;

    public required string Name { get; set; }

    /// The id under which the player's progress in this calendar of daily rewards is saved.
    public required string CalendarID { get; init; }
    public int StartDay { get; init; } = 1;

    /// True if this calendar of daily rewards restarts after its last day.
    public bool IsInfinite { get; init; }

    /// The number of days at the beginning of the calendar whose rewards are chosen automatically. They suit a player who earns DiamondsADay diamonds a day.
    /// The days defined in Tiles follow.
    public int FilledDays { get; init; }
    public int DiamondsADay { get; init; }
    public IReadOnlyList<DailyCalendarTile> Tiles { get; init; } = [];

    public IReadOnlyList<DailyCalendarUnlockCondition> Conditions { get; init; } = [];
    public DailyCalendarHeroBannerData? HeroBanner { get; init; }

    public int TilesCount => FilledDays + Tiles.Count;
}

public sealed record DailyCalendarTile(PlayerReward reward, TileType tileType = TileType.Regular);

/// The hero given at the end of a calendar of daily rewards, and those of his skills that are presented there.
public sealed class DailyCalendarHeroBannerData
{
    public BattleScenery Background { get; init; }
    public int Hero { get; init; }
    public IReadOnlyList<string> Highlights { get; init; } = [];
}
