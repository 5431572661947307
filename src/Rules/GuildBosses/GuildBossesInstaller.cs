/*
 * Registers the guild boss services in the container, split over two installers.
 * GuildBossesInstaller binds what is needed to set up and fight battles, mostly behind interfaces,
 * and GuildBossResultsInstaller binds the classes that deal with results, messages and recovery.
 */
using Game.Completion.Titles;
using Game.GuildBosses.Services;
using Game.Installers;
using Game.Stages;
using Infrastructure.Wiring;

namespace Game.GuildBosses;

sealed class GuildBossesInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<IGuildBossBackendServices, GuildBossBackendServices>();
        services.Bind<IGuildBossCrashRecoveryService, GuildBossCrashRecoveryService>();
        services.Bind<IWeeklyGuildBossFinalizer, WeeklyGuildBossFinalizer>();
        services.Bind<IGuildBossDataManager, GuildBossDataManager>();
        // Its constructor takes the data manager and the crash recovery service bound above.
        services.Bind<IGuildBossBattleService, GuildBossBattleService>();
        services.Bind<GuildBossChestFactory>();
        services.Bind<GuildBossStageFactory>();
        // Its Supports method accepts only GuildBossStageData, so other stages need another title
        // factory.
        services.Bind<IResultTitleFactory, GuildBossResultTitles>();
        services.Bind<IBattleInfoAnalyticsExtractor, GuildBossStageDataAnalyticsExtractor>();
    }
}

public sealed class GuildBossResultsInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.Bind<GuildBossInboxMessages>();
        services.Bind<GuildBossChestReminders>();
        services.Bind<GuildBossReportSender>();
        services.Bind<GuildBossBattleRecovery>();
        services.Bind<GuildBossBattleOutputHandler>();
    }
}
