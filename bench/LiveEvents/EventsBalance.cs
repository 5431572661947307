/*
 * Plays the schedule of live events with simulated players and prints whether the results meet the
 * goals. Quick checks of the calendar, the speed, the card odds and the guild goals come first.
 * Then each of three players lives through the cycles at each of four stages, in a world and with
 * a random generator of their own, so that two simulations can run at once. Each event they finish
 * becomes one record, and the table is made of medians over these records. A row needs results of
 * all three players.
 */
using Game.LiveEvents;
using Game.LiveEvents.DeckOfFate;
using Game.LiveEvents.Online;
using Game.Missions;
using Game.StaticData;
using Game.StaticData.Economy;
using Game.Summons;
using Infrastructure.Clocks;
using Tests;
using Tests.Cloud;
using Tests.Players;
using Tests.Society;

/// Checks whether the points of live events suit different players. Three players take part in the schedule several times, with the game's own rules.
static class EventsBalance
{
    /// <summary>
    /// Ten years with three leap days. `Middle` is the index of the regular player, and also that
    /// of day 30 among the event days.
    /// </summary>
    const int TenYears = 3653, Decks = 100_000, Middle = 1;
    /// <summary>
    /// Milliseconds. It is a long because ten years of them don't fit into an int.
    /// </summary>
    const long Day = 24 * 60 * 60 * 1000;

    /// Light players play every second day, and keen ones do twice as much.
    static readonly (string Name, int EveryDays, double Zeal)[] players = [("light", 2, 1), ("regular", 1, 1), ("keen", 1, 2)];

