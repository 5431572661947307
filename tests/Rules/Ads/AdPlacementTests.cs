/*
 * Checks when ads may be played and what they are worth. The limits of a day are tested on the
 * bare record with a clock set by hand, and the worth of a first day on the real content tables.
 * The other tests go through the manager in an AdHouse, where the account's age, the connection,
 * waiting times and the start of the service decide whether an ad is ready.
 */
using Game.Ads;
using Game.Missions.Templates;
using Game.Offers.Online;
using Game.Players.Energy;
using Game.Rewards;
using Game.Shop;
using Game.StaticData.Economy;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Signals;
using Tests.Infrastructure;
using Xunit;

namespace Tests.Ads;

public sealed class AdPlacementTests
{
    /// <summary>
    /// With the start at noon, 12 hours later is midnight: 11.9 is still the same day and 12.1 the
    /// next.
    /// </summary>
    static readonly DateTime noon = new(2026, 5, 4, 12, 0, 0);

    /// Each step is a number of hours since the start, and whether a play is watched (+), can be watched (y) or can't (n).
    [Theory]
    [InlineData("freeenergy", "0+ 0n 13n 24n 24.1y")]
    [InlineData("dailyquest", "0+ 1n 11.9n 12.1y")]
    [InlineData("freediamond", "0+ 0.1n 0.2+ 0.4+ 0.6+ 0.8+ 1+ 1.2+ 1.4+ 1.6+ 1.8+ 2.1n 12.1y")]
    [InlineData("dailyquest", "0+ 8760y")]                        // a year later, on the same day
    [InlineData("dailyquest", "0+ 48+ 0.5n 12y")]                 // the clock was ahead: the limits aren't longer than usual
    [InlineData("freeenergy", "0+ 720+ 1n 26y")]
    public void A_day_has_its_limits(string placement, string story)
    {
        var clock = new FixedClock { Now = noon };
        var record = new AdPlacementData(placement, clock);
        foreach (var step in story.Split(' '))
        {
            // Hours count from noon, not from the step before, so a story can turn the clock back:
            // "48+ 0.5n" goes from two days ahead to half past twelve on the first day.
            clock.Now = noon.AddHours(double.Parse(step[..^1], System.Globalization.CultureInfo.InvariantCulture));
            var may = record.DidEnoughTimePass(clock);
            // The pattern binds more tightly than ==, so this compares the answer with whether the
            // sign is + or y.
            Assert.True(may == step[^1] is '+' or 'y', step);
            // Only + records a play; y and n ask without changing the record. In the story of
            // freediamond, ten plays 12 minutes apart use up the day, so 2.1 is refused although
            // the pause since 1.8 is long enough.
            if (step[^1] == '+') record.UpdateWatchedAdCounters(clock);
        }
    }

    /// The value of all plays of a first day in diamonds. Half an hour's boost counts with its price in the shop.
    [Fact]
    public void Who_watches_every_play_of_a_first_day_has_a_tenth_more()
    {
        const float Boost = 20 / 6f, FirstDay = 800;
        var (tables, energy) = (RealContent.Tables, new EnergyConfiguration().GetForType(IPlayerEnergyManager.EnergyType.PVE));
        var diamondValues = tables.Table<RewardTypeToDiamondsConversionDataObject>();
        var goods = tables.Table<ShopLayoutData>().AllItems.Select(item => item.config).ToList();
        // What is paid for by watching counts as often as its placement may be shown in a day.
        var watched = goods.Where(item => item.currency == PurchaseCurrency.RewardedAd)
            .Sum(item => Worth(item.rewards!) * GameConsts.RewardedAd.REWARDED_MAX_IMPRESSIONS_PER_DAY(item.rewardedAdPlacement!));
        // Only the dearest free pack is counted as doubled, not the sum of them.
        var doubled = goods.Where(item => item.doubleRewardAdPlacement == DoubleRewardAdPlacement.FreePack).Max(item => Worth(item.rewards!));
        var chest = Worth(tables.Table<MissionConfigsContainer>().dailyMissionConfigs!.CompleteAllMissionsConfig!.Rewards);
        var all = Boost + watched + doubled + chest + tables.Table<OnlineOfferScheduleConfig>().WatchedWorth + Worth([new(RewardType.energy, energy.watchAdEnergyGain, 800)]);
        // From 40 to 80.8 diamonds on a day worth 800. The lower bound also catches tables whose
        // ad rewards have lost their value.
        Assert.InRange(all / FirstDay, .05, .101);

        // A reward without a conversion price counts as 0 instead of stopping the sum.
        float Worth(IEnumerable<PlayerReward> rewards) => rewards.Sum(reward => diamondValues.GetDiamondConversionPriceForReward(reward, ifNotFound: 0, considerAmount: true));
    }

