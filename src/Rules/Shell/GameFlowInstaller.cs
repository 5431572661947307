/*
 * Registers the game flow and the services for its start in the container. PlaySessionsCounter is
 * bound behind its interface, the others by class.
 */
using Game.Shell.Start;
using Infrastructure.Wiring;

namespace Game.Shell;

sealed class GameFlowInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<GameFlow>();
        services.Bind<VersionGate>();
        services.Bind<StartupPropertiesReporter>();
        services.Bind<TosConsentService>();
        services.Bind<IPlaySessionsCounter, PlaySessionsCounter>();
    }
}
