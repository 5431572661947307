/*
 * Registers the services that LeaderboardViewModel takes as one record.
 */
using Infrastructure.Wiring;

namespace Game.Leaderboards;

sealed class LeaderboardsInstaller : ProjectInstaller
{
    public override void Install(Container services) => services.Bind<LeaderboardViewModel.Dependencies>();
}
