/*
 * Registers the shop's screens, its tab badge and the services they use, such as the Checkout that
 * is injected into the confirmation popup.
 */
using Game.GetMore;
using Game.Installers;
using Game.Screens.Controllers;
using Infrastructure.Wiring;

namespace Game.Shop;

sealed class ShopScreensInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<ShopScreenUIController>();
        services.BindScreen<ShopPurchaseConfirmationDialogView, ShopPurchaseConfirmationDialogViewModel>(ShopPurchaseConfirmationScene.Name);
        services.BindAll<ShopTabBadge>();
        services.Bind<Checkout>();
        services.Bind<IGetMoreSource, ShopGetMoreSource>();
        services.Bind<ShopTabViewModelProvider>();
        services.Bind<ShopScreenViewModel>();
        // Transient gives each consumer a new reporter, so its state isn't shared between them.
        services.Bind<OnScreenOfferAnalyticsReporter>().Transient();
    }
}
