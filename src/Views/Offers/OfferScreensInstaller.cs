/*
 * Registers the offer screens, the panel factory and the offers' contributions to the HUD and the
 * get-more dialog in the kingdom's container.
 */
using Game.GetMore;
using Game.Home;
using Game.Installers;
using Game.Offers.Builders;
using Game.Offers.Panels;
using Game.Screens.Controllers;
using Game.Shop;
using Infrastructure.Wiring;

namespace Game.Offers;

sealed class OfferScreensInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindScreen<PurchaseCalendarScreenView, CalendarClickedEventArgs>(PurchaseCalendarScene.Name);
        services.BindAll<OfferScreenUIController>();
        services.Bind<IOfferPanelTemplateFactory, OfferPanelTemplateFactory>();
        // Part is bound instead of the view, since the view only comes into being when Part.Build
        // runs.
        services.Bind<IHomeHudPart, OfferBubbleView.Part>();
        services.Bind<IGetMoreSource, OfferGetMoreSource>();
        services.BindAll<ExtraBuildersOfferScreen>();
    }
}
