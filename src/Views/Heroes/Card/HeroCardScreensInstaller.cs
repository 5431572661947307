/*
 * Registers the hero card's controller in the container when installed.
 */
using Game.Installers;
using Infrastructure.Wiring;

namespace Game.Heroes.Card;

sealed class HeroCardScreensInstaller : KingdomInstaller
{
    public override void Install(Container services) => services.BindAll<HeroCardUIController>();
}
