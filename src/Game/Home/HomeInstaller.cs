/*
 * Registers FinishNowUIController with the container through BindAll when Install is run.
 */
using Game.Installers;
using Infrastructure.Wiring;

namespace Game.Home;

sealed class HomeInstaller : KingdomInstaller
{
    public override void Install(Container services) => services.BindAll<FinishNowUIController>();
}
