/*
 * Rolls hero summons from the game's content for simulated players and prints how the results
 * compare with what players are told. The first part rolls each summon a million times without
 * guarantees and measures how far each displayed row is from its chance. The second performs
 * single summons with all rules, and counts failures and broken guarantees. The third measures the
 * time of multi-summons through the summon helper. Each part gets its own instance and so its own
 * household, because it changes the player's heroes, summons or inventory, which would distort the
 * next part.
 */
using System.Diagnostics;
using Game.Characters;
using Game.Cloud;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Items;
using Game.StaticData;
using Game.StaticData.Tables;
using Game.Summons;
using Game.Summons.Featured;
using Game.Summons.Odds;
using Game.Summons.Rolling;
using Game.Summons.Running;
using Game.Summons.Server;
using Infrastructure.Chance;
using Infrastructure.Clocks;
using Infrastructure.Cloud;
using Tests.Players;
using Tests.Saves;

/// Compares summons with their displayed odds and guarantees.
sealed class SummonsRolls : IDisposable
{
    /// <summary>
    /// Rolls must be divisible by Parts, since each part rolls Rolls / Parts times (25,000) while
    /// the expected counts are calculated from Rolls.
    /// </summary>
    const int Rolls = 1_000_000, Parts = 40, Calls = 10_000, Batches = 200;
    /// <summary>
    /// By chance alone, a normally distributed count is more than 4 standard errors off only about
    /// once in 16,000 rows, so a mark in the output is rarely an accident.
    /// </summary>
    const int MostErrors = 4;                                     // in standard errors

    readonly Household home;

    SummonsRolls(GameStaticDataContainer content) => home = new(new FakeDisk(), content: content);

    Player Player => home.Player;

    [Benchmark("summons rolls", "compares summons with the odds and guarantees that players read, and measures ten summons")]
    public static void Print()
    {
        var content = GameContentLoader.Load();
        DataLoader.Open(content);
        Print(content);
    }

    public static void Print(GameStaticDataContainer content)
    {
        using (var odds = new SummonsRolls(content)) odds.PrintOdds();
        using (var calls = new SummonsRolls(content)) calls.PrintPromises();
        using (var time = new SummonsRolls(content)) time.PrintTime();
    }

    public void Dispose() => home.Dispose();

    /// Guarantees and the preference for new heroes are disabled, since the displayed odds don't include them.
    void PrintOdds()
    {
        home.Recruit(Tests.RealContent.IdOf("altani"));           // reduces the probability of one legendary hero
        var year = home.Get<ISummonEventScheduler>().EventsBetween(0, home.Clock.Now.AddYears(1).toTimestamp(), worldSeed: 1);
        var events = BackendJsonSerializer.Read<FeaturedSummonEventDto[]>(year, isAdvanced: true)!;
        Console.WriteLine("rolled against the odds: rows, and how many standard errors the worst one is off");
        // Summons without category probabilities are left out; a missing map gives null here, and
        // null > 0 is false.
        foreach (var summon in DataLoader.Table<SummonDefinitionsObject>().FixedSummons.Where(summon => summon.categoryProbabilityMap?.Sum() > 0))
        {
            // A summon with a hero pool is rolled only together with an event, so it gets no line
            // if the year has none for it.
            if (!summon.isHeroPoolSummon) PrintOdds(summon, null);
            // The same type of event returns during the year, and only its first occurrence is
            // rolled for each summon.
            foreach (var activeEvent in events.Where(one => one.summonId == summon.fixedId).DistinctBy(one => one.eventType)) PrintOdds(summon, activeEvent);
        }
    }

