using Game.Rewards;
using Game.StaticData.Economy;
using Infrastructure.Content;

namespace Game.DailyCalendar;

/// The rewards for those days of the daily reward calendars that don't define one, used in turn. Their amounts are adapted to the player's progress.
[Table("calendars/goods.json")]
public sealed class CalendarRewardPool
{
    public IReadOnlyList<PlayerReward> Regular { get; init; } = [];
    public IReadOnlyList<PlayerReward> Weekly { get; init; } = [];
}

/// Provides the rewards for all days of a calendar of daily rewards. Days for which the calendar defines no reward get one that fits the player's progress.
public sealed class CalendarTileProvider(CalendarRewardPool rewardPool, RewardTypeToDiamondsConversionDataObject values)
{
    const int DaysInWeek = 7;
    const double RegularShare = .015, WeeklyShare = .05;         // a reward's worth, as a share of what a player at this point earns per day

    readonly Dictionary<DailyCalendarData, IReadOnlyList<DailyCalendarTile>> known = [];

    public IReadOnlyList<DailyCalendarTile> Of(DailyCalendarData calendar) =>
        known.TryGetValue(calendar, out var tiles)
            ? tiles : known[calendar] = [.. Enumerable.Range(1, calendar.FilledDays).Select(day => Fill(calendar, day)), .. calendar.Tiles];

    DailyCalendarTile Fill(DailyCalendarData calendar, int day)
    {
        var week = Math.DivRem(day, DaysInWeek, out var dayOfWeek);
        return dayOfWeek == 0
            ? new(ScaleToWorth(rewardPool.Weekly[(week - 1) % rewardPool.Weekly.Count], calendar.DiamondsADay * WeeklyShare), TileType.Milestone)
            : new(ScaleToWorth(rewardPool.Regular[(day - week - 1) % rewardPool.Regular.Count], calendar.DiamondsADay * RegularShare));
    }

    PlayerReward ScaleToWorth(PlayerReward reward, double worth)
    {
        var steps = Math.Round(worth / values.GetDiamondConversionPriceForReward(reward, ifNotFound: 1, considerAmount: true));
        return new(reward) { amount = reward.amount * (int)Math.Max(1, steps) };
    }
}
