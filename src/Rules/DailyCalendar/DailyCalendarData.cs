using Game.Battles.Map;
using Game.Rewards;
using Infrastructure.Content;

namespace Game.DailyCalendar;

/// A calendar with a gift for each day. If the player stays away, the next gift waits for him.
[Rows("calendars/calendars", NameMember = "name")]
public sealed class DailyCalendarData
{
    public const int ITEMS_PER_ROW = 3;

    public required string Name { get; set; }

    /// Saves know the calendar by this id.
    public required string CalendarID { get; init; }
    public int StartDay { get; init; } = 1;

    /// It starts over after its last day.
    public bool IsInfinite { get; init; }

    /// How many days come first, filled with goods for players who earn DiamondsADay. The written tiles follow them.
    public int FilledDays { get; init; }
    public int DiamondsADay { get; init; }
    public IReadOnlyList<DailyCalendarTile> Tiles { get; init; } = [];

    public IReadOnlyList<DailyCalendarUnlockCondition> Conditions { get; init; } = [];
    public DailyCalendarHeroBannerData? HeroBanner { get; init; }

    public int TilesCount => FilledDays + Tiles.Count;
}

public sealed record DailyCalendarTile(PlayerReward reward, TileType tileType = TileType.Regular);

/// The hero at the end of a calendar, and the skills that are shown there.
public sealed class DailyCalendarHeroBannerData
{
    public BattleScenery Background { get; init; }
    public int Hero { get; init; }
    public IReadOnlyList<string> Highlights { get; init; } = [];
}
