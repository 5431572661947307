/*
 * Shows the extra builders dialog with an offer taken from the real templates, registered with the
 * broker and started before the request is made.
 */
using Game.Offers.Builders;
using Game.Offers.Panels;
using Game.Shop;
using Tests.Screens;

namespace Tests.Offers;

public sealed class ExtraBuildersOfferSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples => [new(ExtraBuildersOfferScene.Name, game =>
    {
        // A copy, since the id and texts are changed below.
        var data = RealContent.Tables.Offers.Templates.Templates[0].offerData.Copy();
        data.uniqueId = data.analyticsId;
        data.UpdateStringsFromLocKeys();
        var offer = game.Host.Services.Get<IAPBroker>().RegisterOfferIAP(data);
        offer.StartOffer();
        return new ExtraBuilderOfferRequest(game.Host.Services.Get<IOfferPanelLayoutViewModelFactory>().Create(offer, OfferDesignation.Shop), null);
    })];
}
