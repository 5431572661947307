/*
 * Tests featured summon events from the player's side and from the planner's side. The first tests
 * use an Inn, whose Begin acts as a server sending an event, and check when events end, what
 * happens to milestone prizes and how a seasonal summon takes over. Another one checks that
 * SummonRunner lets batches run one after the other. The last two ask SummonEventScheduler, built
 * from the real content, for its plan and for which guests belong to a summon.
 */
using Game.Cloud;
using Game.Rewards;
using Game.StaticData;
using Game.Summons;
using Game.Summons.Featured;
using Game.Summons.Running;
using Infrastructure.Clocks;
using Tests.Infrastructure;
using Tests.Players;
using Xunit;
using static Game.Characters.ObjectRarity;
using static Game.Summons.Featured.FeaturedSummonType;

namespace Tests.Summons;

public sealed class SummonEventTests
{
    /// <summary>
    /// In milliseconds, like the start time below, so the two can be added.
    /// </summary>
    const long Day = 24 * 60 * 60 * 1000;
    static readonly long may = new DateTimeOffset(2026, 5, 4, 0, 0, 0, TimeSpan.Zero).ToUnixTimeMilliseconds();

    static SummonConfigData Legends => new() { categoryProbabilityMap = Inn.Only(Legendary, 100f), shouldAllowConsecutiveDupesInRarity = true };
    /// <summary>
    /// Makes a new object on each call, to which Begin gives the id "now". Two calls thus stand for
    /// the same event arriving twice.
    /// </summary>
    static FeaturedSummonEventDto About(int hero, FeaturedSummonType type = BoostedHero) =>
        new() { eventType = type, featuredHeroData = new() { heroId = hero, weightMultiplier = 1, rarities = [Legendary] } };

    /// The server sends the same list repeatedly.
    [Fact]
    public void An_event_that_is_used_up_stays_so_until_it_is_about_somebody_else()
    {
        // With one guest of each kind, the single call is bound to bring the featured hero and use
        // up the event.
        using var inn = new Inn(Legends, guestsOfEach: 1, prepare: Grow);
        inn.Begin(About(Inn.Legend));
        inn.Call();
        inn.Begin(About(Inn.Legend));
        Assert.False(inn.Summon.featuredSummonEventData!.IsActive);

        // Hero and id are the same as before, but another type is enough to make the event count
        // as new.
        inn.Begin(About(Inn.Legend, GuaranteedHero));
        Assert.True(inn.Summon.featuredSummonEventData!.IsActive);
        (inn.Clock.GuessedSince, inn.Summon.summonsSinceLastGuaranteedHero) = (inn.Clock.Now, 3);
        // A day takes the clock past the event's end. While the time is a guess, the event becomes
        // inactive but its data and counter must stay, since the clock may turn out to be wrong.
        inn.Clock.Now += TimeSpan.FromDays(1);
        inn.Summons.RefreshFeaturedSummonEvents();
        Assert.Equal((false, 3), (inn.Summon.featuredSummonEventData!.IsActive, inn.Summon.summonsSinceLastGuaranteedHero));
        inn.Clock.GuessedSince = null;
        // Now that the time is certain, attaching again removes the event.
        inn.Get<FeaturedSummonEventFetcher>().Attach(inn.Player, null);
        Assert.Null(inn.Summon.featuredSummonEventData);
    }

    /// A start or end of 0 is always in the past. An invalid version must not affect other events.
    [Theory]
    [InlineData(0, 1, "0.0", true)]
    [InlineData(-1, 0, "0.0", false)]
    [InlineData(-1, 1, "999.0", false)]
    [InlineData(-1, 1, "soon", false)]
    [InlineData(-1, 1, null, false)]
    public void An_event_is_relevant_in_its_time_for_those_who_know_it(int startsIn, int endsIn, string? version, bool isRelevant)
    {
        var clock = new FixedClock { Now = new(2026, 5, 4) };
        var activeEvent = new FeaturedSummonEventDto { startTime = Moment(startsIn), endTime = Moment(endsIn), minAppVersion = version };
        Assert.Equal(isRelevant, activeEvent.IsRelevant(clock));

        // 0 hours yields a plain 0 and not the present moment, which is what the rows with 0 are
        // about.
        long Moment(int hours) => hours == 0 ? 0 : clock.Now.AddHours(hours).toTimestamp();
    }

