/*
 * Registers the services around stages in the container: the start of battles, analytics, the
 * handling of rewards and the selling of artifacts. Services bound to an interface can be replaced
 * here without touching the classes that depend on them.
 */
using Game.Stages.Earnings;
using Infrastructure.Wiring;

namespace Game.Stages;

sealed class StagesInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<BattleStartingHandler>();
        services.Bind<IBattleStageAnalyticsManager, BattleStageAnalytics>();
        services.Bind<IBattleStageRewardHandler, BattleStageRewardHandler>();
        services.Bind<IGlobalRewardsBoostAggregator, GlobalRewardsBoostAggregator>();
        services.Bind<IArtifactSellingFilterApplicator, ArtifactSellingFilterApplicator>();
        services.Bind<StageRewardMissionReporter>();
        services.Bind<PartyLimitationInfoViewModel.Factory>();
    }
}
