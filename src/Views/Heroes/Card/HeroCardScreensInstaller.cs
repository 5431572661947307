using Game.Installers;
using Game.Kit;
using Infrastructure.Wiring;

namespace Game.Heroes.Card;

sealed class HeroCardScreensInstaller : KingdomInstaller
{
    public override void Install(Container services) => services.BindAll<HeroCardUIController>();
}