    [Fact]
    public void Prizes_of_a_hero_who_leaves_the_pool_come_by_letter_once()
    {
        using var inn = new Inn(new()
        {
            isHeroPoolSummon = true,
            categoryProbabilityMap = Inn.Only(Legendary, 100f),
            dragonShardsPerRarity = Inn.Only<Game.StaticData.Tables.Weighted<int>[]?>(Legendary, [new() { Value = 4, Weight = 1 }]),
            milestoneRewards = [Shards(5), Shards(10), Shards(20)],
        }, prepare: Grow);
        // A hero pool summon stays hidden until an event gives it a hero.
        Assert.True(inn.Summon.Config.shouldHideInTavern);
        inn.Begin(About(Inn.ShardLegend));
        Assert.False(inn.Summon.Config.shouldHideInTavern);
        Assert.Equal($"{Inn.ShardLegend}x4", inn.Names());

        (inn.Summon.currentMilestoneIndex, inn.Summon.milestoneRewardWins) = (1, 25);
        var next = About(Inn.ShardLegend + 1);
        next.id = "next";
        inn.Begin(next);
        // The repeated event must not send the letter again.
        inn.Begin(next);
        var message = Assert.Single(inn.Player.data.msgCache);
        // Wins are measured against thresholds within a round. From index 1, 25 wins reach 10 and
        // 20; the round then starts over with 25 - 20 = 5 wins, which reach the 5 again. That pays
        // 35 and leaves index 1 with 5 wins.
        Assert.Equal((Inn.ShardLegend, 10 + 20 + 5), (Assert.Single(message.rewards!).itemId, message.rewards![0].amount));
        Assert.Equal((1, 5), (inn.Summon.currentMilestoneIndex, inn.Summon.milestoneRewardWins));

        inn.Begin(About(Inn.ShardLegend));                        // the same event again, for example after a wrong clock
        // The index is still 1, so 10 wins reach the second milestone and not the third. The next
        // change of hero therefore sends 10 shards.
        inn.Summon.milestoneRewardWins = 10;
        inn.Begin(next);
        Assert.Equal([35, 10], inn.Player.data.msgCache.Select(one => one.rewards![0].amount));
    }

    [Fact]
    public void A_season_puts_its_summon_in_the_place_of_one_that_stays_whose_counters_go_on()
    {
        // Has the id 2 that the Inn gives to Legends, so it takes that summon's place.
        var seasonal = new SummonConfigData { fixedId = 2, isSeasonalSummon = true, analyticsName = "seasonal" };
        var seasons = new FakeSeasons { CurrentSeason = new(new() { Id = "spring", SummonConfigs = [seasonal] }, new FixedClock()) };
        using var inn = new Inn(Legends, seasons: seasons);
        Assert.Equal("seasonal", inn.Summon.Config.analyticsName);
        inn.Summon.totalSummons = 7;
        // Another refresh during the season must not bring the fixed summon back.
        inn.Get<global::Infrastructure.Signals.IProjectContextSignalBus>().TryFire(new Game.Campaign.CampaignStageCompletedSignal());
        Assert.Equal("seasonal", inn.Summon.Config.analyticsName);

        seasons.End();
        // Legends has no analytics name, so null shows that it is back, while the count made
        // during the season stays.
        Assert.Equal((null, 7), (inn.Summon.Config.analyticsName, inn.Summon.totalSummons));
    }

