using Infrastructure.Wiring;

namespace Game.MultiBattles;

sealed class MultiBattleScreensInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<MultiBattleSettingsDialogUIController>();
        services.BindAll<MultiBattleQueueUIController>();
        services.BindAll<MultiBattleSummaryUIController>();
        services.BindAll<RewardBoosterMenu>();
        services.BindAll<MultiBattleResultAddition>();
    }
}
