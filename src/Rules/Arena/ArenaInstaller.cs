/*
 * Registers the arena services with the dependency container, in one group for the whole project
 * and one for the kingdom. The rules objects of the two arenas are the root: the manager, stats,
 * tier and finalizer interfaces are resolved through them and not constructed by the container.
 * The kingdom group relies on the project group, because the monitor and the reminders take both
 * rules objects as constructor parameters.
 */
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
        services.Bind<MainArenaRules>();
        services.Bind<TowersArenaRules>();
        // The lambda runs when the interface is requested, not during installation. Going through
        // the rules object picks the service of the right arena, which a binding by class alone
        // couldn't tell apart.
        services.BindMethod<IRuzOriManager>(projectContainer => projectContainer.Get<MainArenaRules>().ManagerService);
        services.BindMethod<IRuzOriStatsService>(projectContainer => projectContainer.Get<MainArenaRules>().StatsService);
        // The cast compiles for whatever Tiers holds, so a provider without this arena's own
        // interface fails only when someone resolves it.
        services.BindMethod<IRuzOriTierConfigProvider>(projectContainer => (IRuzOriTierConfigProvider)projectContainer.Get<MainArenaRules>().Tiers);
        services.BindMethod<IRuzOriCycleFinalizer>(projectContainer => projectContainer.Get<MainArenaRules>().FinalizerService);
        services.BindMethod<ITowersArenaManager>(projectContainer => projectContainer.Get<TowersArenaRules>().ManagerService);
        services.BindMethod<ITowersArenaStatsService>(projectContainer => projectContainer.Get<TowersArenaRules>().StatsService);
        services.BindMethod<ITowersArenaTierConfigProvider>(projectContainer => (ITowersArenaTierConfigProvider)projectContainer.Get<TowersArenaRules>().Tiers);
        services.BindMethod<ITowersArenaCycleFinalizer>(projectContainer => projectContainer.Get<TowersArenaRules>().FinalizerService);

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
        // Its tier provider comes from the binding above, so these migrations see the tiers of the
        // main arena.
        services.Bind<IPostInitMigrationProvider, ArenaMigrations>();
    }

    /// Registers the mappers that convert arena data between the forms used by the server, the game and the save. Only once, since they are the same for both
    /// arenas.
    static void InstallMappers(Container services)
    {
        // Each pass captures its own selector, so six separate IMapper registrations result. The
        // rules object is fetched only when a mapper is resolved.
        foreach (var mapper in (Func<MainArenaRules, IMapper>[])
            [arena => arena.SessionMapper, arena => arena.CycleMapper, arena => arena.CardDtoMapper,
                arena => arena.LogDtoMapper, arena => arena.SavedCardMapper, arena => arena.SavedLogMapper])
            services.BindMethod(projectContainer => mapper(projectContainer.Get<MainArenaRules>()));
        // These mappers are bound by type, without a rules object. They share the IMapper contract
        // with those above, so a new one is added beside them and replaces none.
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
        services.Bind<DefensePartySyncer>().WithOrder(-1);               // early, to notice towers that were finished while the game was closed
    }
}
