/*
 * Registers ProjectSignalBus with the container that is passed to Install.
 */
using Infrastructure.Wiring;

namespace Infrastructure.Signals;

sealed class SignalsInstaller : ProjectInstaller
{
    public override void Install(Container services) => services.BindAll<ProjectSignalBus>();
}
