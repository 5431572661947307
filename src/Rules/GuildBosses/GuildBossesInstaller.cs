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
        services.Bind<IGuildBossBattles, GuildBossBattles>();
        services.Bind<GuildBossChests>();
        services.Bind<GuildBossStages>();
        services.Bind<IResultTitles, GuildBossResultTitles>();
        services.Bind<IBattleInfoAnalyticsExtractor, GuildBossStageDataAnalyticsExtractor>();
    }
}

public sealed class GuildBossResultsInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.Bind<GuildBossLetters>();
        services.Bind<GuildBossReminders>();
        services.Bind<GuildBossReports>();
        services.Bind<GuildBossRecovery>();
        services.Bind<GuildBossBattleOutputHandler>();
    }
}