    /// <summary>
    /// The displayed rows and the rolled results come from the same instance, so both see the same
    /// rules and the same event.
    /// </summary>
    void PrintOdds(SummonConfigData summon, FeaturedSummonEventDto? activeEvent)
    {
        // The rules are switched off in a copy, because the summon from the table is used again
        // for the next event.
        var config = summon.GetCopy();
        (config.predefinedSummonRewards, config.guaranteedHeroEveryPerRarityMap) = (null, null);
        (config.shouldAllowConsecutiveDupesInRarity, config.useCustomMaxCharactersInPartyForDupePrevention) = (true, true);
        var instance = new SummonInstanceData { config = config };
        Player.data.summonsData = [instance];
        // The event is stretched from time 0 to tomorrow, so it is running now whatever its place
        // in the year. This and the removal of its guarantee happen before the fetcher attaches
        // it.
        if (activeEvent != null)
        {
            (activeEvent.startTime, activeEvent.endTime) = (0, home.Clock.Now.AddDays(1).toTimestamp());
            if (activeEvent.featuredHeroData is { } featured) featured.guaranteeHeroMaxTries = 0;
            Player.data.allFeaturedSummonEvents = [activeEvent];
            home.Get<FeaturedSummonEventFetcher>().Attach(Player, null);
        }

        var rows = new SummonStatsDialogViewModel(instance, home.Get<IPlayerSummonManager>()).DetailedItemViewModels;
        // Each part uses its index as its seed, so the same 40 sequences are rolled no matter
        // which thread takes them.
        var parts = Enumerable.Range(0, Parts).SideBySide(part => Roll(instance, Rolls / Parts, seed: part)).Values;
        // The same reward usually comes out in several parts. A lookup keeps all these counts
        // under one key, and they are added up for each row.
        var rolled = parts.SelectMany(part => part).ToLookup(entry => entry.Key, entry => entry.Value);
        var errors = rows.Select(row =>
        {
            var (reward, (least, most)) = (row.ReferenceReward!, row.Range);
            // Roll counts everything but shards under 0 shards, so such rows must look for exactly
            // 0. A shard row with a range of 10 to 20 collects all amounts from 10 to 20 of its
            // item.
            if (!reward.IsShardReward) (least, most) = (0, 0);
            var seen = rolled.Where(isShown => isShown.Key.Id == reward.itemId && isShown.Key.Shards >= least && isShown.Key.Shards <= most).Sum(isShown => isShown.Sum());
            // The standard error of a binomial count. For a chance of .01 it is √(1,000,000 × .01
            // × .99) ≈ 99.5, so 10,300 hits instead of 10,000 are 3.0 errors off. It is 0 for a
            // chance of 0 or 1, hence the minimum of 1 in the division.
            var error = Math.Sqrt(Rolls * row.Chance * (1 - row.Chance));
            return Math.Abs(seen - Rolls * row.Chance) / Math.Max(error, 1);
        }).ToArray();
        // A rolled reward that has no row isn't noticed above, so the displayed chances must also
        // add up to 1, give or take .001.
        var told = rows.Sum(row => row.Chance);
        Console.WriteLine($"  {summon.analyticsName,-10} {activeEvent?.eventType,-16} {rows.Count,3} rows, {errors.Max():0.0}"
            + (errors.Max() > MostErrors || Math.Abs(told - 1) > .001 ? $"  OFF: together they tell {told:0.000}" : ""));
    }

    /// Uses its own random numbers, since those of the simulated player can only be used by one thread.
    Dictionary<(int Id, int Shards), int> Roll(SummonInstanceData instance, int times, int seed)
    {
        using var randomScope = GameRandom.ScopedOverride(seed);
        var (counts, roller) = (new Dictionary<(int, int), int>(), new HeroSummonRoller(Player, instance, 0, [], null, _ => { }));
        for (var i = 0; i < times; i++)
        {
            // One roller serves the whole part, so it is restored before each roll, and Results[0]
            // is then read as the result of this roll.
            roller.Restore();
            if (!roller.TryRollNext()) throw new InvalidOperationException($"Nobody came out of summon {instance.Config.fixedId}.");
            var reward = roller.Results[0].reward;
            var key = (reward.itemId, reward.IsShardReward ? reward.amount : 0);
            counts[key] = counts.GetValueOrDefault(key) + 1;
        }
        return counts;
    }

