/*
 * Registers the guild's activities, shop and leaderboard, and GuildGetMoreSource as a source of
 * rewards.
 */
using Game.GetMore;
using Game.Guilds.Activities;
using Game.Guilds.GuildShop;
using Game.Guilds.Leaderboards;
using Game.Installers;
using Infrastructure.Wiring;

namespace Game.Guilds;

/// Installs the shared activities of a guild: tasks, shop and leaderboard.
sealed class GuildPagesInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.Bind<GuildActivitiesViewModel>();
        // The order of the page bindings doesn't decide the order of the tabs, since
        // ActiveGuildScreenView sorts its pages by Tab.
        services.Bind<IGuildTabPage, GuildActivitiesPage>();
        services.Bind<IGuildTabPage, GuildShopPage>();
        services.Bind<GuildLeaderboardViewModel>();
        services.BindAll<GuildLeaderboardDialogUIController>();
        services.Bind<IGetMoreSource, GuildGetMoreSource>();
    }
}
