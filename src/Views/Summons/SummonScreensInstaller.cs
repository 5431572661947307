using Game.Installers;
using Game.Summons.Reveal;
using Infrastructure.Wiring;

namespace Game.Summons;

sealed class SummonScreensInstaller : KingdomInstaller
{
    public override void Install(Container services) => services.BindAll<SummonAnimationUIController>();
}
