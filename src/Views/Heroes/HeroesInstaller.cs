/*
 * Registers the controller of the hero card in the dependency container.
 */
using Game.Installers;
using Infrastructure.Wiring;

namespace Game.Heroes;

sealed class HeroesInstaller : KingdomInstaller
{
    public override void Install(Container services) => services.BindAll<HeroCardUIController>();
}
