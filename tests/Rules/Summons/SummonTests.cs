/*
 * Plays summons from the call to the saved result: who comes, what it costs, which counters move
 * and what remains after a failure. A test describes a summon in the config of an Inn, may begin
 * an event or recruit heroes, and then draws through Call or Names, which report to a pretended
 * server on the way. Accepts and WhileReporting set how that report goes and what happens during
 * it. The random numbers are fixed for the length of a test, so the draws can be repeated.
 */
using Game.Characters;
using Game.Rewards;
using Game.Summons;
using Game.Summons.Featured;
using Infrastructure.Chance;
using Infrastructure.Values;
using Tests.Analytics;
using Xunit;
using static Game.Characters.ObjectRarity;

namespace Tests.Summons;

public sealed class SummonTests : IDisposable
{
    /// <summary>
    /// xUnit creates a new instance for each test case, so each one starts with seed 7 whatever ran
    /// before. Dispose must end the override, or it would outlast the test.
    /// </summary>
    readonly OverridableValue<IGameRandom>.Scope randomScope = GameRandom.ScopedOverride(seed: 7);

    public void Dispose() => randomScope.Dispose();

    /// Of all guarantees that are due, the one with the highest rarity counts, and a promised hero before all others. The odds alone would give rare heroes.
    [Theory]
    [InlineData(8, 0, Rare)]
    [InlineData(9, 0, Epic)]
    [InlineData(30, 0, Epic)]
    [InlineData(9, 19, Legendary)]
    [InlineData(0, 18, Rare)]
    public void Bad_luck_ends_at_the_promised_call(int withoutEpic, int withoutLegend, ObjectRarity comes)
    {
        using var inn = new Inn(new() { categoryProbabilityMap = Inn.Only(Rare, 100f), guaranteedHeroEveryPerRarityMap = new() { { Epic, 10 }, { Legendary, 20 } } });
        // The smallest positive float puts both rarities among the odds without a real chance of
        // being drawn. An epic or legendary hero can thus only be owed to a guarantee.
        inn.Summon.Config.categoryProbabilityMap!.SettableInstance[Epic] = float.Epsilon;
        inn.Summon.Config.categoryProbabilityMap!.SettableInstance[Legendary] = float.Epsilon;
        // The counters hold the calls since the last hero of a rarity. With 9 behind it and a
        // promise for every 10th, this call is the 10th and brings an epic hero. 30 is long
        // overdue and still brings just that, while 18 of 20 makes this the 19th call, one too
        // early.
        var counters = inn.Summon.summonsSinceLastHeroPerRarityMap.SettableInstance;
        (counters[Epic], counters[Legendary]) = (withoutEpic, withoutLegend);

        Assert.Equal(comes, inn.Call()!.Rewards[0].Reward.RewardRarity);
        var after = inn.Summon.summonsSinceLastHeroPerRarityMap;
        // Only the rarity that came starts again at 0. When both were due at 9 and 19, the
        // legendary hero comes and the epic counter goes on to 10, so that promise stays due.
        Assert.Equal((comes == Epic ? 0 : withoutEpic + 1, comes == Legendary ? 0 : withoutLegend + 1), (after[Epic], after[Legendary]));
    }

    [Fact]
    public void A_promised_hero_comes_in_time_ends_the_event_and_leaves_the_other_promises_alone()
    {
        // The odds hold rare heroes only, so the legendary one can't come by luck and spoil the
        // count.
        using var inn = new Inn(new() { categoryProbabilityMap = Inn.Only(Rare, 100f), guaranteedHeroEveryPerRarityMap = Inn.Only(Epic, 50) });
        inn.Begin(new() { eventType = FeaturedSummonType.GuaranteedHero, featuredHeroData = new() { heroId = Inn.Legend, guaranteeHeroMaxTries = 3 } });
        // Names makes a call each time it is read, so these are the first two of the three tries.
        Assert.DoesNotContain($"{Inn.Legend}", $"{inn.Names()} {inn.Names()}");

        Assert.Equal($"{Inn.Legend}", inn.Names());
        Assert.False(inn.Summon.featuredSummonEventData!.IsActive);
        // The two rare calls raised the epic counter to 2. The third call, which kept the promise,
        // neither raised nor reset it.
        Assert.Equal((0, 2), (inn.Summon.summonsSinceLastGuaranteedHero, inn.Summon.summonsSinceLastHeroPerRarityMap[Epic]));
    }

