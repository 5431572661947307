using Infrastructure.Cloud;
using Infrastructure.Wiring;

namespace Game.World;

sealed class WorldInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<LeaderboardPartyRules>();
        services.Bind<SimulatedPartyFactory>();
        services.Bind<ISimulationContent, SimulationContent>();
    }
}
