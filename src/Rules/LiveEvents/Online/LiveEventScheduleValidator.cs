/*
 * Checks the live event schedule against the rest of the content and returns messages for the
 * mistakes it finds. Mistakes first compares list lengths and looks up names, and stops at the
 * first failure, because the later checks use these as indices and keys without testing them
 * again. Calendar, ClosedDungeons, CheckDeck and CheckKinds then examine the configuration itself.
 * Events goes further: it lets LiveEventScheduler build the events of a whole cycle and passes
 * each result to MistakeIn.
 */
using Game.Characters.Definitions;
using Game.Cloud;
using Game.Dungeons.Making;
using Game.LiveEvents.Points;
using Game.Missions;
using Game.Offers.Online;
using Game.Players.Seasons;
using Game.Rewards.Items;
using Game.Rewards.Personalized;
using Game.StaticData;
using Game.StaticData.Economy;
using Game.Wording;
using Infrastructure.Content;
using Infrastructure.Localization;

namespace Game.LiveEvents.Online;

/// Checks the schedule of live events in the content, for each range of player levels: their dates, rules, texts and rewards.
sealed class LiveEventScheduleValidator(
    LiveEventScheduleConfig config, OnlineOfferScheduleConfig offers, RewardTypeToDiamondsConversionDataObject diamondValues, GameEconomyDataObject economy,
    Rows<CharacterBaseData> characters, ConsumableItems items, SeasonConfigsContainer seasonConfigs,
    IGameStaticDataContainer content) : IContentValidator
{
    const string File = "online/events.json";
    /// <summary>
    /// In days. Runs of other lengths are allowed, but Calendar ignores them when it looks for a
    /// day's event and tournament.
    /// </summary>
    const int ShortestTournament = 2, LongestTournament = 4;

    public IEnumerable<string> Mistakes()
    {
        if (config.Runs.Count == 0) return [];                      // the server may have no events
        // Both lists are indexed by the position in Levels, so three levels need three values in
        // each.
        if (config.DayWorth.Count != config.Levels.Count || config.Kinds.Values.Any(kindConfig => kindConfig.PointsADay.Count != config.Levels.Count))
            return [$"{File}: dayWorth and pointsADay need a value for each of the levels"];
        // Substitutes are checked too, since KindAt may return them as keys for Kinds. OfType
        // drops the runs that have none.
        if (config.Runs.Select(run => run.Kind).Concat(config.Runs.Select(run => run.Instead).OfType<MissionType>())
            .FirstOrDefault(missionType => !config.Kinds.ContainsKey(missionType)) is var unknown && unknown != default)
            return [$"{File}: there is no kind {unknown}"];
        // Star is exempt because the scheduler turns it into hero shards itself instead of looking
        // it up among the goods.
        if (config.Prizes.Values.SelectMany(row => row).Concat(config.Ranks.SelectMany(rank => rank.Goods))
            .FirstOrDefault(rewardName => rewardName != LiveEventScheduler.Star && !offers.Goods.ContainsKey(rewardName)) is { } missing)
            return [$"{File}: there is no good {missing}"];
        return [.. Calendar(), .. ClosedDungeons(), .. CheckDeck(), .. CheckKinds(), .. Events()];
    }

    /// Checks that the schedule always has a live event and a tournament, and never two of the same type at once. Returns a message for each mistake.
    IEnumerable<string> Calendar()
    {
        // Event numbers reserve MostRuns places per cycle. A 65th run in cycle 0 would get number
        // 65, which belongs to the first run of cycle 1.
        if (config.Runs.Count > LiveEventScheduleConfig.MostRuns) yield return $"{File}: more than {LiveEventScheduleConfig.MostRuns} runs";
        foreach (var level in config.Levels)
        {
            // Resolved for each level, since a substitute can collide with another run for
            // low-level players only.
            var runs = config.Runs.Select(run => (Run: run, Kind: KindAt(run, level))).ToList();
            for (var day = 0; day < LiveEventScheduleConfig.CycleDays; day++)
            {
                // The modulo lets runs continue into the next cycle. One that starts on day 26 and
                // lasts 4 days still covers day 1, as (1 - 26 + 28) % 28 = 3, but not day 2, which
                // gives 4.
                var running = runs.Where(one => (day - one.Run.Day + LiveEventScheduleConfig.CycleDays) % LiveEventScheduleConfig.CycleDays < one.Run.Days)
                    .ToList();
                // Without a duplicate, FirstOrDefault returns a pair with the value 0, which the
                // pattern rejects.
                if (running.CountBy(one => one.Kind).FirstOrDefault(kind => kind.Value > 1) is { Value: > 1 } duplicate)
                    yield return $"{File}: at level {level} {duplicate.Key} runs twice on day {day}";
                if (!running.Exists(one => config.Kinds[one.Kind].Type == SideQuestType.Tournament
                    && one.Run.Days is >= ShortestTournament and <= LongestTournament))
                    yield return $"{File}: at level {level} there is no tournament on day {day}";
                // A day covered only by guild events, or by runs that are too short or too long,
                // is reported.
                if (!running.Exists(one => config.Kinds[one.Kind].Type == SideQuestType.Event && !one.Run.IsForGuilds
                    && one.Run.Days is >= ShortestTournament and <= LongestTournament))
                    yield return $"{File}: at level {level} there is no event on day {day}";
            }
            // KindAt has already applied the substitutes, so this finds locked kinds without one,
            // and substitutes that are locked themselves.
            foreach (var (run, missionType) in runs.Where(one => config.Kinds[one.Kind].FromLevel > level))
                yield return $"{File}: at level {level} {missionType} isn't open on day {run.Day}, and nothing stands in for it";
        }
    }

    /// Returns an error message for each weekday on which a tournament takes place although all dungeons that count for it are closed.
    IEnumerable<string> ClosedDungeons() =>
        from run in config.Runs
        from kind in new[] { run.Kind, run.Instead }.OfType<MissionType>()
        let places = content.Table<DungeonIndex>().Dungeons.Where(dungeon => dungeon.LiveEventTypes.Contains(kind)).ToList()
        where places.Count > 0
        from day in Enumerable.Range(run.Day, run.Days).Select(day => (DayOfWeek)((day + (int)DayOfWeek.Monday) % 7))
        where !places.Exists(dungeon => dungeon.IsOpenOn(day))
        select $"{File}: {kind} also runs on a {day}, when its dungeon is closed";

    IEnumerable<string> CheckDeck()
    {
        var deck = economy.DeckOfFateEconomy;
        // Throws if no item has this type, so the content must define the deck's coin.
        var coin = items.consumableItems.First(item => item.type == PurchaseableItemTypes.DeckCurrency);
        // The gold for the coins of one card must be worth less than 24 diamonds, the number of
        // cards. If a card costs 10 coins, a coin gives 100 gold and a gold is worth 0.01
        // diamonds, the result is 10 and passes.
        if (deck.costPerCard < 1 || deck.goldPerCurrency * diamondValues.GetDiamondConversionPriceForReward(new(Rewards.RewardType.gold, 1),
            0, considerAmount: true) * deck.costPerCard >= LiveEventScheduler.DeckCards)
            yield return "players/economy.json: the coins left of a deck pay more than they cost";
        if (offers.Goods.Values.SelectMany(good => good).Any(rewardConfig => rewardConfig.Reward.itemId == coin.itemID))
            yield return "online/offers.json: the coins of a deck are no prize elsewhere";
    }

    IEnumerable<string> CheckKinds()
    {
        foreach (var (kind, planned) in config.Kinds)
        {
            // Appearing as a substitute isn't enough; a kind needs a run of its own.
            if (!config.Runs.Any(run => run.Kind == kind)) yield return $"{File}: {kind} never comes";
            // Both names are required because the scheduler alternates between them from cycle to
            // cycle.
            if (LiveEventScheduler.NameKey(kind, 0).TryTranslate() == null || LiveEventScheduler.NameKey(kind, 1).TryTranslate() == null
                || LiveEventScheduler.DescriptionKey(kind).TryTranslate() == null)
                yield return $"{File}: {kind} has no name or description among the texts";
            for (var stage = 0; stage < config.Levels.Count; stage++)
            {
                // A temporary event, with just enough data for GetRules to read the rules of this
                // level range.
                var liveEvent = new LiveEvent(new() { id = $"{kind}", missionType = kind, pointRules = planned.RulesAt(stage) },
                    new(), Infrastructure.Clocks.GameClock.Current);
                if (liveEvent.GetRules() is not { } rules) yield return $"{File}: the rules of {kind} can't be read";
                else if (!rules.IsComplete) yield return $"{File}: the rules of {kind} leave something out, or hide it behind a 0";
            }
        }
    }

    IEnumerable<string> Events()
    {
        var scheduler = new LiveEventScheduler(config, offers, diamondValues, economy, characters, seasonConfigs);
        // A Monday that is exactly 130 cycles after the scheduler's first day, so the range below
        // starts on day 0 of the schedule. It also picks up runs still going from the cycle
        // before.
        var start = new DateTimeOffset(2026, 1, 5, 0, 0, 0, TimeSpan.Zero).ToUnixTimeMilliseconds();
        foreach (var eventRun in scheduler.EventsBetween(start, start + LiveEventScheduleConfig.CycleDays * 24L * 60 * 60 * 1000))
            foreach (var level in config.Levels)
                if (MistakeIn(BackendJsonSerializer.Read<LiveEventDataDto>(scheduler.Define(eventRun, level, "").Json)!) is { } mistake)
                    yield return $"{File}: {eventRun.Id} at level {level}: {mistake}";
    }

    /// <summary>
    /// Returns the first mistake in an event, or null if there is none.
    /// </summary>
    static string? MistakeIn(LiveEventDataDto one)
    {
        var (tiers, isDeck) = (one.personalTiers, LiveEventKindAttribute.Of(one.missionType)?.IsDeck == true);
        // Ranked tiers are left out, since a rank's reward may consist of several goods.
        var all = tiers.Concat(one.paidTierData?.goals ?? []).Concat(one.guild?.goals ?? []).ToList();
        if (tiers.Count == 0 || all.Exists(tier => tier.rewards.Count != 1)) return "each tier needs one reward";
        // A deck needs exactly 24 cards with target 0 and no booster. Other events need strictly
        // rising targets, also for the guild's goals if there are any.
        if (isDeck ? tiers.Count != LiveEventScheduler.DeckCards || tiers.Any(tier => tier.target != 0)
            || one.paidTierData != null : !AreTargetsIncreasing(tiers) || one.guild is { goals: { } common } && !AreTargetsIncreasing(common))
            return "the targets don't rise, or a deck has some";
        // The paid row must repeat the free row's targets in the same order. Prices must exist for
        // the booster's tier and for twice that: tier 5 also needs tier 10.
        if (one.paidTierData is { } paid && (!paid.goals!.Select(tier => tier.target).SequenceEqual(tiers.Select(tier => tier.target))
            || !GameConsts.Shop.Offers.DoesServerBundleExist(paid.offerInfo!.tier) || !GameConsts.Shop.Offers.DoesServerBundleExist(2 * paid.offerInfo.tier)))
            return "the booster doesn't fit the free row, or has no price";
        // A missing group is a mistake too: the null-conditional call then gives null, which
        // differs from true.
        if (all.SelectMany(tier => tier.rewards)
            .Any(reward => reward.selectionStrategy is { strategy: not SelectionStrategy.None, groupId: var group } && group?.StartsWith(one.id!) != true))
            return "a choice has no group of this event";
        if (one.type != SideQuestType.Tournament) return null;
        if (one.rankedTiers.SelectMany(tier => tier.rewards).Any(reward => reward.selectionStrategy is { strategy: not SelectionStrategy.None }))
            return "a letter can't choose the prizes of a rank";
        // The next rank that a tier must start with. The ranks "1-1", "2-3" and "4-50" move it to
        // 2, 4 and 51, which fits a group of 50. A single rank must also be written as a range,
        // such as "1-1".
        var next = 1;
        foreach (var tier in one.rankedTiers)
        {
            if (tier.ranks.Split('-') is not [var first, var last] || int.Parse(first) != next) return "the ranks have a gap";
            next = int.Parse(last) + 1;
        }
        return next == one.groupSize + 1 ? null : "the ranks don't reach to the last";
    }

    /// <summary>
    /// Rows with fewer than two tiers pass; equal neighbors don't.
    /// </summary>
    static bool AreTargetsIncreasing(IReadOnlyList<MissionGoalDto> tiers) => tiers.Zip(tiers.Skip(1)).All(pair => pair.First.target < pair.Second.target);

    /// <summary>
    /// Must make the same choice as LiveEventScheduler.Define, or Calendar would check other kinds
    /// than players get. With FromLevel 10, level 9 gets the substitute and level 10 the run's own
    /// kind.
    /// </summary>
    MissionType KindAt(LiveEventScheduleEntry run, int level) => run.Instead is { } other && config.Kinds[run.Kind].FromLevel > level ? other : run.Kind;
}
