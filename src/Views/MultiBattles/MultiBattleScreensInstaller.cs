/*
 * Registers the controllers, the queue screen and the helpers for series of battles with the
 * container. The queue screen is bound by the scene name that its SceneBuilder also uses.
 */
using Game.Screens.Controllers;
using Infrastructure.Wiring;

namespace Game.MultiBattles;

sealed class MultiBattleScreensInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<MultiBattleSettingsDialogUIController>();
        services.BindScreen<MultiBattleQueueSelectionView, MultiBattleQueuePayload>(MultiBattleQueueScene.Name);
        services.BindAll<MultiBattleSummaryUIController>();
        services.BindAll<RewardBoosterSelector>();
        services.BindAll<MultiBattleResultDecorator>();
    }
}
