/*
 * Registers the tavern's UI controller and SummonFlow with the container of the kingdom.
 */
using Game.Installers;
using Infrastructure.Wiring;

namespace Game.Summons;

sealed class TavernScreensInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<TavernUIController>();
        services.Bind<SummonFlow>();
    }
}
