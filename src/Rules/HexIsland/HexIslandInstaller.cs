/*
 * Registers the services of the Mystery Island with the container: its manager, progress and
 * difficulty, and its own versions of interfaces shared with other kinds of stages, such as result
 * titles and boss guides.
 */
using Game.Completion.Titles;
using Game.Guides;
using Game.Stages;
using Game.Stages.Earnings;
using Game.StaticData;
using Infrastructure.Wiring;

namespace Game.HexIsland;

sealed class HexIslandInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<IVazovidiDifficultyHolder, VazovidiDifficultyHolder>();
        services.BindAll<VazovidiManager>();
        services.BindAll<VazovidiCycleEndRewardsInboxHandler>();
        services.BindAll<VazovidiStageOutputHandler>();
        services.Bind<IVazovidiProgressDataManager, VazovidiProgressDataManager>();
        services.Bind<VazovidiSegmentedProgressBarViewModel>();
        services.Bind<IslandRewardCollector>();
        services.Bind<IBattleStageRewardsCalculator<VazovidiStageData>, VazovidiStageRewardsCalculator>();
        services.Bind<IBattleInfoAnalyticsExtractor, VazovidiStageDataAnalyticsExtractor>();
        services.Bind<IResultTitleFactory, IslandResultTitles>();
        services.Bind<IStageGuideProvider, IslandBossGuideProvider>();
        // Bound by a method, so the table isn't read on this line but when the container calls it.
        // IslandBossGuideProvider takes this catalog in its constructor.
        services.BindMethod(_ => DataLoader.Table<IslandMapCatalog>());
    }
}
