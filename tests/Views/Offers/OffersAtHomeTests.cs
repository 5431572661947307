/*
 * Checks how an offer reaches a player in the kingdom: by a bubble, a popup after a level-up, the
 * dialog for missing gold and the one for a second builder. Each test starts its own game from the
 * same grown disk, opens the kingdom, brings the offer about and then taps through the screens by
 * the texts and names seen there. Offers come up by refreshing the offers manager with a context,
 * by opening a controller directly, or by waiting for the rotation.
 */
using Engine.Input;
using Game.Empire.Builders;
using Game.GetMore;
using Game.Inbox;
using Game.Offers;
using Game.Offers.Panels;
using Tests.Players;
using Tests.Screens;
using Xunit;

namespace Tests.Offers;

public sealed class OffersAtHomeTests
{
    [Fact]
    public void The_bubble_leads_to_its_offer_and_goes_on_to_the_next_one()
    {
        using var started = new StartedGame(disk: GrownPlayer.Disk(7));
        var game = started.Game;
        Sample.OpenKingdom(game);
        game.See("PromotedOffer").Settled().SavePicture("Offer-Bubble");

        var selector = game.Host.Services.Get<PromotedOfferSelector>();
        var first = selector.CurrentPromotedOffer;
        game.Until(() => selector.CurrentPromotedOffer != first, "another offer");
        // The rotation has to stop before the title is read, or the bubble could lead to a later
        // offer than the one looked for.
        selector.PauseRotation();
        var title = ((AbstractOfferPanelViewModel)selector.CurrentPromotedOffer!).TitleText;
        game.Tap("PromotedOffer").See(title).Settled().SavePicture("Offer-From-Bubble");
        Assert.Empty(game.Host.Errors);
    }

    [Fact]
    public void A_new_offer_comes_to_the_player_at_home_and_is_bought_there()
    {
        using var started = new StartedGame(disk: GrownPlayer.Disk(7));
        var game = started.Game;
        Sample.OpenKingdom(game);
        started.Player.AddDiamonds(500);
        game.Open(() => started.Get<IOffersManager>().Refresh(new IShopRefreshContext.PlayerLeveledUp(29, 30)));
        game.Pass(TimeSpan.FromMinutes(2));
        // The popup waits behind the inbox, so letters are opened and closed first. An empty stack
        // or the inbox itself doesn't count as the popup.
        game.Tap("Inbox").Until(() => !game.Stack.IsEmpty, "letters").Press(Key.Escape).Until(() => game.Stack.TopScreen is not (null or InboxScreenView), "a popup");
        if (!game.Settled().Host.StageInspector.Sees("Level 30!")) game.Press(Key.Escape).Pass(TimeSpan.FromMinutes(2));                     // news are shown first
        game.See("Level 30!").Settled().SavePicture("Offer-At-Home");

        game.Tap("Buy now*").See("Buy now").Tap("Buy now").See("Collect");
        // The 500 diamonds added above are part of this balance, so the figure depends on the
        // disk's own diamonds and the price together.
        Assert.Equal(741, started.Player.diamonds);
        Assert.Empty(game.Host.Errors);
    }

    [Fact]
    public void Who_lacks_gold_is_led_to_the_offer_that_has_most_of_it()
    {
        using var started = new StartedGame(disk: GrownPlayer.Disk(7));
        var game = started.Game;
        Sample.OpenKingdom(game);
        game.Open(() => game.Kingdom.Get<GetMoreGenericViewUIController>().Open(new(GetMoreType.Gold, isInsufficientFunds: true)));
        game.See("Special offer").Tap("Go#6").See("A Purse to the Rescue");
        Assert.Empty(game.Host.Errors);
    }

    [Fact]
    public void Who_has_no_builder_left_can_have_a_second_one_for_good()
    {
        using var started = new StartedGame(disk: GrownPlayer.Disk(7));
        var game = started.Game;
        Sample.OpenKingdom(game);
        started.Player.AddDiamonds(1000);
        game.Open(() => started.Get<IOffersManager>().Refresh(new IShopRefreshContext.EmpireCastleStructureLevelUp(10)));
        // Counts the calls of the callback; the final comparison wants exactly one for one
        // purchase.
        var builds = 0;
        game.Open(() =>
        {
            game.Kingdom.Get<ExtraBuildersOfferUIController>().Show(() => builds++);
            return Task.CompletedTask;
        });
        game.See("A Second Builder").Tap("STAYS FOR GOOD*").See("Buy now").Tap("Buy now").Until(() => builds > 0, "a builder");
        Assert.Equal((2, 1), (started.Get<IEmpireBuildersManager>().TotalBuilders, builds));
        Assert.Empty(game.Host.Errors);
    }
}
