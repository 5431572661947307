/*
 * Registers MarkerService with the container when the project's services are installed.
 */
using Infrastructure.Wiring;

namespace Game.Markers;

sealed class MarkersInstaller : ProjectInstaller
{
    public override void Install(Container services) => services.Bind<MarkerService>();
}
