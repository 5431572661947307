using Game.GetMore;
using Game.Home;
using Game.Installers;
using Game.Offers.Builders;
using Game.Offers.Panels;
using Game.Shop;
using Infrastructure.Wiring;

namespace Game.Offers;

sealed class OfferScreensInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<RewardPacksCalendarScreenUIController>();
        services.BindAll<OfferScreenUIController>();
        services.Bind<IOfferPanelTemplateFactory, OfferPanelTemplateFactory>();
        services.Bind<IHomeHudPart, OfferBubbleView.Part>();
        services.Bind<IGetMoreSource, OfferGetMoreSource>();
        services.BindAll<ExtraBuildersOfferScreen>();
    }
}
