using Game.Offers;
using Game.Offers.Panels;
using Game.Shop;
using Tests.Players;
using Tests.Screens;
using Xunit;

namespace Tests.Shop;

public sealed class ShopOffersTabTests
{
    [Fact]
    public void The_shop_opens_at_an_offer_and_each_tab_has_its_own()
    {
        using var started = new StartedGame(disk: GrownPlayer.Disk(7));
        var game = started.Game;
        game.Host.Run(() => Task.FromResult(started.Player));
        Sample.OpenKingdom(game);

        game.Tap("Shop").See("Daily deals").Tap("Offers").See("Off to New Lands").Tap("Special").See("The trader is on the road*").Settled().SavePicture("Shop-Offers");
        Assert.False(game.Host.Onlooker.Sees("Off to New Lands"));

        var panels = started.Get<IOffersManager>().AllOfferPanelViewModels.OfType<SingleOfferPanelViewModel>().Where(panel => !panel.IsBackendOffer).ToList();
        var wanted = new ShopRequestedSignal(new() { offerToFocus = panels.First(panel => panel.TitleText == "A Week of Brews") });
        game.Open(() => game.Kingdom.Get<ShopScreenUIController>().Open(wanted));
        game.See("A Week of Brews").Settled();
        Assert.Empty(game.Host.Errors);
    }
}
