using Infrastructure.Wiring;

namespace Game.Arena.Bots;

sealed class BotsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<IBotSummonsProvider, BotSummonsProvider>();
        services.Bind<IRuzOriUpgradedBotHeroProvider, RuzOriUpgradedBotHeroProvider>();
        services.Bind<IRuzOriBotsGenerator, RuzOriBotsGenerator>();
    }
}
