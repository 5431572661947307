/*
 * Checks how the season calendar picks the current and the next season, how a running season dates
 * its offers and events, and how leftover season eggs turn into gold. Calendar and Season build
 * small calendars out of day offsets from the first of May, so a number in a test reads as a day;
 * one test uses the game's own season table instead. Tests that touch the inventory, messages or
 * progress take their player, services and clock from a Household, the others set the clock field.
 * Time moves only when a test sets the clock, and what follows from it is then asked for by a call
 * or raised through an event.
 */
using System.Globalization;
using Game.Campaign;
using Game.Offers;
using Game.Players;
using Game.Players.Seasons;
using Game.Rewards;
using Game.Rewards.Items;
using Game.StaticData.Economy;
using Game.Summons;
using Game.Summons.Running;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Tests.Infrastructure;
using Xunit;

namespace Tests.Players;

public class SeasonTests
{
    static readonly DateTime may = new(2026, 5, 1);
    readonly FixedClock clock = new() { Now = may.AddDays(2) };

    static SeasonConfigManager Calendar(IReadOnlyList<SeasonConfig> seasons, ITimeProvider clock) => new(new() { seasonConfigs = seasons }, clock);

    /// <summary>
    /// The end is the start plus the length, so Season("first", 0, 10) covers days 0 to 9 and is
    /// over on day 10. Each currency passed becomes one summon of the season.
    /// </summary>
    static SeasonConfig Season(string id, int firstDay, int days, params SummonCurrency[] eggs) => new()
    {
        Id = id,
        StartDate = may.AddDays(firstDay).toTimestamp(),
        EndDate = may.AddDays(firstDay + days).toTimestamp(),
        SummonConfigs = [.. eggs.Select(egg => new SummonConfigData { cost = new() { currency = egg } })],
    };

    /// <summary>
    /// The start of a season belongs to it and the end does not: on day 10 "first" is over, on day
    /// 20 "second" has begun. Where two overlap, the one listed first here, which also began first,
    /// stays current. On day 25 "overlaps" has begun too, so it no longer counts as next, and
    /// nothing is left for that place.
    /// </summary>
    [Theory]
    [InlineData(0, "first", "second")]
    [InlineData(10, null, "second")]
    [InlineData(20, "second", "overlaps")]
    [InlineData(25, "second", null)]
    [InlineData(60, null, null)]
    public void Seasons_follow_the_calendar(int day, string? current, string? next)
    {
        clock.Now = may.AddDays(day);
        var seasons = Calendar([Season("first", 0, 10), Season("second", 20, 10), Season("overlaps", 25, 10)], clock);
        Assert.Equal((current, next), (seasons.GetCurrentSeasonConfig()?.Id, seasons.GetNextSeasonConfig()?.Id));
    }

    /// <summary>
    /// Dates on both sides of a boundary show the gaps between seasons, such as 2026-05-03, when
    /// none runs but summer is already next. A winter keeps the year in which it began, so January
    /// 2027 still belongs to "winter-2026".
    /// </summary>
    [Theory]
    [InlineData("2026-03-14", null, "spring-2026")]
    [InlineData("2026-03-15", "spring-2026", "summer-2026")]
    [InlineData("2026-05-02", "spring-2026", "summer-2026")]
    [InlineData("2026-05-03", null, "summer-2026")]
    [InlineData("2027-01-31", "winter-2026", "spring-2027")]
    [InlineData("2051-12-31", "winter-2051", "spring-2052")]
    public void Every_year_has_its_four_seasons(string date, string? current, string next)
    {
        // The last hour of the date is tested, so a season has to cover the whole of its final
        // day.
        clock.Now = DateTime.Parse(date, CultureInfo.InvariantCulture).AddHours(23);
        var seasons = new SeasonConfigManager(RealContent.Tables.Table<SeasonConfigsContainer>(), clock);
        Assert.Equal((current, next), (seasons.GetCurrentSeasonConfig()?.Id, seasons.GetNextSeasonConfig()?.Id));
    }

