using Infrastructure.Clocks;
using Infrastructure.Wiring;

namespace Engine;

sealed class TimeInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<IGameLoopTimer, GameLoopTimer>().Transient().At(154);
        services.Bind<ITimeScaler, TimeScaler>();
    }
}