    [Fact]
    public async Task Batches_take_turns_and_who_gives_up_never_begins()
    {
        // No ledger is needed, because RunExclusive gets its work from the caller.
        var runner = new SummonRunner(null!);
        // The first batch holds its turn until the test completes this source, so the other two
        // have to queue.
        var (first, waiting) = (new TaskCompletionSource<string>(), new CancellationTokenSource());
        var begun = runner.RunExclusive(default, () => first.Task, "");
        var patient = runner.RunExclusive(default, () => Task.FromResult("second"), "gave up");
        // Its work would throw if it ever began. Once cancelled it returns the fallback text
        // instead.
        var impatient = runner.RunExclusive(waiting.Token, () => throw new InvalidOperationException(), "gave up");
        await waiting.CancelAsync();
        Assert.False(patient.IsCompleted);
        // A batch that fails must still pass on its turn, or the patient one would wait forever.
        first.SetException(new InvalidDataException());

        await Assert.ThrowsAsync<InvalidDataException>(() => begun);
        Assert.Equal(("second", "gave up", false), (await patient, await impatient, runner.IsBusy));
    }

    /// Tests ten years, at any time of the day.
    [Fact]
    public void The_plan_never_runs_out_and_gives_each_summon_one_event_at_a_time()
    {
        // Puts the real content behind DataLoader until the test ends, and must come before the
        // tables are read.
        using var content = DataLoader.Replace(RealContent.Tables);
        var book = new SummonEventScheduler(DataLoader.Table<FeaturedSummonSchedule>(), DataLoader.Table<SummonDefinitionsObject>(), RealContent.Tables);
        // Equal arguments must give the same plan.
        Assert.Equal(book.EventsBetween(may, may + Day, 5), book.EventsBetween(may, may + Day, 5));

        var events = BackendJsonSerializer.Read<FeaturedSummonEventDto[]>(book.EventsBetween(may, may + 3650 * Day, worldSeed: 5), isAdvanced: true)!;
        Assert.Equal(Enum.GetValues<FeaturedSummonType>(), events.Where(one => one.startTime < may + 90 * Day).Select(one => one.eventType).Distinct().Order());
        Assert.Distinct(events.Select(one => one.id));
        // Within a summon the events are sorted by start, so comparing neighbours is enough to
        // rule out any overlap.
        foreach (var summon in events.OrderBy(one => one.startTime).GroupBy(one => one.summonId))
            Assert.All(summon.Zip(summon.Skip(1)), pair => Assert.True(pair.First.endTime <= pair.Second.startTime));
    }

    /// Otherwise the server would repeat a result that the game no longer accepts. The summons are for heroes, shards, dragons and an album.
    [Theory]
    [InlineData(1, "aldric", true)]
    [InlineData(7, "ivy", true)]
    [InlineData(7, "aldric", false)]
    [InlineData(101, "ember", true)]
    [InlineData(101, "ivy", false)]
    [InlineData(401, "aldric", true)]
    public void A_record_counts_as_long_as_its_guest_comes_that_way(int summonId, string invitedId, bool isKnown)
    {
        using var content = DataLoader.Replace(RealContent.Tables);
        var book = new SummonEventScheduler(DataLoader.Table<FeaturedSummonSchedule>(), DataLoader.Table<SummonDefinitionsObject>(), RealContent.Tables);
        // The answer depends on the pair: the same guest can be known for one summon and unknown
        // for another, as ivy is for 7 and 101.
        Assert.Equal(isKnown, book.IsKnown(summonId, RealContent.IdOf(invitedId)));
    }

    /// <summary>
    /// The amount equals the wins, so a sum shows which milestones were paid. The item id 0 gives
    /// way to the featured hero's id in the letter.
    /// </summary>
    static MilestoneReward Shards(int wins) => new() { Wins = wins, IsFeaturedHeroShards = true, Reward = PlayerReward.PlayerShardReward(0, wins) };

    static void Grow(Household home) => home.Player.GainExperience(1_000_000, default, showLevelUpScreen: false);
}