    [Fact]
    public void Late_events_and_offers_follow_the_dates_of_the_season_without_changing_its_content()
    {
        // This offer has a start but no end and is expected to take both dates from the season.
        // The second one below has its own end and keeps its start of 8.
        var offer = new OfferData { offeringStartTime = 7 };
        var config = Season("spring", 0, 30) with { Offers = [offer, new() { offeringStartTime = 8, endTime = 9 }] };
        // The first number is the delay in days after the start of the season, the second the
        // event. On day 2 the delays 0 and 1 have passed, which leaves events 2 and 4 in the order
        // of the list. Of the delays 9 and 5 still to come, the nearer one sets the next update.
        config = config with { DelayableFusionEventConfigs = [new(9, 1), new(0, 2), new(5, 3), new(1, 4)] };
        var season = new Season(config, clock);
        Assert.Equal([2, 4], season.ActiveFusionEventConfigs);
        Assert.Equal(may.AddDays(5), season.NextUpdateSeasonTime);
        // The config holds the same offer object as this test, so the 7 would be gone if the
        // season wrote its dates into it instead of into a copy.
        Assert.Equal((config.StartDate, config.EndDate, 7), (season.Offers[0].offeringStartTime, season.Offers[0].offeringEndTime, offer.offeringStartTime));
        Assert.Equal(8, season.Offers[1].offeringStartTime);
    }

    [Theory]
    [InlineData(GameLanguages.English, "6/7")]
    [InlineData(GameLanguages.German, "7. Juni")]
    public void A_pack_of_several_days_goes_on_after_its_season_and_tells_until_when(GameLanguages language, string lastDay)
    {
        using var home = new Household(new(), content: RealContent.Tables);
        using var spoken = Texts.Replace(language);
        // The season ends on day 30, which is 31 May. The pack runs seven days longer, to day 37
        // or 7 June, and that is the date the description has to name in each language.
        var config = Season("spring", 0, 30) with { Offers = [new() { rewards = [new(RewardType.dailyPack, 1, 20)] }] };
        var offer = new Season(config, clock).Offers[0];
        Assert.Contains(lastDay, offer.description);
        // The pack keeps its end in a unit a thousand times coarser than the timestamps of the
        // season.
        Assert.Equal(may.AddDays(37).toTimestamp() / 1000, offer.rewards![0].var1);
    }

    [Fact]
    public void Eggs_of_a_season_that_is_over_become_gold_once()
    {
        using var home = new Household();
        home.Clock.Now = may.AddDays(11);
        Give(SummonCurrency.DRAGON_ICE, 5);
        Give(SummonCurrency.DRAGON_EASTER, 3);
        Give(SummonCurrency.PREMIUM, 2);
        // Only the ice eggs may go on day 11. The Easter eggs are still used by the running
        // season, and the premium currency stays although the finished season names it. A season
        // that lies in the future does not save the ice eggs.
        var seasons = Calendar(
        [
            Season("over", 0, 10, SummonCurrency.DRAGON_ICE, SummonCurrency.DRAGON_EASTER, SummonCurrency.PREMIUM),
            Season("running", 10, 10, SummonCurrency.DRAGON_EASTER),
            Season("next year", 365, 10, SummonCurrency.DRAGON_ICE),
        ], home.Clock);
        var finalizer = home.Create<SeasonFinalizer>(seasons);
        finalizer.TryFinalizeAllSeasons(home.Player);
        // The second call must find nothing left to convert, otherwise there would be two messages
        // below.
        finalizer.TryFinalizeAllSeasons(home.Player);

        Assert.Equal([0, 3, 2], new[] { SummonCurrency.DRAGON_ICE, SummonCurrency.DRAGON_EASTER, SummonCurrency.PREMIUM }.Select(Left));
        var gift = Assert.Single(Assert.Single(home.Player.data.msgCache).rewards!);
        Assert.Equal((RewardType.gold, 5 * home.Get<GameEconomyDataObject>().MissedSeasonalEggsToGoldRatio), (gift.rewardType, gift.amount));
        // With a ratio of zero the comparison above would hold as well, so the gift is also
        // checked to be worth something.
        Assert.True(gift.amount > 0);

        void Give(SummonCurrency egg, int amount) => home.Player.AddItemToInventory(PurchaseableItemTypes.Collectible, egg.ToItemId(), amount);
        int Left(SummonCurrency egg) => home.Player.itemAmount(PurchaseableItemTypes.Collectible, egg.ToItemId());
    }

