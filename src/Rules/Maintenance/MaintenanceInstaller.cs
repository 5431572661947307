/*
 * Binds MaintenanceManager in the container, which makes it available as a service.
 */
using Game.Installers;
using Infrastructure.Wiring;

namespace Game.Maintenance;

sealed class MaintenanceInstaller : KingdomInstaller
{
    public override void Install(Container services) => services.Bind<MaintenanceManager>();
}