    [Fact]
    public async Task Whoever_calls_may_leave_guests_out()
    {
        using var inn = new Inn(new() { categoryProbabilityMap = Inn.Only(Rare, 100f) });
        // Of the three rare guests, the first and the last are excluded, which leaves one possible
        // result whatever the random numbers are.
        var guests = await inn.Summons.PerformSummons(default, inn.Summon, 1, 0, take: _ => { }, excludedHeroIds: [Inn.Rare, Inn.Rare + 2]);
        Assert.Equal(Inn.Rare + 1, Assert.Single(guests!).reward.itemId);
    }

    /// Heroes whom the player has are only repeated when he has all of them. The summon must work even then.
    [Theory]
    [InlineData(3, 0)]
    [InlineData(3, 2)]
    [InlineData(3, 3)]
    [InlineData(1, 1)]
    public void Somebody_new_comes_as_long_as_there_is_anybody(int guests, int known)
    {
        // With 3 guests and 2 known, the first of six calls must bring the missing hero and the
        // other five a repeated one. Twice as many calls as guests make sure that repeats occur in
        // each case.
        using var inn = new Inn(new() { categoryProbabilityMap = Inn.Only(Epic, 100f) }, guests);
        inn.Recruit(Enumerable.Range(Inn.Epic, known));
        for (var call = 0; call < 2 * guests; call++)
        {
            // A set, because repeated heroes are separate characters with the same BaseId. It has
            // to be read before the call, which adds to it.
            var before = inn.Player.AllCharacters.Select(hero => hero.BaseId).ToHashSet();
            Assert.Equal(before.Count < guests, inn.Call()!.Rewards[0].IsNewHero);
        }
    }

    [Fact]
    public void Each_other_legend_makes_the_featured_one_likelier_up_to_four_times_until_it_comes()
    {
        // Nine legends make it likely that others come first, which the test needs to see the
        // multiplier grow.
        using var inn = new Inn(new() { categoryProbabilityMap = Inn.Only(Legendary, 100f), shouldAllowConsecutiveDupesInRarity = true }, guestsOfEach: 9);
        inn.Begin(new() { eventType = FeaturedSummonType.BoostedHero, featuredHeroData = new() { heroId = Inn.Legend, weightMultiplier = 1 } });
        List<int> steps = [];
        // The event ends when the featured hero comes, and that ends the loop. The multiplier is
        // noted before the call, as it applies to that call.
        while (inn.Summon.featuredSummonEventData!.IsActive)
        {
            steps.Add(inn.Summon.featuredSummonEventData.FeaturedHeroMultiplier);
            inn.Call();
        }

        // If the hero came with the sixth call, the steps would be 1 2 3 4 4 4.
        Assert.Equal(steps.Select((_, misses) => Math.Min(4, 1 + misses)), steps);
        // With a single step the hero would have come at once and nothing would be shown about
        // growth.
        Assert.True(steps.Count > 1);
        Assert.Contains(Inn.Legend, inn.Player.AllCharacters.Select(hero => hero.BaseId));
        // The stored multiplier must go with the event, or it would stay in the player's data.
        Assert.Empty(inn.Player.data.boostedHeroMultipliers!);
    }