    [Fact]
    public void Eggs_stay_until_the_end_of_their_season_is_certain()
    {
        using var home = new Household();
        home.Player.AddItemToInventory(PurchaseableItemTypes.Collectible, SummonCurrency.DRAGON_ICE.ToItemId(), 5);
        var finalizer = home.Create<SeasonFinalizer>(Calendar([Season("spring", 0, 10, SummonCurrency.DRAGON_ICE)], home.Clock));
        (home.Clock.Now, home.Clock.GuessedSince) = (may.AddDays(40), may.AddDays(9));
        finalizer.TryFinalizeAllSeasons(home.Player);
        Assert.Equal(5, Left());

        // Now the time is certain up to day 10, exactly the end of the season, and that is enough.
        home.Clock.GuessedSince = may.AddDays(10);
        finalizer.TryFinalizeAllSeasons(home.Player);
        Assert.Equal(0, Left());

        int Left() => home.Player.itemAmount(PurchaseableItemTypes.Collectible, SummonCurrency.DRAGON_ICE.ToItemId());
    }

    [Fact]
    public void Eggs_that_hatch_while_their_season_ends_are_paid_before_the_rest_becomes_gold()
    {
        using var home = new Household();
        home.Clock.Now = may;
        home.Player.AddItemToInventory(PurchaseableItemTypes.Collectible, SummonCurrency.DRAGON_ICE.ToItemId(), 5);
        var (seasons, runner, answer) = (new FakeSeasons(), new SummonRunner(null!), new TaskCompletionSource<bool>());
        // Nothing calls TryFinalizeAllSeasons here, so Initialize has to come before seasons.End()
        // for the end to set off the conversion. On day 0 the season still runs, so there is
        // nothing to convert yet.
        home.Create<SeasonFinalizer>(Calendar([Season("spring", 0, 10, SummonCurrency.DRAGON_ICE)], home.Clock), seasons, runner).Initialize();
        // The summon stays open until answer is set, and holds the runner for itself during that
        // time.
        _ = runner.RunExclusive(default, () => answer.Task, false);
        home.Clock.Now = may.AddDays(10);
        seasons.End();
        // The season is over, but the finalizer has to wait its turn behind the open summon, so no
        // egg is gone and no gift has come.
        Assert.Equal((5, 0), (Left(), home.Player.data.msgCache.Count));

        answer.SetResult(true);
        // The finalizer may go on in another thread once the summon has ended, so the test waits
        // for the message, for a minute at most.
        Assert.True(SpinWait.SpinUntil(() => home.Player.data.msgCache.Count == 1, TimeSpan.FromMinutes(1)));
        Assert.Equal(0, Left());

        int Left() => home.Player.itemAmount(PurchaseableItemTypes.Collectible, SummonCurrency.DRAGON_ICE.ToItemId());
    }

    [Fact]
    public void Nobody_has_a_season_before_it_is_opened_and_everybody_hears_of_its_end()
    {
        using var home = new Household();
        home.Clock.Now = may;
        var heard = new List<string>();
        var seasons = home.Create<SeasonManager>(Calendar([Season("spring", 0, 10)], home.Clock));
        seasons.OnSeasonUpdated += () => heard.Add("began");
        seasons.OnSeasonEnded += () => heard.Add("ended");
        // The stage that unlocks seasons is not completed yet, so this must neither give a season
        // nor raise an event, although the calendar has one.
        seasons.Refresh();
        Assert.Null(seasons.CurrentSeason);
        home.Player.data.GetSagaProgressData(SagaDifficulty.Normal).GetStageProgress(home.Get<IGameProgressManager>().SeasonUnlockStageId).MarkAsCompleted(StageStars.OneStar);
        seasons.Refresh();
        home.Clock.Now = may.AddDays(10);
        seasons.Refresh();
        // The exact list also shows that the refresh at the end raises only OnSeasonEnded and not
        // OnSeasonUpdated again.
        Assert.Equal(["began", "ended"], heard);
    }
}
