/*
 * Binds the free rank-up provider and the service bundle that altars take.
 */
using Infrastructure.Wiring;

namespace Game.Altars;

sealed class AltarsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<FreeRankUpProvider>();
        services.Bind<AltarDependencies>();
    }
}
