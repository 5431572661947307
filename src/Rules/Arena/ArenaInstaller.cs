using Game.Arena.Mappers;
using Game.Battles.States;
using Game.Installers;
using Game.Migrations.PostInit;
using Game.Players.Statuses;
using Game.Stages;
using Infrastructure.Cloud;
using Infrastructure.Mapping;
using Infrastructure.Wiring;

namespace Game.Arena;

sealed class ArenaInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<MainArenaMode>();
        services.Bind<TowersArenaMode>();
        services.BindMethod<IRuzOriManager>(project => project.Get<MainArenaMode>().ManagerService);
        services.BindMethod<IRuzOriStatsService>(project => project.Get<MainArenaMode>().StatsService);
        services.BindMethod<IRuzOriTierConfigProvider>(project => (IRuzOriTierConfigProvider)project.Get<MainArenaMode>().Tiers);
        services.BindMethod<IRuzOriCycleFinalizer>(project => project.Get<MainArenaMode>().FinalizerService);
        services.BindMethod<ITowersArenaManager>(project => project.Get<TowersArenaMode>().ManagerService);
        services.BindMethod<ITowersArenaStatsService>(project => project.Get<TowersArenaMode>().StatsService);
        services.BindMethod<ITowersArenaTierConfigProvider>(project => (ITowersArenaTierConfigProvider)project.Get<TowersArenaMode>().Tiers);
        services.BindMethod<ITowersArenaCycleFinalizer>(project => project.Get<TowersArenaMode>().FinalizerService);

        services.BindAll<SeasonalStatusDataManager>();
        services.Bind<ISeasonalArenaStatusesProvider, SeasonalArenaStatusesProvider>();
        services.Bind<IGlobalStatusProvider, RuzOriStatusesProvider>().NonLazy();
        services.Bind<IStartingStatusSource, SeasonalStartingStatusSource>();
        services.Bind<IBattleInfoAnalyticsExtractor, RuzOriStageDataAnalyticsExtractor>();
        services.Bind<IBattleInfoAnalyticsExtractor, TowersArenaStageDataAnalyticsExtractor>();
        services.Bind<IDefenseBattleSimulator, DefenseBattleSimulator>();
        InstallMappers(services);
        services.Bind<OpponentArtifactEquipper>();
        services.Bind<TowersArenaWarMachineUtils>();
        services.BindAll<UnusedEnemyArtifactCleaner>();
        services.Bind<IPostInitMigrationProvider, ArenaMigrations>();
    }

    /// Registers the mappers that convert arena data between the forms used by the server, the game and the save. Only once, since they are the same for both
    /// arenas.
    static void InstallMappers(Container services)
    {
        foreach (var mapper in (Func<MainArenaMode, IMapper>[])
            [arena => arena.SessionMapper, arena => arena.CycleMapper, arena => arena.CardDtoMapper,
                arena => arena.LogDtoMapper, arena => arena.SavedCardMapper, arena => arena.SavedLogMapper])
            services.BindMethod(project => mapper(project.Get<MainArenaMode>()));
        services.Bind<IMapper, PotentialBattleToSDOMapper>();
        services.Bind<IMapper, ScoresSDOToScoresMapper>();
        services.Bind<IMapper, ScoresToScoresSDOMapper>();
        services.Bind<IMapper, CharacterToRuzOriCharacterSDOMapper>();
        services.Bind<IMapper, RuzOriCharacterSDOToCharacterMapper>();
        services.Bind<IMapper, RuzOriCharactersSDOWithGlobalStatusToCharactersMapper>();
        services.Bind<IMapper, CharacterToTowersArenaCharacterSDOMapper>();
        services.Bind<IMapper, TowersArenaCharacterSDOToCharacterMapper>();
    }
}

public sealed class ArenaAtHomeInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.Bind<ArenaCycleMonitor>();
        services.Bind<ArenaReminders>();
        services.Bind<DefensePartySyncer>().At(-1);               // early, to notice towers that were finished while the game was closed
    }
}
