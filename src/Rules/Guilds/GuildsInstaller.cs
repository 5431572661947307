/*
 * Registers the guild services with the container, many of them under an interface, so that their
 * users don't depend on the implementing class.
 */
using Game.Guilds.Activities;
using Game.Guilds.GuildShop;
using Game.Guilds.Joining;
using Game.Guilds.Leaderboards;
using Infrastructure.Wiring;

namespace Game.Guilds;

sealed class GuildsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<IGuildBackendServices, GuildBackendServices>();
        services.Bind<IGuildActivitiesBackendServices, GuildActivitiesBackendServices>();
        services.Bind<IGuildActivitiesManager, GuildActivitiesManager>();
        services.Bind<IGuildLeaderboardBackendServices, GuildLeaderboardBackendServices>();
        // Holds the lock in its own state, so GuildJoinHandler and PlayerGuildService exclude each
        // other only if they get the same instance.
        services.Bind<IGuildInteractionManager, GuildInteractionManager>();
        services.Bind<IGuildChangeIntervalChecker, GuildChangeIntervalChecker>();
        services.Bind<IGuildShopManager, GuildShopManager>();
        services.Bind<IGuildShopDiamondPurchaseController, GuildShopDiamondPurchaseController>();
        services.Bind<GuildCoinsGiftSender>();
        services.BindAll<GuildChangeMonitor>();
        services.BindAll<GuildJoinRequestsManager>();
        // Hears the guilds' answers only after its Initialize has subscribed to them.
        services.BindAll<GuildJoinRequestStore>();
        services.Bind<PlayerGuildService>();
        services.BindAll<GuildMembershipQuestRefresher>();
    }
}
