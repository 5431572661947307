/*
 * Registers the provider of the pillars' statuses and the manager that upgrades their stones.
 */
using Infrastructure.Wiring;

namespace Game.Pillars;

sealed class PillarsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<PillarsStatusesProvider>();
        services.BindAll<PillarsOfPowerManager>();
    }
}
