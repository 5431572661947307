/*
 * Registers the shop's services with the container under their concrete types, which is how
 * constructors here ask for them: PurchaseService takes a DiamondPaymentProcessor, ShopItemLocator
 * an IAPBroker.
 */
using Infrastructure.Wiring;

namespace Game.Shop;

sealed class ShopInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<ShopProductCatalogue>();
        services.Bind<NonFiatIAPBroker>();
        services.Bind<IAPBroker>();
        services.Bind<PersistedPendingIAPsCollection>();
        services.Bind<IAPCollector>();
        services.Bind<DiamondPaymentProcessor>();
        services.Bind<PurchaseService>();
        services.Bind<ShopItemLocator>();
        services.Bind<ShopNotificationHelper>();
        services.Bind<FreeBrewReminders>();
    }
}
