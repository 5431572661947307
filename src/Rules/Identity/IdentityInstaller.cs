/*
 * Registers ArenaManager and the avatar mapper in the container, from which other code gets them.
 */
using Infrastructure.Mapping;
using Infrastructure.Wiring;

namespace Game.Identity;

sealed class IdentityInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<ArenaManager>();
        services.Bind<IMapper, AvatarDtoToAvatarModelMapper>();
    }
}
