/*
 * Checks how ShopOfferTabViewModel filters and sorts the offers it is given and how long it
 * listens to them. Tests fill a SampleOffers list, let Init build the tab, and compare the panel
 * ids as one string in display order. The tab's type decides whether local or backend offers
 * appear. Init has to run before the panels are read.
 */
using Game.Offers.Panels;
using Game.Shop;
using Infrastructure.Chance;
using Infrastructure.Signals;
using Xunit;
using TabType = Game.Shop.ShopLayoutData.TabData.Type;

namespace Tests.Shop;

public sealed class ShopOfferTabTests
{
    readonly ProjectSignalBus signals = new();

    [Fact]
    public void Promoted_ones_lead_and_what_was_bought_waits_at_the_end()
    {
        // The input order differs from the expected one, and "hidden" and "online" must drop out.
        // Among promoted offers the builder precedes the chain and the chain the plain offer;
        // bought ones follow by NextUnlock, 5 before 9.
        var tab = Tab(TabType.LocalOffers,
            new SampleOffer("tomorrow") { DidPurchase = true, NextUnlock = 9 }, new SampleOffer("soon") { DidPurchase = true, NextUnlock = 5 },
            new SampleOffer("plain"), new SampleOffer("promoted") { IsPromoted = true }, new SampleComposite("chain") { IsPromoted = true },
            new SamplePackBuilder("builder") { IsPromoted = true }, new SampleOffer("hidden") { ShouldShowInShop = false }, new SampleOffer("online") { IsBackendOffer = true });
        Assert.Equal("builder chain promoted plain soon tomorrow", Read(tab));
    }

    [Fact]
    public void Those_of_the_online_world_have_their_own_order()
    {
        // Sort goes first, ascending, and a later StartTime wins a tie: "new" (1, 6), "old" (1,
        // 5), "second" (2). The local offer is left out.
        var tab = Tab(TabType.RemoteOffers,
            new SampleOffer("second") { IsBackendOffer = true, Sort = 2 }, new SampleOffer("old") { IsBackendOffer = true, Sort = 1, StartTime = 5 },
            new SampleOffer("new") { IsBackendOffer = true, Sort = 1, StartTime = 6 }, new SampleOffer("local"));
        Assert.Equal("new old second", Read(tab));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(7)]
    public void A_gift_is_never_on_top_and_keeps_its_place(int seed)
    {
        // The place of the gift depends on chance, so the seed is fixed for this scope and each
        // case can be repeated.
        using var randomScope = GameRandom.ScopedOverride(seed);
        var offers = new SampleOffers(new SampleOffer("gift") { IsFree = true }, new SampleOffer("a"), new SampleOffer("b"), new SampleOffer("c"));
        var tab = new ShopOfferTabViewModel(new() { displayName = "" }, offers, signals);
        tab.Init();
        var before = Read(tab);
        offers.Refresh(null, default);

        Assert.False(before.StartsWith("gift"));
        Assert.Equal(before, Read(tab));
        // With nothing else to lead, the gift does come first.
        Assert.Equal("gift", Read(Tab(TabType.LocalOffers, new SampleOffer("gift") { IsFree = true })));
    }

    [Fact]
    public void A_tab_that_is_left_listens_no_longer()
    {
        var offers = new SampleOffers();
        var tab = new ShopOfferTabViewModel(new() { displayName = "" }, offers, signals);
        tab.Init();
        // Calling Init twice must not subscribe twice, or one refresh would be counted as two
        // below.
        tab.Init();
        Assert.Equal(2, offers.Refreshes);                        // the list was still empty
        var refreshes = 0;
        tab.OnRefreshNeeded += () => refreshes++;
        offers.Refresh(null, default);
        // The refresh before Dispose is counted and the one after it is not, which leaves 1.
        tab.Dispose();
        offers.Refresh(null, default);
        Assert.Equal(1, refreshes);
    }

    ShopOfferTabViewModel Tab(TabType type, params IBaseOfferPanelViewModel[] panels)
    {
        var tab = new ShopOfferTabViewModel(new() { displayName = "", type = type }, new SampleOffers(panels), signals);
        tab.Init();
        return tab;
    }

    static string Read(ShopOfferTabViewModel tab) => string.Join(' ', tab.OfferPanels.Select(panel => panel.Id));
}
