/*
 * Injected classes get the clock that is current at installation; a later GameClock.Replace
 * doesn't change it.
 */
using Infrastructure.Wiring;

namespace Infrastructure.Clocks;

sealed class ClocksInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.BindInstance(GameClock.Current);
        services.Bind<IEventScheduler, EventScheduler>().Transient();
    }
}
