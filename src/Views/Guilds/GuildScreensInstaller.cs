using Game.Guilds.Hall;
using Game.Installers;
using Infrastructure.Wiring;

namespace Game.Guilds;

sealed class GuildScreensInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<ActiveGuildScreenUIController>();
    }
}
