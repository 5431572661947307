/*
 * Binds the energy settings, the provider of the energy managers and the energy notifier in the
 * project's container.
 */
using Infrastructure.Wiring;

namespace Game.Players.Energy;

sealed class EnergyInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<EnergyConfiguration>();
        services.Bind<IEnergyManagerProvider, EnergyManagerProvider>();
        services.Bind<IPlayerEnergyNotifier, PlayerEnergyNotifier>();
    }
}