    /// A rare dragon needs 30 shards. Fewer shards are given as they are, more as one complete dragon.
    [Theory]
    [InlineData(3, false, "2300x3 2300x3")]
    [InlineData(30, false, "2300 2300x30")]
    [InlineData(100, true, "2300x30 2300x30")]
    public void A_dragon_hatches_whole_once(int shards, bool isKnown, string comes)
    {
        // The only entry in the shard table has the full weight, so the number of shards is
        // certain. Two draws in one batch show that the second already takes the first into
        // account: 30 shards become the dragon, and the next 30 stay shards. For a known dragon,
        // 100 shards are cut to 30 each time.
        using var inn = new Inn(new()
        {
            type = CharacterTypes.CharacterTypeDragon,
            categoryProbabilityMap = Inn.Only(Rare, 100f),
            shouldAllowConsecutiveDupesInRarity = true,
            amountOfMultiSummon = 2,
            dragonShardsPerRarity = Inn.Only<Game.StaticData.Tables.Weighted<int>[]?>(Rare, [new() { Value = shards, Weight = 1 }]),
        }, guestsOfEach: 1);
        if (isKnown) inn.Recruit(Inn.Dragon);

        Assert.Equal(comes, inn.Names(isMultiSummon: true));
    }

    /// Shards that complete a rare dragon give no coins. Each further one gives 2, or 15 when all its ranks are paid.
    [Theory]
    [InlineData(0, false, 30, 0)]
    [InlineData(28, false, 5, 6)]
    [InlineData(0, true, 10, 20)]
    [InlineData(596, true, 10, 98)]
    public void Shards_beyond_the_dragon_bring_coins(int held, bool isKnown, int shards, int coins)
    {
        // With 28 held, 2 of the 5 new shards complete the dragon and 3 bring 2 coins each, which
        // makes 6. With 596 held, 4 shards bring 2 each up to 600 and the other 6 bring 15 each: 8
        // + 90 = 98.
        using var inn = new Inn(new());
        if (isKnown) inn.Recruit(Inn.Dragon);
        // Only the shards held before are added. The new ones are merely passed to the method,
        // which counts them on top.
        inn.Player.AddHeroShards(Inn.Dragon, held);

        Assert.Equal(coins, inn.Summons.AddBonusDragonCoins(PlayerReward.PlayerShardReward(Inn.Dragon, shards)));
    }

    [Fact]
    public void Ten_cost_ten_and_an_event_adds_free_ones_once()
    {
        using var inn = new Inn(new() { categoryProbabilityMap = Inn.Only(Rare, 100f) }, guestsOfEach: 20);
        inn.Begin(new() { eventType = FeaturedSummonType.MultiSummonSale, saleBonus = 2 });
        var first = inn.Call(isMultiSummon: true)!;
        var second = inn.Call(isMultiSummon: true)!;

        // The two free heroes are those with a label. The second batch has 10 again, as the bonus
        // is used up.
        Assert.Equal((12, 2, 10), (first.Rewards.Count, first.Rewards.Count(entry => entry.Label != null), second.Rewards.Count));
        Assert.Equal(12, first.NewHeroIds.Distinct().Count());
        var counter = inn.Player.data.summonCounters[SummonCurrency.UNCOMMON];
        // Two batches cost 20 of the 100 brews. The player's counter holds the 20 paid summons,
        // while the summon's own total includes the free ones and reaches 22.
        Assert.Equal((80, 20, 22), (inn.Left(SummonCurrency.UNCOMMON), counter.lifetimeSummonsCount, inn.Summon.totalSummons));
        Assert.All(inn.Player.AllCharacters, hero => Assert.Equal((1, 1), (hero.Rank, hero.Level)));
    }

