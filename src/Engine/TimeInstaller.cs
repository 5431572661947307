/*
 * Binds the clock services, with a transient timer so that its users don't share one instance.
 */
using Infrastructure.Clocks;
using Infrastructure.Wiring;

namespace Engine;

sealed class TimeInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<IGameLoopTimer, GameLoopTimer>().Transient();
        services.Bind<ITimeScaler, TimeScaler>();
    }
}