    [Benchmark("events", "checks whether each kind of live event suits light, regular and keen players, and measures the main thread's time for events")]
    public static void Print(int cycles = 13)
    {
        CountDays();
        Measure();
        DrawCards();
        FillGuild();
        var all = EventDay.All.SelectMany(_ => players, (day, player) => (Day: day, Player: player)).AsParallel().WithDegreeOfParallelism(2)
            .SelectMany(one => Live(one.Day, one.Player, cycles)).ToList();

        var (balanced, count) = (0, 0);
        Console.WriteLine($"{"kind",-34}{"day",4}  points a day   light regular keen (share of the tiers; in a tournament also the rank)");
        // Each kind is checked on three of the four days. Kinds that start above the level of day
        // 7 leave out that day, and the others leave out day 90.
        foreach (var (missionType, planned) in RealContent.Tables.Table<LiveEventScheduleConfig>().Kinds)
            foreach (var day in EventDay.All.Where(day => day.Day != (planned.FromLevel > EventDay.All[0].Level ? EventDay.All[0].Day : 90)))
            {
                var runs = players.Select(player => all.Where(run => run.Kind == missionType && run.Day == day.Day && run.Player == player.Name).ToList()).ToList();
                if (runs.Exists(own => own.Count == 0)) continue;
                var (tiers, ranks) = (runs.ConvertAll(own => Median(own.Select(run => run.Tiers))), runs.ConvertAll(own => Median(own.Select(run => (double)run.Rank))));
                // Light players must miss something, regular ones reach at least half and keen
                // ones everything. In tournaments, the regular player must also rank from 10 to 30
                // and the keen one in the first five, while the light one's rank is free. So 40%,
                // 70% and 100% with ranks 60, 18 and 3 pass, but 95% for the keen player fails.
                var hasSucceeded = tiers is [< 1, >= .5, 1] && (planned.Type != SideQuestType.Tournament || ranks is [_, >= 10 and <= 30, <= 5]);
                count++;
                if (hasSucceeded) balanced++;
                Console.WriteLine($"{missionType,-34}{day.Day,4}  {runs[Middle].Average(run => run.PointsADay),9:0}{(hasSucceeded ? "      " : "   !  ")}"
                    + string.Join("  ", players.Select((_, who) => $"{tiers[who],6:0%}{(planned.Type == SideQuestType.Tournament ? $" #{ranks[who]:0}" : "")}")));
            }
        // The diamonds of all events are spread over all simulated days and compared with the
        // worth of one day at this level.
        foreach (var day in EventDay.All)
            Console.WriteLine($"day {day.Day,3}: events pay {all.Where(run => run.Day == day.Day && run.Player == players[Middle].Name).Sum(run => run.Worth) / (cycles * LiveEventScheduleConfig.CycleDays) / DayWorth(day):0.0%} of a regular player's day, without a guild's (goal 7, and 8 with it)");
        Console.WriteLine($"events in balance: {balanced} of {count}");
    }

    static void CountDays()
    {
        var (config, start, missing) = (RealContent.Tables.Table<LiveEventScheduleConfig>(), new DateTime(2026, 5, 4, 12, 0, 0).toTimestamp(), 0);
        for (var day = 0; day < TenYears; day++)
        {
            // Looks at noon of each day. The numeric id counts on through the repetitions from 1,
            // so one less, modulo the number of runs, gives the place in the schedule: ids 1 and
            // `MostRuns` + 1 are both run 0. A day counts as missing if it lacks a tournament or
            // an event that isn't for guilds.
            var running = Sky.Events.EventsBetween(start + day * Day, start + day * Day).Where(one => one.Start <= start + day * Day).Select(one => config.Runs[(one.NumericId - 1) % LiveEventScheduleConfig.MostRuns]).ToList();
            if (!running.Exists(run => config.Kinds[run.Kind].Type == SideQuestType.Tournament) || !running.Exists(run => config.Kinds[run.Kind].Type == SideQuestType.Event && !run.IsForGuilds)) missing++;
        }
        Console.WriteLine($"days of ten years without an event or a tournament: {missing} (goal 0)");
    }

    /// Measures the day with the most events, without saving. The server's time is included, since it runs on the same thread.
    static void Measure()
    {
        using var sky = new Sky();
        var device = sky.Playing(isWhole: true);
        device.Do(() => device.Data.level = EventDay.All[Middle].Level).Run(() => device.Backend.Login(device.Player!));
        // Tries all days of a cycle and moves the clock to the one with the most events, before
        // the device refreshes its own.
        sky.Clock.Now = Enumerable.Range(0, LiveEventScheduleConfig.CycleDays).Select(day => sky.Clock.Now.AddDays(day)).MaxBy(time => Sky.Events.EventsBetween(time.toTimestamp(), time.toTimestamp()).Count);
        var events = device.Get<ILiveEventsManager>();
        device.Run(() => events.Refresh());
        var notifier = device.Get<ILiveEventsActionsNotifier>();
        Tell($"a summon, with {events.AllLiveEvents.Count(one => one.IsLive)} events running", 20, "µs", 1000 * TimeOf(1000, () => notifier.NotifySummonActionByCurrency(SummonCurrency.COMMON)));
        // The aggregation is disposed inside the measured work, so its end counts too.
        Tell("ten of them at once", 20, "µs", 1000 * TimeOf(1000, () =>
        {
            using var together = notifier.BeginAggregation("Bench");
            for (var i = 0; i < 10; i++) notifier.NotifySummonActionByCurrency(SummonCurrency.COMMON);
        }));
        var hunt = events.AllLiveEvents.First(one => one is { IsPersonal: true, IsLive: true });
        Tell("points for one", 20, "µs", 1000 * TimeOf(1000, () => events.AddEventPoints(hunt, 1, "Test")));
        // An hour passes before each refresh, 30 in all. The tournament below is therefore chosen
        // afterwards, so that it is one that is still live.
        Tell("a refresh", 5, "ms", TimeOf(30, () =>
        {
            sky.Clock.Now = sky.Clock.Now.AddHours(1);
            device.Run(() => events.Refresh());
        }));
        var tournament = events.AllLiveEvents.First(one => one is { IsTournament: true, IsLive: true });
        Tell("a board of 50", 2, "ms", TimeOf(30, () => device.Run(() => events.GetLeaderboard(default, tournament, []))));

        // Gives the median in milliseconds, which a few slow rounds hardly move. Callers multiply
        // by 1000 for microseconds.
        double TimeOf(int rounds, Action work)
        {
            var times = new List<double>();
            for (var i = 0; i < rounds; i++) times.Add(SceneTime.Time(work));
            return Median(times);
        }

        static void Tell(string what, int goal, string unit, double time) => Console.WriteLine($"{what}: {time:0.0} {unit} (goal {goal})");
    }

    /// Compares drawn cards with the odds shown to the player: each card is equally likely.
    static void DrawCards()
    {
        using var home = GrownPlayer.AtHome(30);
        var (cards, first) = (home.Get<IDeckCardRewardManager>(), new int[LiveEventScheduler.DeckCards]);
        // One tier for each card, so that an index in the saved order names a card.
        var deck = new LiveEventData { id = "deck", personalTiers = [.. first.Select(_ => new MissionGoal { rewards = [new(Game.Rewards.RewardType.gold, 1)] })] };
        for (var i = 0; i < Decks; i++)
        {
            // Without its saved order, the deck has to be shuffled again by the next call, and the
            // first index of the new order is counted.
            home.Player.data.DeckSaveDataPerEventId.Clear();
            cards.GetCurrentReward(deck);
            first[home.Player.data.GetDeckSaveData("deck").orderedRewardIndexes![0]]++;
        }
        // The largest distance from equal odds, in percentage points. If there were 10 cards, each
        // should come first in 10% of the decks, and 10,300 of 100,000 would be 0.3 off.
        Console.WriteLine($"first card of {Decks:N0} decks: {first.Max(count => Math.Abs(100.0 * count / Decks - 100.0 / first.Length)):0.00} points off the odds (goal 0.5)");
    }

    /// Simulates a guild without the player, whose own points would be added.
    static void FillGuild()
    {
        var reached = new List<double>();
        using var content = DataLoader.Replace(RealContent.Tables);
        using var crowd = new Crowd(1, seed: 3);
        crowd.Found(0, "Larks");
        for (var day = 0; day < 200; day++)
        {
            crowd.Pass(TimeSpan.FromDays(1));
            crowd.World.SimulatePlayers();
            foreach (var liveEvent in crowd.Ask(0, "events-getEventsData")["events"]!.AsArray())
            {
                // The first 21 days are passed over, as are events without a guild's goals, those
                // that haven't begun and those that end more than a day from now.
                if (day < 21 || liveEvent!["guild"] is not { } guild || (long)liveEvent["endTime"]! > crowd.Now + Day || (long)liveEvent["startTime"]! > crowd.Now) continue;
                // Moves time to the event's end before the total is read. Goals at or below the
                // total are reached: with 100, 200 and 300, a total of 250 makes two.
                crowd.Pass(TimeSpan.FromMilliseconds((long)liveEvent["endTime"]! - crowd.Now));
                var total = (int)crowd.Ask(0, "guilds-events-getProgress", ("eventId", (string)liveEvent["id"]!))["guildTotal"]!;
                reached.Add(guild["goals"]!.AsArray().Count(goal => (int)goal!["target"]! <= total));
            }
        }
        Console.WriteLine($"a full guild reaches {reached.Average():0.0} of 8 goals, {reached.Min()} to {reached.Max()} (goal about two thirds, and the last in a good week)");
    }

    static List<Run> Live(EventDay day, (string Name, int EveryDays, double Zeal) player, int cycles)
    {
        // The seed depends on the day and the length of the name, so a run can be repeated, and
        // the three players get different numbers.
        var (random, runs) = (new Random(7 * day.Day + player.Name.Length), new List<Run>());
        using var sky = new Sky();
        var device = sky.Playing(isWhole: true);
        device.Do(() => device.Data.level = day.Level).Run(() => device.Backend.Login(device.Player!));
        // A simulated day starts at 01:00, is played at 18:00 and is evaluated at 23:30.
        sky.Clock.Now = sky.Clock.Now.Date.AddHours(1);
        for (var i = 0; i < cycles * LiveEventScheduleConfig.CycleDays; i++)
        {
            var isPlaying = i % player.EveryDays == 0;
            if (isPlaying) device.Run(() => device.Get<ILiveEventsManager>().Refresh());
            sky.Clock.Now = sky.Clock.Now.AddHours(17);
            if (isPlaying) device.Do(() => day.Live(device, player.Zeal, random)).Frames(3);
            sky.Clock.Now = sky.Clock.Now.AddHours(5).AddMinutes(30);
            // Evaluates events that end before 00:30, while they are still live. This happens on a
            // light player's days off as well.
            foreach (var liveEvent in device.Get<ILiveEventsManager>().AllLiveEvents.Where(one => one is { IsLive: true, IsGuildEvent: false } && one.EndTime < sky.Clock.Now.AddHours(1).toTimestamp()).ToList())
                if (liveEvent.TotalEventRuntimeHours / 24 <= i + 1) runs.Add(Measure(device, liveEvent, day, player.Name));
            sky.Clock.Now = sky.Clock.Now.Date.AddDays(1).AddHours(1);
            device.Data.msgCache.Clear();
        }
        return runs;
    }

    static Run Measure(Device device, LiveEvent liveEvent, EventDay day, string player)
    {
        var (events, points) = (device.Get<ILiveEventsManager>(), device.Get<ILiveEventsManager>().GetScores(liveEvent).Points);
        // A deck has no tiers to pass, so its share is that of the cards the points can pay for,
        // at most all. Otherwise it is the share of tiers passed.
        var reached = liveEvent.Data.IsDeckType
            ? Math.Min(1, points / (double)(LiveEventScheduler.DeckCards * RealContent.Tables.GameEconomyDataObject.DeckOfFateEconomy.costPerCard))
            : liveEvent.Progress.TierToStatus.Count(status => status != LiveEventTierStatus.InProgress) / (double)liveEvent.PersonalTiers.Count;
        // Rank 0 means that there is no ranking. In a tournament, exactly one row must be
        // highlighted, the player's own, or `Single` throws.
        var rank = !liveEvent.IsTournament ? 0 : device.Run(async () => (await events.GetLeaderboard(default, liveEvent, [])).Value.Single(row => row.ShouldHighlight).Rank);
        return new(liveEvent.MissionType, day.Day, player, reached, rank, points * 24.0 / liveEvent.TotalEventRuntimeHours, WorthOf(liveEvent, reached, rank));
    }

    /// The value of an event's rewards in diamonds, without a booster and without the barrels of a deck.
    static double WorthOf(LiveEvent liveEvent, double reached, int rank)
    {
        var diamondValues = RealContent.Tables.Table<RewardTypeToDiamondsConversionDataObject>();
        var tiers = liveEvent.PersonalTiers.Select(tier => Sum(tier.rewards ?? [])).ToList();
        // Cards come in random order, so a deck is worth the drawn share of all its rewards. Tiers
        // are passed in order, so the first ones count in full: .625 of 8 tiers are the first 5.
        // Rounding keeps an inexact product such as 4.999 from losing a tier.
        return (liveEvent.Data.IsDeckType ? tiers.Sum() * reached : tiers.Take((int)Math.Round(reached * tiers.Count)).Sum()) + (rank > 0 ? Sum(liveEvent.RewardsForRank(rank)) : 0);

        double Sum(IEnumerable<Game.Rewards.PlayerReward> rewards) => rewards.Sum(reward => (double)diamondValues.GetDiamondConversionPriceForReward(reward, 1, considerAmount: true));
    }

    static int DayWorth(EventDay day)
    {
        var config = RealContent.Tables.Table<LiveEventScheduleConfig>();
        return config.DayWorth[config.StageOf(day.Level)];
    }

    /// <summary>
    /// For an even number of values, this is the upper of the two in the middle: 3 for 1, 2, 3, 4.
    /// An empty sequence throws, so callers have to leave it out first.
    /// </summary>
    static double Median(IEnumerable<double> values) => values.Order().ToList() is var sorted ? sorted[sorted.Count / 2] : 0;

    /// <summary>
    /// The result of one player in one finished event. `Tiers` is a share from 0 to 1, and `Worth`
    /// is in diamonds for the whole event.
    /// </summary>
    sealed record Run(MissionType Kind, int Day, string Player, double Tiers, int Rank, double PointsADay, double Worth);
}
