/*
 * Registers the loader and the backend waiter, so the container can provide them.
 */
using Infrastructure.Wiring;

namespace Game.Shell.Start;

sealed class StartInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<GameLoader>();
        services.Bind<BackendReadinessWaiter>();
    }
}