    [Theory]
    [InlineData(6, false)]
    [InlineData(7, true)]
    public void Newcomers_are_spared_as_long_as_the_server_says_nothing(int days, bool isAllowed)
    {
        using var house = new AdHouse();
        // Replaces the ten days that AdHouse has set. The manager is already initialized, so it
        // has to look at the start time when asked. Exactly seven days are enough, six aren't.
        house.Home.Player.data.playingStartTime = house.Home.Clock.Now.AddDays(-days).toTimestamp();
        Assert.Equal(isAllowed, house.Manager.AreAdsAllowed);
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void Only_what_comes_over_the_network_needs_it(bool needsConnection, bool isReady)
    {
        // The connection is missing in both cases, so the service's own need for it makes the
        // difference.
        using var house = new AdHouse(new() { NeedsConnection = needsConnection }, new AdHouse.Connection(false));
        house.Load();
        Assert.Equal(isReady, house.Manager.IsAdReady("freeenergy"));
    }

    [Fact]
    public void Whoever_has_asked_too_early_is_told_when_the_time_has_come()
    {
        using var house = new AdHouse();
        house.Load();
        house.Manager.NotifyRewardAccepted(new(AdsResult.RewardPlayer, "freediamond"));
        // Asking is part of the test: the refusals are what entitles the placement to a signal
        // later. The second one shows that asking again doesn't get past the pause.
        for (var i = 0; i < 2; i++) Assert.False(house.Manager.IsAdReady("freediamond"));
        // The listener is added 595 seconds after the play and hears the next ten, so the signal
        // must come between 595 and 605 seconds, not earlier.
        house.Pass(595);
        var told = new List<string>();
        house.Home.Get<IProjectContextSignalBus>().Subscribe<AdReadyChangedSignal>(ad => told.Add(ad.Placement));
        house.Pass(10);
        Assert.Contains("freediamond", told);
        Assert.True(house.Manager.IsAdReady("freediamond"));
    }

    [Fact]
    public void What_is_asked_for_before_the_start_is_loaded_once_after_it()
    {
        using var house = new AdHouse(new() { StartsAtOnce = false });
        house.Manager.RequestLoadPlacement("freeenergy");
        house.Manager.RequestLoadPlacement("freeenergy");
        // Two requests and a retry for the same placement, along with one for an unknown
        // placement, must end in a single load.
        house.Manager.RetryLoadPlacement("freeenergy");
        house.Manager.RequestLoadPlacement("nowhere");
        house.Pass(31);
        Assert.Equal(0, house.Service.Loads);
        house.Service.Start();
        house.Hear();
        Assert.Equal(1, house.Service.Loads);
        // The wait is the 31 seconds passed above; starting and hearing add no time.
        Assert.Contains("SDKINIT after 31s in the foreground", house.Lines);
    }

    [Fact]
    public void Without_its_ids_the_service_is_never_started()
    {
        // Opened before the house, because the manager is already initialized in its constructor.
        using var reports = new Reports();
        using var house = new AdHouse(new() { RewardedAdUnitId = "PLACEHOLDER_UNIT" });
        // The service claims to be ready, so the refusal can't come from an ad that isn't loaded.
        house.Service.IsReady = true;
        Assert.False(house.Manager.IsAdReady("freeenergy"));
        Assert.Contains(reports.Messages, message => message.Contains("Missing: freediamond, freeenergy, doublekingbrew"));
    }
}
