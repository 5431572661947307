/*
 * Binds BattleStageInfoUIController and the factory of CampaignBattleStageInfoViewModel in the
 * container, from which they can be resolved.
 */
using Game.Installers;
using Infrastructure.Wiring;

namespace Game.Stages;

sealed class StageScreensInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<BattleStageInfoUIController>();
        services.Bind<CampaignBattleStageInfoViewModel.Factory>();
    }
}
