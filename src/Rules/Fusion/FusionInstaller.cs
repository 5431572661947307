using Infrastructure.Wiring;

namespace Game.Fusion;

sealed class FusionInstaller : ProjectInstaller
{
    public override void Install(Container services) => services.Bind<IFusionManager, NoFusions>();
}