    /// Whatever fails, no save may contain changed counters without the heroes, and the player keeps his brews.
    [Theory]
    [InlineData("silent")]
    [InlineData("refused")]
    [InlineData("left")]
    [InlineData("nobody")]
    [InlineData("killed")]
    public void A_batch_that_is_not_given_leaves_nothing_behind(string failure)
    {
        using var inn = new Inn(new() { categoryProbabilityMap = Inn.Only(Legendary, 100f), guaranteedHeroEveryPerRarityMap = Inn.Only(Legendary, 20) });
        inn.Begin(new() { eventType = FeaturedSummonType.BoostedHero, featuredHeroData = new() { heroId = Inn.Legend, weightMultiplier = 1 } });
        using var leaving = new CancellationTokenSource();
        // Both start with the same save, so the comparison also holds where no report is ever
        // made.
        byte[] before = inn.Saved, whileReporting = before;
        // No answer and a refusal are different cases, null and false. The other failures need a
        // server that accepts.
        inn.Accepts = failure switch { "silent" => null, "refused" => false, _ => true };
        inn.WhileReporting = () =>
        {
            whileReporting = inn.Saved;
            if (failure == "left") leaving.Cancel();
            if (failure == "killed") throw new OperationCanceledException();
        };
        // The event's own odds replace those of the config, and with nothing but Common in them
        // there is nobody to draw.
        if (failure == "nobody") inn.Summon.featuredSummonEventData!.categoryProbabilityMap = Inn.Only(Common, 1f);
        // The event was changed after the first snapshot, so the state to compare with has to be
        // read again.
        if (failure == "nobody") before = whileReporting = inn.Saved;

        // An exception from the report reaches the caller, while the other failures end in null.
        if (failure == "killed") Assert.ThrowsAny<Exception>(() => inn.Call(isMultiSummon: true, leaving.Token));
        else Assert.Null(inn.Call(isMultiSummon: true, leaving.Token));
        // The save as it was during the report. It would differ if counters were saved before the
        // answer is there.
        Assert.Equal(before, whileReporting);
        Assert.Equal(before, inn.Saved);
        // If this stayed set, even after an exception, the next attempt would be blocked as
        // AlreadySummoning.
        Assert.False(inn.Helper.isSummoning);
    }

    [Fact]
    public void Whoever_is_paid_for_comes_even_if_somebody_who_hears_of_it_fails()
    {
        using var inn = new Inn(new() { categoryProbabilityMap = Inn.Only(Rare, 100f) });
        var hasHeard = false;
        // The failing listener is added first on purpose. A plain event call would stop at its
        // exception and the second listener would hear nothing.
        inn.Player.onPlayerInventoryChanged += () => throw new InvalidOperationException("Broken on purpose");
        inn.Player.onPlayerInventoryChanged += () => hasHeard = true;
        inn.Player.OnCharacterJoinedPlayer += (_, _) => throw new InvalidOperationException("Broken on purpose");
        Assert.Single(inn.Call()!.Rewards);
        Assert.True(hasHeard);
        // The characters in play and those in the save data have to stay in step although a
        // listener failed between them.
        Assert.Equal(inn.Player.AllCharacters.Count, inn.Player.data.characters.Count);
    }

    [Fact]
    public void Whoever_the_server_has_on_record_comes_next_time()
    {
        // With fifty guests, the same ten names in the same order can hardly be chance.
        using var inn = new Inn(new() { categoryProbabilityMap = Inn.Only(Rare, 100f) }, guestsOfEach: 50);
        using var leaving = new CancellationTokenSource();
        var reported = "";
        inn.WhileReporting = leaving.Cancel;
        // The player leaves after the report has gone out, so he gets nobody although the server
        // knows the batch.
        Assert.Null(inn.Call(isMultiSummon: true, leaving.Token));
        inn.WhileReporting = () => { };
        reported = inn.Names(isMultiSummon: true);
        // The total tells the server which summon is meant. Set back to 0, it asks for the first
        // batch again, and the same heroes must come although the player has them by now.
        inn.Summon.totalSummons = 0;                               // as with an older save

        Assert.Equal(reported, inn.Names(isMultiSummon: true));
    }

