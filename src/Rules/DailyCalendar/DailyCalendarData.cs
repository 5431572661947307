using Game.Battles.Map;
using Game.Rewards;
using Infrastructure.Content;

namespace Game.DailyCalendar;

/// A gift for each day. Whoever stays away misses none: the next one waits.
[Rows("calendars/calendars", NameMember = "name")]
public sealed class DailyCalendarData
{
    public const int ITEMS_PER_ROW = 3;

    public required string Name { get; set; }

    /// By which a save knows it.
    public required string CalendarID { get; init; }
    public int StartDay { get; init; } = 1;

    /// It starts over after its last day.
    public bool IsInfinite { get; init; }

    /// So many days are filled with the usual goods, for players who earn so much a day; then come the tiles that are written.
    public int FilledDays { get; init; }
    public int DiamondsADay { get; init; }
    public IReadOnlyList<DailyCalendarTile> Tiles { get; init; } = [];

    public IReadOnlyList<DailyCalendarUnlockCondition> Conditions { get; init; } = [];
    public DailyCalendarHeroBannerData? HeroBanner { get; init; }

    public int TilesCount => FilledDays + Tiles.Count;
}

public sealed record DailyCalendarTile(PlayerReward reward, TileType tileType = TileType.Regular);

/// The hero who waits in a calendar, and by which skills he is known there.
public sealed class DailyCalendarHeroBannerData
{
    public BattleScenery Background { get; init; }
    public int Hero { get; init; }
    public IReadOnlyList<string> Highlights { get; init; } = [];
}
