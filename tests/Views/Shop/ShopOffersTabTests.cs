using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Kit;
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
        var offers = new SampleOffers([
            .. Enumerable.Range(1, 6).Select(place => new SampleOffer($"Bargain {place}")),
            new SampleOffer("From afar") { IsBackendOffer = true, IsFree = true },
        ]);
        using var started = new StartedGame(disk: GrownPlayer.Disk(7), bindings: services =>
        {
            services.BindInstance<IOffersManager>(offers);
            services.BindInstance<IOfferPanels>(new Panels());
        });
        var game = started.Game;
        game.Host.Run(() => Task.FromResult(started.Player));
        Sample.OpenKingdom(game);

        game.Tap("Shop").See("Daily deals").Tap("Offers").See("Bargain 1").Tap("Special").See("From afar").Settled().SavePicture("Shop-Offers");
        Assert.False(game.Host.Onlooker.Sees("Bargain 1"));

        var wanted = new ShopRequestedSignal(new() { offerToFocus = offers.AllOfferPanelViewModels[5] });
        game.Open(() => game.Kingdom.Get<ShopScreenUIController>().Open(wanted));
        game.See("Bargain 6").Settled();
        Assert.False(game.Host.Onlooker.Sees("Bargain 1"));

        offers.AllOfferPanelViewModels = [];
        game.Host.Run(() => offers.Refresh(null, default));
        game.See("The trader is on the road*");
        Assert.Empty(game.Host.Errors);
    }

    sealed class Panels : IOfferPanels
    {
        public IReadOnlyList<TemplateRef<Component>> Templates { get; } = [new(root => root.Top(672, 430).Add(new Panel { title = root.Card().Fill().Text("", Letters.Strong(40)).Fill() }))];
        public int TemplateFor(IBaseOfferPanelViewModel offer) => 0;
    }

    sealed class Panel : Component, IShopOfferPanel
    {
        public required Label title { get; init; }
        public (string AnalyticsId, string? LayoutType, string? Background)? Offer { get; private set; }

        public void ShowOffer(IBaseOfferPanelViewModel offer, Action<IAPBase> onOfferClicked)
        {
            title.Text = offer.Id;
            Offer = (offer.Id, null, null);
        }
    }
}
