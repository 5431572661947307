using Game.Battles.States;
using Game.Installers;
using Game.Players.Statuses;
using Game.Stages;
using Game.TowersArena;
using Infrastructure.Cloud;
using Infrastructure.Wiring;

namespace Game.Arena;

sealed class ArenaInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<RuzOriMode>();
        services.Bind<TowersArenaMode>();
        services.BindMethod<IRuzOriManager>(project => project.Get<RuzOriMode>().ManagerService);
        services.BindMethod<IRuzOriStatsService>(project => project.Get<RuzOriMode>().StatsService);
        services.BindMethod<IRuzOriTierConfigProvider>(project => (IRuzOriTierConfigProvider)project.Get<RuzOriMode>().Tiers);
        services.BindMethod<IRuzOriCycleFinalizer>(project => project.Get<RuzOriMode>().FinalizerService);
        services.BindMethod<ITowersArenaManager>(project => project.Get<TowersArenaMode>().ManagerService);
        services.BindMethod<ITowersArenaStatsService>(project => project.Get<TowersArenaMode>().StatsService);
        services.BindMethod<ITowersArenaTierConfigProvider>(project => (ITowersArenaTierConfigProvider)project.Get<TowersArenaMode>().Tiers);
        services.BindMethod<ITowersArenaCycleFinalizer>(project => project.Get<TowersArenaMode>().FinalizerService);

        services.BindAll<SeasonalStatusDataManager>();
        services.Bind<ISeasonalArenaStatusesProvider, SeasonalArenaStatusesProvider>();
        services.Bind<IGlobalStatuses, RuzOriStatusesProvider>().NonLazy();
        services.Bind<IStartingStatusSource, SeasonalStartingStatuses>();
        services.Bind<IBattleInfoAnalyticsExtractor, RuzOriStageDataAnalyticsExtractor>();
        services.Bind<IBattleInfoAnalyticsExtractor, TowersArenaStageDataAnalyticsExtractor>();
        services.Bind<IDefenseBattles, DefenseBattles>();
        services.Bind<OpponentGear>();
        services.Bind<TowersArenaWarMachines>();
        services.BindAll<ArenaStartupCleaner>();
    }
}

sealed class ArenaAtHomeInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.Bind<ArenaCycles>();
        services.Bind<ArenaReminders>();
        services.Bind<DefensePartySyncer>();
    }
}
