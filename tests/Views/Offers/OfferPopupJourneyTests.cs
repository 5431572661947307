/*
 * Clicks through offer popups in the kingdom of a grown player, from choosing and buying to
 * running out of time. The constructor starts a game and makes Bargains, which supplies the
 * offers, and Show opens one as a popup. xUnit makes a new instance for each test, so purchases
 * and clock changes do not carry over.
 */
using Engine.Input;
using Game.Offers;
using Game.Offers.Panels;
using Game.Screens.Controllers;
using Game.Shop;
using Infrastructure.Clocks;
using Tests.Players;
using Tests.Screens;
using Xunit;

namespace Tests.Offers;

/// Tests for offer popups, by clicks.
public sealed class OfferPopupJourneyTests : IDisposable
{
    readonly StartedGame started = new(disk: GrownPlayer.Disk(30));
    readonly Bargains bargains;

    public OfferPopupJourneyTests()
    {
        Game.Host.Run(() => Task.FromResult(started.Player));
        Sample.OpenKingdom(Game);
        bargains = new(Game.Kingdom.Get<IAPBroker>(), Game.Kingdom.Get<IOfferPanelLayoutViewModelFactory>(), GameClock.Current);
    }

    PlayedGame Game => started.Game;

    /// <summary>
    /// Runs after each test, so a journey also fails when the host has noted errors along the way.
    /// </summary>
    public void Dispose()
    {
        Assert.Empty(Game.Host.Errors);
        started.Dispose();
    }

    [Fact]
    public void A_pack_is_put_together_and_bought()
    {
        started.Player.AddDiamonds(1000);
        var (pack, diamonds) = (bargains.PackBuilder(groups: 2, choices: 2), started.Player.diamonds);
        Show(pack);

        // Escape with one slot filled asks first, and Cancel returns to the pack with its choice
        // kept.
        Game.Tap("12K").Settled().Press(Key.Escape).See("Your choice*").Tap("Cancel").Settled();
        Assert.Equal((1, false), (pack.CurrentlySelectedSlot, pack.IsInPurchasableState));
        Game.Tap("30").Settled().Tap("ActionButton").Tap("Collect").Miss("Your own pack");

        // The pack cost 200 diamonds, and once it is bought, closing needs no question.
        Assert.Equal((diamonds - 200, false), (started.Player.diamonds, pack.ShouldShowPreCloseDialog));
    }

    /// The offers cost diamonds, so they are bought in the popup. Buying the first one unlocks the second one, and the last one closes the popup.
    [Fact]
    public void A_chain_is_bought_link_by_link()
    {
        started.Player.AddDiamonds(1000);
        var chain = bargains.Composite(CompositeOfferType.StackedBuyChain, 1, 1);
        Show(chain);

        Buy("ActionButton#1");
        // The second link is checked between the purchases, as the first one is what unlocks it.
        Assert.Equal((true, false), (chain.Parts[0].DidPurchase, chain.Parts[1].IsLocked));
        Buy("ActionButton#2");
        Game.Miss("Bargains in a row");
        Assert.False(chain.IsAnythingPurchasable);

        void Buy(string button) => Game.Tap(button).Settled().Tap("Buy now").Settled().Tap("Collect").Settled();
    }

    /// Offers for real money are bought in the shop.
    [Fact]
    public void What_the_shop_sells_leads_there()
    {
        Show(bargains.Single(bargains.Data("offer", "A bargain"), OfferDesignation.Popup));
        Game.Tap("ActionButton").See("Offers").See("A Warm Welcome").Miss("A bargain");
    }

    [Fact]
    public void What_is_free_says_that_it_is_had_in_the_shop()
    {
        var gift = bargains.Data("gift", "A gift");
        // Tier 0 makes the offer free.
        gift.tier = 0;
        Show(bargains.Single(gift));
        Game.See("To the shop");
    }

    [Fact]
    public void An_offer_that_comes_while_another_lies_below_the_shop_is_whole()
    {
        Show(bargains.Single(bargains.Data("first", "A bargain"), OfferDesignation.Popup));
        // The first popup is left open under the shop, so the second has to show its own content
        // and not that of the first.
        Game.Open(() => Game.Kingdom.Get<ShopScreenUIController>().Open(new ShopRequestedSignal(new())));
        Show(bargains.Single(bargains.Data("second", "Another one"), OfferDesignation.Popup));
        Game.See("Another one").Miss("A bargain");
    }

    /// The countdown is rounded, so the last half second is tested, too.
    [Fact]
    public void An_offer_that_ends_takes_its_popup_along()
    {
        Show(bargains.Single(bargains.Data("offer", "A bargain"), OfferDesignation.Popup));
        // The offer lasts 30 hours. This stops five seconds before the end, the next step one
        // second before it, and the last step goes four seconds past it, not counting what Settled
        // takes.
        Game.Pass(TimeSpan.FromHours(30) - TimeSpan.FromSeconds(5));
        Game.See("A bargain");
        Game.Pass(TimeSpan.FromSeconds(4));
        Game.Settled();
        Game.Pass(TimeSpan.FromSeconds(5));
        Game.Settled().Miss("A bargain");
    }

    void Show(IBaseOfferPanelViewModel offer)
    {
        // The cast picks the Show that takes any kind of offer.
        Game.Open(() => ((IUIController<IBaseOfferPanelViewModel>)Game.Kingdom.Get<IOfferScreenUIController>()).Show(offer));
        Game.Settled();
    }
}
