using Game.Installers;
using Infrastructure.Wiring;

namespace Game.GetMore;

sealed class GetMoreInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.Bind<GetMoreWishes>();
        services.Bind<GetMoreGuide>();
        services.BindAll<GetMoreGenericViewUIController>();
        services.Bind<DiamondSubstitution>();
        services.Bind<IGetMoreSource, SubstitutionSource>();
        services.Bind<ItemExchange>();
        services.Bind<IGetMoreSource, ExchangeSource>();
        services.BindAll<ExchangePotionsUIController>();
        services.Bind<ArmyCapUpgrade>();
        services.BindAll<GetMoreArmySizeCapUIController>();
        services.BindAll<GetMoreEnergyPopupUIController>();
    }
}
