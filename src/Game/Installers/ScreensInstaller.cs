/*
 * Registers Screens with the container, in a ProjectInstaller instead of a KingdomInstaller.
 */
using Infrastructure.Wiring;

namespace Game.Installers;

sealed class ScreensInstaller : ProjectInstaller
{
    public override void Install(Container services) => services.Bind<Screens>();
}
