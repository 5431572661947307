using Game.Offers;
using Game.Offers.Panels;
using Game.Rewards;
using Game.Shop;
using Infrastructure.Clocks;
using Tests.Players;
using Tests.Screens;
using static Game.Offers.CompositeOfferType;

namespace Tests.Offers;

public sealed class OfferPopupSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples =>
    [
        Offer("Hero", bargains => bargains.Single(Data(bargains, "Rimeclaw’s Hoard", rewards: 3, "aldric", ribbon: "−60%"))),
        Offer("Dragon", bargains => bargains.Single(Data(bargains, "The Last Ember", rewards: 8, "moss"))),
        Offer("Chain", bargains => bargains.Composite(StringOffer, 3, 4, 5)),
        Offer("Row", bargains => bargains.Composite(SideBySideBuyChain, 1, 4, 6)),
        Offer("RowOrAll", bargains => bargains.Composite(SideBySideBuyOneOrAll, 2, 3, 8)),
        Offer("Column", bargains => bargains.Composite(StackedBuyOne, 2, 4, 7)),
        Offer("Grid", bargains => bargains.Composite(GridBuyChain, 1, 2, 3, 4, 1, 1)),
        Offer("PackBuilder", bargains => bargains.PackBuilder(groups: 3, choices: 5)),
    ];

    static Sample Offer(string name, Func<Bargains, IBaseOfferPanelViewModel> make) => new(OfferPopupScene.Name, game =>
        make(new(game.Kingdom.Get<IAPBroker>(), game.Kingdom.Get<IOfferPanelLayoutViewModelFactory>(), GameClock.Current))) { Name = $"Offer-{name}", Then = ShowHero };

    /// He is drawn while the panel is seen already.
    static void ShowHero(PlayedGame game)
    {
        if (game.Host.Scene.Root.GetAll<GenericShopOfferPanelView>(includeInactive: false).FirstOrDefault() is { heroLight.ActiveSelf: true } panel) game.Until(() => panel.heroHolder.Avatar is not null, "the hero");
        game.Settled();
    }

    static OfferData Data(Bargains bargains, string title, int rewards, string character, string? ribbon = null)
    {
        var data = bargains.Data(title, title, rewards);
        data.layout = [new() { characterId = RealContent.IdOf(character), background = "Offer_BG_Frost" }];
        (data.ribbon, data.subtitle) = (ribbon, "Only for three days");
        return data;
    }
}
