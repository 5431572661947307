/*
 * Checks how the shop leads to a particular offer: on the right tab, scrolled to where it can be
 * pressed, and with a short swelling of its panel. The wanted offer is taken from the offers
 * manager and passed on in a ShopRequestedSignal. Panels on the stage are matched to it by their
 * AnalyticsId, since the view and the model are different objects.
 */
using Engine;
using Engine.Input;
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
        // The Special tab is open now, so an offer of the Offers tab must no longer be visible.
        Assert.False(game.Host.StageInspector.Sees("Off to New Lands"));

        var panels = started.Get<IOffersManager>().AllOfferPanelViewModels.OfType<AbstractOfferPanelViewModel>().Where(panel => !panel.IsBackendOffer).ToList();
        var wanted = new ShopRequestedSignal(new() { offerToFocus = panels.First(panel => panel.TitleText == "A Week of Brews") });
        // The shop is still open at the Special tab, so the request has to change the tab as well
        // as find the offer.
        game.Open(() => game.Kingdom.Get<ShopScreenUIController>().Open(wanted));
        game.See("A Week of Brews").Settled();
        Assert.Empty(game.Host.Errors);
    }

    /// In a wide window, the list has two columns, but only after its layout.
    [Fact]
    public void In_a_wide_window_too_the_first_visit_begins_at_the_offer_that_was_asked_for()
    {
        using var started = new StartedGame(aspect: 16 / 9f, disk: GrownPlayer.Disk(30));
        var game = started.Game;
        Sample.OpenKingdom(game);
        // Index 3 is the fourth offer of the ordinary tab. With two to a row it comes in the
        // second row, so it can't be reached by simply starting at the top.
        var wanted = started.Get<IOffersManager>().AllOfferPanelViewModels.Where(panel => panel is { ShouldShowInShop: true, ShouldShowInSpecialTab: false }).ElementAt(3);
        game.Open(() => game.Kingdom.Get<ShopScreenUIController>().Open(new ShopRequestedSignal(new() { offerToFocus = wanted })));
        game.Settled().SavePicture("Shop-Gift");
        var panel = game.Host.Scene.Root.GetAll<Component>(includeInactive: false).Single(view => view is IShopOfferPanel { Offer: { } shown } && shown.AnalyticsId == wanted.AnalyticsId);
        // It is not enough that the panel exists. One of its buttons must be where a touch reaches
        // it, which fails if the list was scrolled before its columns were laid out.
        Assert.Contains(panel.Object.GetAll<Button>(includeInactive: false), button => game.Host.Touches.CanClick(button));
    }

    [Fact]
    public void The_offer_that_was_asked_for_swells_each_time_and_not_in_a_later_visit()
    {
        using var started = new StartedGame(disk: GrownPlayer.Disk(7));
        var game = started.Game;
        Sample.OpenKingdom(game);
        game.Tap("Shop").Tap("Offers").See("A Warm Welcome").Settled();
        var wanted = started.Get<IOffersManager>().AllOfferPanelViewModels.First(panel => panel is AbstractOfferPanelViewModel { TitleText: "A Warm Welcome" });

        // The order matters, because each call of Swells lets the game run on. Nothing swells
        // before the request, the first look after it sees the animation, and the next look finds
        // it over.
        Assert.False(Swells());
        AskForIt();
        Assert.True(Swells());
        Assert.False(Swells());

        // The second request is cut off by closing all screens. The next visit must neither resume
        // the animation nor keep a panel that was left enlarged.
        AskForIt();
        game.Open(() =>
        {
            game.Stack.CloseAllScreens();                         // before the animation has reached its full size
            return Task.CompletedTask;
        });
        game.Tap("Shop").Tap("Offers").See("A Warm Welcome");
        Assert.False(Swells());

        void AskForIt() => game.Open(() => game.Kingdom.Get<ShopScreenUIController>().Open(new ShopRequestedSignal(new() { offerToFocus = wanted })));

        // Watches 40 steps of .03 seconds, 1.2 seconds in all, and keeps the greatest width scale
        // seen. Appending the old maximum carries it from step to step and also keeps Max from
        // throwing while no such panel is shown. A panel at rest has scale 1 and stays below the
        // limit of 1.01.
        bool Swells()
        {
            var most = 0f;
            for (var frame = 0; frame < 40; frame++)
            {
                game.Host.Run(seconds: .03);
                most = game.Host.Scene.Root.GetAll<Component>(includeInactive: false)
                    .Where(view => view is IShopOfferPanel { Offer: { } shown } && shown.AnalyticsId == wanted.AnalyticsId).Select(view => view.Object.Scale.X).Append(most).Max();
            }
            return most > 1.01f;
        }
    }
}
