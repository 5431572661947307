/*
 * Tests how BackendOfferService fetches offers from OnlineOffers and keeps them in step with the
 * clock, the language and purchases. The server's time follows the household's clock, so moving
 * that clock moves both. Fetched offers are read back from the household's IAPBroker, composite
 * ones from the service itself. Refresh returns whether new offers were fetched.
 */
using Game.Offers;
using Game.Shop;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Tests.Players;
using Tests.Saves;
using Xunit;

namespace Tests.Offers;

/// Tests for the server's offers, for a player on day 7.
public sealed class BackendOfferServiceTests : IDisposable
{
    /// <summary>
    /// Built once for the whole class; each test plays on its own copy, so purchases and saves do
    /// not reach the others.
    /// </summary>
    static readonly FakeDisk day7 = GrownPlayer.Disk(7);

    readonly FakeDisk disk = day7.Copy();
    readonly OnlineOffers world;
    Household home;
    BackendOfferService offers;

    public BackendOfferServiceTests()
    {
        home = new(disk, content: RealContent.Tables);
        // The lambda reads the field at each call, so after a restart the server follows the clock
        // of the new household.
        world = new(() => home.Clock.Now.toTimestamp());
        offers = home.Create<BackendOfferService>(world);
    }

    public void Dispose() => home.Dispose();

    [Fact]
    public void They_are_asked_for_once_a_minute_unless_somebody_insists()
    {
        Assert.Equal("True False True", $"{Refresh()} {Refresh()} {Refresh(force: true)}");
        offers.Invalidate();
        Assert.True(Refresh());
        home.Clock.Now = home.Clock.Now.AddSeconds(59);
        Assert.False(Refresh());
        home.Clock.Now = home.Clock.Now.AddSeconds(1);
        // A failed attempt does not start a new minute: as soon as the server is back, the next
        // call at the same moment succeeds.
        world.IsAway = true;
        Assert.False(Refresh());
        world.IsAway = false;
        Assert.True(Refresh());
        // The last fetch now lies a year in the future, which must not block the next one.
        home.Clock.Now = home.Clock.Now.AddYears(-1);
        Assert.True(Refresh());
        // Five successful fetches and the failed one reached the server; the two calls refused
        // within the minute did not.
        Assert.Equal(6, world.Calls);
    }

    [Fact]
    public void Those_of_a_new_day_come_at_once()
    {
        Refresh();
        // Ten seconds before the first offer ends. The 20 seconds added later pass that end but
        // not the minute, so the offer's end is what allows the new fetch.
        home.Clock.Now = Single().Min(offer => offer.Data.offeringEndTime).localTimeFromTimestamp().AddSeconds(-10);
        Refresh();
        home.Clock.Now = home.Clock.Now.AddSeconds(20);
        Assert.Equal("True False", $"{Refresh()} {Refresh()}");
    }

    [Fact]
    public void What_was_bought_stays_sold_after_a_restart()
    {
        Refresh();
        home.Player.AddDiamonds(10_000);
        var offer = SoldOnce();
        // Null means that the purchase went through, as the next line confirms.
        Assert.Null(home.Get<PurchaseService>().TryPurchase(offer));
        Assert.False(offer.IsAvailableForPurchase);

        // Saving has to come before the household is disposed, because the new one knows of the
        // purchase only through the disk.
        home.Saves.Save();
        home.Dispose();
        home = new(disk, content: RealContent.Tables);
        offers = home.Create<BackendOfferService>(world);
        Refresh();
        Assert.DoesNotContain(Single(), again => again.Id == offer.Id);
    }

    [Fact]
    public void What_arrives_again_while_it_is_being_bought_is_sold_out_too()
    {
        Refresh();
        home.Player.AddDiamonds(10_000);
        var offer = SoldOnce();
        // After this the held offer is no longer the one on sale: the refresh brings another with
        // the same id. Buying the held one must mark that one as sold too.
        offers.Forget();
        Refresh(force: true);
        Assert.Null(home.Get<PurchaseService>().TryPurchase(offer));
        Assert.False(Single().Single(again => again.Id == offer.Id).IsAvailableForPurchase);
    }

    [Fact]
    public void Yesterdays_offers_make_room_and_another_language_brings_the_same_ones()
    {
        Refresh();
        var (first, composite) = (Ids(), offers.CompositeOffers.Single());
        home.Clock.Now = home.Clock.Now.AddDays(3);
        Refresh();
        Assert.Empty(first.Intersect(Ids()));
        Assert.DoesNotContain(composite, offers.CompositeOffers);

        var (before, title) = (Ids(), Single()[0].DisplayName);
        world.Language = "de";
        offers.Forget();
        Assert.Empty(Ids());
        Refresh(force: true);
        // Both lists are sorted, since the new fetch may bring the same offers in another order.
        Assert.Equal(before.Order(), Ids().Order());
        Assert.NotEqual(title, Single()[0].DisplayName);
    }

    [Fact]
    public void Whoever_tries_another_language_while_the_line_is_down_finds_his_offers_again()
    {
        using var manager = home.Create<OffersManager>(offers);
        manager.Initialize();
        foreach (var (language, isAway) in new[] { (GameLanguages.German, false), (GameLanguages.French, true), (GameLanguages.German, false) })
        {
            using var words = Texts.Replace(language);
            world.IsAway = isAway;
            home.Get<IProjectContextSignalBus>().Fire(new LanguageChangedSignal(language));
            // While the server is away the list must be empty rather than keep offers in the
            // former language. The second change to German fills it again.
            Assert.Equal(isAway, Ids().Count == 0);
        }
    }

    [Fact]
    public void A_clock_that_stood_ahead_leaves_no_offers_of_the_future()
    {
        Refresh();
        var today = Ids();
        // 400 days forward and back end at the starting time, so exactly today's offers must be
        // left, with none from the future among them.
        foreach (var days in new[] { 400, -400 })
        {
            home.Clock.Now = home.Clock.Now.AddDays(days);
            Refresh();
        }
        Assert.Equal(today.Order(), Ids().Order());
        Assert.Single(offers.CompositeOffers);
    }

    /// <summary>
    /// Waits for the task on the spot, so the tests can stay synchronous.
    /// </summary>
    bool Refresh(bool force = false) => offers.Refresh(force).GetAwaiter().GetResult();
    /// <summary>
    /// Leaves out the parts of composite offers, which Ids below still includes.
    /// </summary>
    IReadOnlyList<Offer> Single() => [.. home.Get<IAPBroker>().OfferIAPs.Where(offer => offer is { Data.isBackendOffer: true, IsSubOffer: false })];
    /// <summary>
    /// An offer with a price tier that one purchase sells out, and whose contents the player does
    /// not put together.
    /// </summary>
    Offer SoldOnce() => Single().First(offer => offer.Data is { tier: > 0, maxPurchaseAmount: 1, packBuilderData: null });
    IReadOnlyList<string> Ids() => [.. home.Get<IAPBroker>().OfferIAPs.Where(offer => offer.Data.isBackendOffer).Select(offer => offer.Id)];
}
