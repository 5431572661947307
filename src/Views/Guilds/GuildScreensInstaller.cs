/*
 * Registers what the guild screens need, split over two installers. GuildScreensInstaller binds
 * the controllers of screens and dialogs, the handling of joining, the badges and the view model
 * of the guild hall building. GuildPicturesInstaller binds only the provider of country flag
 * sprites.
 */
using Game.Empire;
using Game.Empire.Buildings;
using Game.Guilds.Editing;
using Game.Guilds.Hall;
using Game.Guilds.Joining;
using Game.Guilds.List;
using Game.Guilds.Members;
using Game.Guilds.Profile;
using Game.Guilds.Regions;
using Game.Guilds.Requests;
using Game.Installers;
using Game.Screens;
using Infrastructure.Wiring;

namespace Game.Guilds;

sealed class GuildScreensInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<GuildScreenUIController>();
        services.BindAll<GuildLockedScreenUIController>();
        services.BindAll<GuildListScreenUIController>();
        services.BindAll<ActiveGuildScreenUIController>();
        services.BindAll<GuildArenaPlayerNotReadyScreenUIController>();
        services.BindAll<GuildCreateEditUIController>();
        services.BindAll<GuildProfileUIController>();
        services.BindAll<GuildJoinRequestsDialogUIController>();
        services.Bind<IGuildJoinDialogs, GuildJoinDialogs>();
        services.Bind<IGuildJoinHandler, GuildJoinHandler>();
        services.BindAll<GuildInfoTabPage>();
        services.BindAll<GuildMainTabBadge>();
        services.Bind<IMainTabBadge, GuildBossRewardBadge>();
        services.BindStructureViewModel<GuildHallStructureViewModel>(EmpireStructureType.GuildHall);
    }
}

/// <summary>
/// Separate from the class above because it derives from ProjectInstaller and not from
/// KingdomInstaller, so a binding moved between the two is installed by the other kind of
/// installer.
/// </summary>
sealed class GuildPicturesInstaller : ProjectInstaller
{
    public override void Install(Container services) => services.Bind<ICountryFlagsSpriteProvider, CountryFlagsSpriteProvider>();
}
