using Game.Guilds.Activities;
using Game.Guilds.Joining;
using Infrastructure.Wiring;

namespace Game.Guilds;

sealed class GuildsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<IGuildBackendServices, GuildBackendServices>();
        services.Bind<IGuildActivitiesBackendServices, GuildActivitiesBackendServices>();
        services.Bind<IGuildInteractionManager, GuildInteractionManager>();
        services.Bind<IGuildChangeIntervalChecker, GuildChangeIntervalChecker>();
    }
}
