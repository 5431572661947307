using Game.Stages;
using Infrastructure.Wiring;

namespace Game.Campaign;

sealed class CampaignProgressInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<SagaProgressManager>();
        services.BindAll<UnlockConditionsManager>();
        services.Bind<ISagaDifficultyHolder, SagaDifficultyHolder>();
        services.Bind<IGameProgressManager, GameProgressManager>();
        services.Bind<PartyLimitationInfoViewModel.Factory>();
    }
}
