/*
 * Registers PlayerSettings, so that the container can hand it to other services.
 */
using Infrastructure.Wiring;

namespace Game.Settings;

sealed class SettingsInstaller : ProjectInstaller
{
    public override void Install(Container services) => services.Bind<PlayerSettings>();
}