    [Fact]
    public void What_stands_in_the_way_is_told_and_nothing_is_taken()
    {
        using var inn = new Inn(new() { categoryProbabilityMap = Inn.Only(Rare, 100f) });
        Assert.Equal(SummonBlockReason.None, inn.Helper.FindBlockReason(inn.Summon, isMultiSummon: true));
        SummonBlockReason? meanwhile = null;
        // The reason is asked for in the middle of a summon, the only time at which
        // AlreadySummoning can be seen.
        inn.WhileReporting = () => meanwhile = inn.Helper.FindBlockReason(inn.Summon, isMultiSummon: false);
        inn.Call();
        Assert.Equal(SummonBlockReason.AlreadySummoning, meanwhile);

        // One brew of 100 is spent and 90 are taken, so 9 remain: too few for ten, enough for one.
        inn.Player.SubtractItemFromInventory(Game.Rewards.Items.PurchaseableItemTypes.Collectible, SummonCurrency.UNCOMMON.ToItemId(), 90);
        Assert.Equal(SummonBlockReason.TooFewTokens, inn.Helper.FindBlockReason(inn.Summon, isMultiSummon: true));
        // Copies of one hero fill the army too, as places are counted and not different heroes.
        inn.Recruit(Enumerable.Repeat(Inn.Rare, inn.Get<Game.Players.IArmyCapSizeManager>().CurrentArmyCap));
        Assert.Equal(SummonBlockReason.ArmyIsFull, inn.Helper.FindBlockReason(inn.Summon, isMultiSummon: false));
        Assert.Null(inn.Call());
        Assert.Equal(9, inn.Left(SummonCurrency.UNCOMMON));

        // The army is still full, so this also shows that IsOver is told before ArmyIsFull.
        inn.Summon.Config.isSeasonalSummon = true;                // there is no season at the moment
        Assert.Equal(SummonBlockReason.IsOver, inn.Helper.FindBlockReason(inn.Summon, isMultiSummon: false));
    }

    /// Summons beyond the last reward count for the first one again.
    [Fact]
    public void Prizes_for_many_summons_are_won_in_turn_and_begin_again()
    {
        var ladder = new[] { 2, 4 }.Select(wins => new MilestoneReward { Wins = wins, Reward = new(RewardType.gold, wins) });
        // One batch of 5 passes both prizes at once, yet they are collected one by one. After the
        // prize for 4, the remaining 5 - 4 = 1 counts towards the first prize again.
        using var inn = new Inn(new() { categoryProbabilityMap = Inn.Only(Rare, 100f), milestoneRewards = [.. ladder], amountOfMultiSummon = 5 });
        var bar = inn.Get<SummonSegmentedProgressBarViewModel.Factory>().Create(inn.Summon);
        List<string> seen = [Show()];
        inn.Call(isMultiSummon: true);
        for (var tap = 0; tap < 3; tap++) seen.Add(Show());

        Assert.Equal(["0/2 +0", "5/2 +2", "5/4 +4", "1/2 +0"], seen);

        // Text and gold are read before the click, so a line shows the state that led to the
        // payment. A click with nothing due pays 0.
        string Show()
        {
            bar.RefreshData();
            var (text, gold) = (bar.SliderCounterText, inn.Player.gold);
            bar.CollectSegmentRewardClicked(0);
            return $"{text} +{inn.Player.gold - gold}";
        }
    }

    [Fact]
    public void Each_summon_is_reported_with_its_price_and_its_luck()
    {
        var heard = new HeardAnalytics();
        // The only rare guest must come twice, first as new and then as a duplicate. Serial and
        // mercy count are those before the summon, hence 0 and then 1.
        using var inn = new Inn(new() { categoryProbabilityMap = Inn.Only(Rare, 100f), guaranteedHeroEveryPerRarityMap = Inn.Only(Epic, 9), analyticsName = "King" }, guestsOfEach: 1, analytics: heard);
        inn.Call();
        inn.Call();

        Assert.Equal(
        [
            "Summon HeroId=300 HeroName=Guest HeroRarity=Rare SummonName=King IsDuplicate=False SummonSerial=0 IsMultiSummon=False IsBackendPredefined=False Cost=Brew MercyEpicCount=0",
            "Summon HeroId=300 HeroName=Guest HeroRarity=Rare SummonName=King IsDuplicate=True SummonSerial=1 IsMultiSummon=False IsBackendPredefined=False Cost=Brew MercyEpicCount=1",
        ], heard.Events);
    }
}
