/*
 * Registers the heroes screen's controller, tab badge and view model, the last created anew for
 * each request.
 */
using Game.Installers;
using Infrastructure.Wiring;

namespace Game.Heroes.Army;

sealed class ArmyInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.Bind<HeroesScreenViewModel>().Transient();
        services.BindAll<HeroesScreenUIController>();
        services.BindAll<HeroesTabBadge>();
    }
}
