/*
 * Converts rewards to diamonds and expresses them as days of a regular player's income, to hold
 * them against their goals. Print first values the quests and prize of each mini event at the day
 * it can start. Then it plays a household through 364 days from day 31, taking the mine's diamonds
 * and the calendar's gift once a day. Sum prices the rewards, and Earned supplies the income that
 * they are divided by.
 */
using Game.DailyCalendar;
using Game.DailyDiamonds;
using Game.MiniEvents;
using Game.Rewards;
using Game.StaticData.Economy;
using Tests;
using Tests.Players;

/// Compares the rewards that need no battle with the budgets in docs/economy.md.
static class GiftsTime
{
    const int Year = 364;
    const double MiniEventGoal = .5, TileGoal = .015, WeeklyTileGoal = .05;

    /// A regular player's income per day, in diamonds.
    static readonly (int Day, int Diamonds)[] earnings = [(1, 800), (3, 1000), (7, 1300), (14, 1700), (30, 2100), (90, 3300), (180, 4300), (365, 4400)];

    /// The day on which each mini event can start, since at most two run at the same time.
    static readonly Dictionary<string, int> beginnings = new()
    {
        ["Starter"] = 1,
        ["Guilds"] = 2,
        ["Dragons"] = 4,
        ["Summon"] = 7,
        ["Builder"] = 8,
        ["PhantomPortal"] = 11,
        ["DungeonArtifacts"] = 13,
    };

    static readonly RewardTypeToDiamondsConversionDataObject diamondValues = RealContent.Tables.Table<RewardTypeToDiamondsConversionDataObject>();

    [Benchmark("gifts", "compares the rewards of the calendar, the diamond mine and mini events with their budgets")]
    public static void Print()
    {
        using var home = new Household(GrownPlayer.Disk(30, new(2026, 1, 5, 19, 0, 0)), new(2026, 1, 6, 19, 0, 0), RealContent.Tables);
        foreach (var (name, day) in beginnings)
        {
            var one = RealContent.Tables.Rows<MiniEventDataObject>()[name];
            // Goals without rewards count as nothing.
            var (quests, prize) = (Sum(one.Missions!.Missions.SelectMany(mission => mission.goals).SelectMany(goal => goal.rewards ?? [])), Sum(one.Missions.CompleteAllMissionsConfig!.Rewards));
            Console.WriteLine($"{name,-16} from day {day,2}: quests {quests,4:0} ◆, great prize {prize,4:0} ◆, {(quests + prize) / Earned(day):0.00} days' worth (goal {MiniEventGoal})");
        }

        var (utils, collector, dailyDiamonds) = (home.Get<DailyCalendarUtils>(), home.Get<DailyCalendarCollector>(), home.Get<DailyDiamondsManager>());
        double gifts = 0, planned = 0, dug = 0, spent = 0;
        // The clock moves on in the loop's header, so days that are left early with continue pass
        // as well.
        for (var day = 31; day < 31 + Year; day++, home.Clock.Now = home.Clock.Now.AddDays(1))
        {
            // Upgrades at most once a day, before collecting. The cost is added before
            // TryUpgradeMine runs, since the current level may be another one afterwards.
            if (dailyDiamonds.CanUpgradeMine && home.Player.diamonds >= dailyDiamonds.CurrentLevelEconomy.upgradeCost) (spent, _) = (spent + dailyDiamonds.CurrentLevelEconomy.upgradeCost, dailyDiamonds.TryUpgradeMine());
            dug += dailyDiamonds.CollectDiamondMine()?.amount ?? 0;
            var calendar = utils.RelevantCalendar!;
            var tile = utils.QueryTile(calendar, utils.GetCollectibleRewardTileIndex(calendar));
            if (!collector.TryCollect(calendar)) throw new InvalidOperationException($"There is no gift on day {day}.");
            // Skips the plan as well as the gift, so that both totals cover the same days.
            if (tile.reward.rewardType is RewardType.hero or RewardType.Shard) continue;               // promised heroes aren't part of the budget
            gifts += Sum([tile.reward]) / Earned(day);
            planned += tile.type == TileType.Milestone ? WeeklyTileGoal : TileGoal;
        }
        Console.WriteLine($"calendar: a gift on each of {Year} days, {gifts:0.0} days' worth without heroes (goal {planned:0.0})");
        Console.WriteLine($"mine: {dug:0} ◆ in the year for {spent:0} ◆, taken once a day");
    }

    static double Sum(IEnumerable<PlayerReward> rewards) => rewards.Sum(reward => diamondValues.GetDiamondConversionPriceForReward(reward, ifNotFound: 20, considerAmount: true));

    /// <summary>
    /// Interpolates between the neighbouring points of earnings, which must be sorted by day. Day
    /// 60 lies halfway between 2100 on day 30 and 3300 on day 90, which gives 2700. Days before the
    /// first point get its value, and days after 365, which the calendar reaches, get 4400.
    /// </summary>
    static double Earned(int day)
    {
        var next = Array.FindIndex(earnings, point => point.Day >= day);
        if (next <= 0) return earnings[next < 0 ? ^1 : 0].Diamonds;
        var (from, to) = (earnings[next - 1], earnings[next]);
        return from.Diamonds + (to.Diamonds - from.Diamonds) * (day - from.Day) / (double)(to.Day - from.Day);
    }
}
