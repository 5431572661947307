/*
 * Registers the dungeon services with the container, so that other code can receive them through
 * its constructors.
 */
using Game.Completion.Titles;
using Game.Migrations.PostInit;
using Game.Stages;
using Game.Stages.Earnings;
using Infrastructure.Wiring;

namespace Game.Dungeons;

sealed class DungeonsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<RovuvodeDefinitionProvider>();
        services.BindAll<RovuvodeProgressManager>();
        services.BindAll<RovuvodeDefinitionModelProvider>();
        services.Bind<IRovuvodeDifficultyHolder, RovuvodeDifficultyHolder>();
        services.BindAll<RovuvodeGracePeriodManager>();
        // ClosedDungeonUnlocker asks for this class itself, not for an interface.
        services.BindAll<DungeonReminders>();
        services.BindAll<RovuvodeBattleOutputHandler>();
        services.Bind<ClosedDungeonUnlocker>();
        // Makes the dungeon migrations available under the general migration interface.
        services.Bind<IPostInitMigrationProvider, DungeonMigrations>();
        services.Bind<IBattleStageRewardsCalculator<RovuvodeStageData>, RovuvodeRewardsCalculator>();
        services.Bind<IBattleInfoAnalyticsExtractor, RovuvodeStageDataAnalyticsExtractor>();
        // Its Supports method accepts only dungeon stages, which tells it apart from factories for
        // other stages.
        services.Bind<IResultTitleFactory, DungeonResultTitles>();
    }
}
