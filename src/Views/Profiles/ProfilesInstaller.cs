/*
 * Registers the controllers of the profile and the avatar selection, and the AccountDeleter that
 * ProfileMoreTabView needs.
 */
using Game.Installers;
using Infrastructure.Wiring;

namespace Game.Profiles;

sealed class ProfilesInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<MainProfileUIController>();
        services.BindAll<PlayerAvatarSelectionUIController>();
        services.Bind<AccountDeleter>();
    }
}
