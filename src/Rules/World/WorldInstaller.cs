/*
 * Binds the rules provider, the party factory and the simulated players' content in the services
 * container, the last behind its interface.
 */
using Infrastructure.Cloud;
using Infrastructure.Wiring;

namespace Game.World;

sealed class WorldInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<LeaderboardStageRulesProvider>();
        services.Bind<SimulatedPartyFactory>();
        services.Bind<ISimulatedPlayersContent, SimulatedPlayersContent>();
    }
}
