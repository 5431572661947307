/*
 * Binds the bot generator together with the two services that its constructor takes, so that the
 * container can build it.
 */
using Infrastructure.Wiring;

namespace Game.Arena.Bots;

sealed class BotsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<IBotSummonPoolProvider, BotSummonPoolProvider>();
        services.Bind<IRuzOriUpgradedBotHeroProvider, RuzOriUpgradedBotHeroProvider>();
        services.Bind<IRuzOriBotsGenerator, RuzOriBotsGenerator>();
    }
}
