/*
 * Registers the services, sources and screen controllers for getting more of an item.
 */
using Game.Installers;
using Infrastructure.Wiring;

namespace Game.GetMore;

sealed class GetMoreInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.Bind<GetMoreViewModelFactory>();
        services.Bind<GetMoreOptionsProvider>();
        services.BindAll<GetMoreGenericViewUIController>();
        services.Bind<MissingResourcePurchaseService>();
        // Bound by interface, like ExchangeGetMoreSource below, because GetMoreOptionsProvider
        // takes a list of IGetMoreSource. A new source needs such a binding too, or its rows won't
        // appear.
        services.Bind<IGetMoreSource, DiamondSubstitutionSource>();
        services.Bind<ItemMergeService>();
        services.Bind<IGetMoreSource, ExchangeGetMoreSource>();
        services.BindAll<ExchangePotionsUIController>();
        services.Bind<ArmyCapUpgradeService>();
        services.BindAll<GetMoreArmySizeCapUIController>();
        services.BindAll<GetMoreEnergyPopupUIController>();
    }
}
