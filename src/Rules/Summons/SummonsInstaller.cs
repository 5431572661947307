using Infrastructure.Wiring;

namespace Game.Summons;

sealed class SummonsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<IPlayerSummonManager, NoSummons>();
        services.Bind<ISummonsListOpener, NoSummons>();
    }
}
