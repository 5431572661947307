/*
 * Registers both fusion managers and the dependencies object that their constructors take.
 */
using Infrastructure.Wiring;

namespace Game.Fusion;

sealed class FusionInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<BaseFusionManagerDependencies>();
        services.BindAll<FusionManager>();
        services.BindAll<DragonFusionManager>();
    }
}
