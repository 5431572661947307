/*
 * Binds IABTests to NoABTests, so its users get the interface's defaults.
 */
using Infrastructure.Wiring;

namespace Game.Cloud;

sealed class SwitchesInstaller : ProjectInstaller
{
    public override void Install(Container services) => services.Bind<IABTests, NoABTests>();
}
