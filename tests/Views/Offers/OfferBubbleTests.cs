/*
 * Follows the offer bubble in a grown player's kingdom: it waits until the promoted offer changes,
 * then taps the bubble and expects that offer's title.
 */
using Game.Offers;
using Game.Offers.Panels;
using Tests.Players;
using Tests.Screens;
using Xunit;

namespace Tests.Offers;

public sealed class OfferBubbleTests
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
        // Rotation stops before the title is read; otherwise the bubble could move on and the tap
        // would open another offer.
        selector.PauseRotation();
        var title = ((SingleOfferPanelViewModel)selector.CurrentPromotedOffer!).TitleText;
        game.Tap("PromotedOffer").See(title).Settled().SavePicture("Offer-From-Bubble");
        Assert.Empty(game.Host.Errors);
    }
}