    /// Summons with all rules until the player has every hero.
    void PrintPromises()
    {
        var summons = home.Create<PlayerSummonManager>(new SummonRunner(new Book()));
        summons.Initialize();
        Console.WriteLine($"{Calls:N0} calls with all rules: failed, promises broken, heroes known at the end");
        foreach (var summon in summons.SummonsData.Where(summon => ((SummonId)summon.Config.fixedId).IsHeroSummon()).ToArray())
        {
            var (failed, late) = (0, 0);
            for (var call = 0; call < Calls; call++)
            {
                // This query runs only when Max reads it in the next statement. That must stay
                // before the summon, which can change what is due.
                var promises = ObjectRarityExtension.OBJECT_RARITY_ORDER.Where(summon.ShouldGuaranteeHeroOfRarity);
                // If several rarities are due at once, the highest counts. -1 means that nothing
                // is due, and then no result can be late.
                var due = promises.Select(rarity => rarity.RarityIndex()).DefaultIfEmpty(-1).Max();
                // Take recruits a new hero before the next call, so the following summons see the
                // grown army.
                var results = summons.PerformSummons(default, summon, 1, 0, Take).Result;
                if (results == null) failed++;
                else if (results[0].reward.RewardRarity!.Value.RarityIndex() != due && due >= 0) late++;
            }
            var known = (summon.Config.GetPossibleRewards(null).rewardProbabilities ?? []).Select(entry => entry.playerReward!.itemId).ToArray();
            Console.WriteLine($"  {summon.Config.analyticsName,-10} {failed}, {late}, {known.Count(Player.HasCharacterInArmy)} of {known.Length}");
        }

        /// Keeps only one hero of each kind, so that the army stays small and the preference for new heroes remains.
        void Take(IReadOnlyList<PerformSummonResult> results)
        {
            if (!Player.HasCharacterInArmy(results[0].reward.itemId)) home.Recruit(results[0].reward.itemId);
        }
    }

    void PrintTime()
    {
        var summons = home.Create<PlayerSummonManager>(new SummonRunner(new Book()));
        summons.Initialize();
        var (helper, king) = (home.Create<SummonHelper>(summons), summons.GetFixedSummonInstance((int)SummonId.KingsSummon)!);
        // Paid for in advance, 4,000 for 200 batches, so that no batch is blocked and the purchase
        // isn't measured. The army's cap is raised by as much for the new heroes.
        Player.AddItemToInventory(PurchaseableItemTypes.Collectible, SummonCurrency.UNCOMMON.ToItemId(), 20 * Batches);
        home.Get<IArmyCapSizeManager>().UpdateArmyCapDelta(20 * Batches);
        List<double> milliseconds = [];
        for (var batch = 0; batch < Batches; batch++)
        {
            var start = Stopwatch.GetTimestamp();
            // A refused summon would return quickly and make the times look better, so it ends the
            // measurement with its reason.
            if (helper.PerformSummon(king, isMultiSummon: true, default).Result == null) throw new InvalidOperationException($"{helper.FindBlockReason(king, true)}");
            milliseconds.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        milliseconds.Sort();
        // After sorting, these are the entries 100 and 198 of 200, so the single slowest batch
        // isn't shown.
        var (median, worst) = (milliseconds[Batches / 2], milliseconds[Batches * 99 / 100]);
        Console.WriteLine($"ten calls rolled, reported and given: {median:0.0} ms, at the 99th percentile {worst:0.0}");
    }

    /// A ledger without predefined results that accepts everything.
    sealed class Book : ISummonLedger
    {
        public Task<(bool IsSuccess, IReadOnlyDictionary<int, SummonResultDto>? Results)> LoadPredefined(int summonId, int firstSerial, int amount) =>
            Task.FromResult((true, (IReadOnlyDictionary<int, SummonResultDto>?)null));

        public Task<bool> Report(List<SummonResultDto> results) => Task.FromResult(true);
    }
}
