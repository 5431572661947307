/*
 * Registers the analytics scratch file with the container, through BindAll.
 */
using Infrastructure.Wiring;

namespace Infrastructure.Device;

sealed class DeviceInstaller : ProjectInstaller
{
    public override void Install(Container services) => services.BindAll<MixPanelScratchFile>();
}
