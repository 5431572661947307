/*
 * Binds the shop's screen controller, and the analytics reporter as transient because it keeps
 * per-screen state.
 */
using Game.Installers;
using Infrastructure.Wiring;

namespace Game.Shop;

sealed class ShopInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<ShopScreenUIController>();
        services.Bind<OnScreenOfferAnalyticsReporter>().Transient();
    }
}
