/*
 * Registers the services behind the player's profile: avatar selection with its backend calls, the
 * prestige and the renaming.
 */
using Infrastructure.Wiring;

namespace Game.Profiles;

sealed class PeopleInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<IPlayerAvatarBackendServices, PlayerAvatarBackendServices>();
        services.BindAll<PlayerAvatarSelectionManager>();
        services.Bind<IPrestigeService, PrestigeService>();
        services.Bind<PlayerRenameService>();
    }
}
