/*
 * Registers the summon services in the dependency container, from backend access and ledger to the
 * event scheduler and the progress bar's factory, with SummonEventScheduler bound under its
 * interface, so consumers of ISummonEventScheduler don't depend on the class.
 */
using Game.Summons.Featured;
using Game.Summons.Running;
using Game.Summons.Server;
using Infrastructure.Cloud;
using Infrastructure.Wiring;

namespace Game.Summons;

sealed class SummonsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<SummonBackendServices>();
        services.BindAll<SummonLedger>();
        services.Bind<SummonRunner>();
        services.Bind<FeaturedSummonEventFetcher>();
        services.Bind<ISummonEventScheduler, SummonEventScheduler>();
        services.BindAll<PlayerSummonManager>();
        services.BindAll<SummonPrioritizationManager>();
        services.Bind<SummonSegmentedProgressBarViewModel.Factory>();
    }
}
