/*
 * Registers IAPCollectorUIUtils through a ProjectInstaller, whereas the shop's screens use a
 * KingdomInstaller.
 */
using Infrastructure.Wiring;

namespace Game.Shop;

sealed class ShopServicesInstaller : ProjectInstaller
{
    public override void Install(Container services) => services.BindAll<IAPCollectorUIUtils>();
}
