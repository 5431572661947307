/*
 * Registers the campaign's services in the container, some by their class alone and others under
 * the interface by which classes such as CampaignStageOutputHandler request them.
 */
using Game.Campaign.Locating;
using Game.Stages;
using Game.Stages.Earnings;
using Infrastructure.Wiring;

namespace Game.Campaign;

sealed class CampaignProgressInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<SagaProgressManager>();
        services.BindAll<UnlockConditionsManager>();
        services.BindAll<CampaignStageOutputHandler>();
        services.BindAll<SagaEpisodeSelectionManager>();
        services.Bind<StageDataMutator>();
        services.Bind<ISagaDifficultyHolder, SagaDifficultyHolder>();
        services.Bind<IGameProgressManager, GameProgressManager>();
        services.Bind<IStageLocator, StageLocator>();
        // The type argument must be CampaignStageData, as CampaignStageOutputHandler asks for
        // exactly this closed interface.
        services.Bind<IBattleStageRewardsCalculator<CampaignStageData>, CampaignStageRewardsCalculator>();
        services.Bind<IBattleInfoAnalyticsExtractor, CampaignStageDataAnalyticsExtractor>();
    }
}
