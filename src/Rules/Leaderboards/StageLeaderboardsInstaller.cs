/*
 * Registers the leaderboards' server calls, the poster of victories and the factory for opponents'
 * parties.
 */
using Infrastructure.Wiring;

namespace Game.Leaderboards;

sealed class StageLeaderboardsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<IStageLeaderboardBackendServices, StageLeaderboardBackendServices>();
        // Created without waiting for a request, since it must subscribe to battles before the
        // first victory.
        services.BindAll<StageLeaderboardRunPoster>().NonLazy();
        services.Bind<OpponentPartyFactory>();
    }
}
