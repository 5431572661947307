using Infrastructure.Wiring;

namespace Game.GuildBosses;

sealed class GuildBossesInstaller : ProjectInstaller
{
    public override void Install(Container services) => services.Bind<IGuildBossBattles, NoGuildBosses>();
}
