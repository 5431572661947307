/*
 * Registers the view models, helpers and screens of the artifact dialogs, so that the container
 * can inject them. BindScreen ties a view and its payload type to a scene name, while the equip
 * dialog is bound through a controller class that is also a route for a signal.
 */
using Game.Artifacts.Dressing;
using Game.Artifacts.Picking;
using Game.Artifacts.Pieces;
using Game.Artifacts.Selling;
using Game.Artifacts.Smithy;
using Game.Screens.Controllers;
using Infrastructure.Wiring;

namespace Game.Artifacts;

sealed class ArtifactScreensInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<ArtifactPickerViewModel>();
        // The factory is bound because a model needs an artifact type and a hero, known only when
        // the screen opens.
        services.Bind<ArtifactEquipDialogViewModel.Factory>();
        services.Bind<ArtifactUpgradeDialogViewModel.Factory>();
        services.Bind<ArtifactEnchantDialogViewModel.Factory>();
        services.Bind<PossibleArtifactStatTooltips>();
        services.Bind<ArtifactConfirmationDialogs>();
        services.BindAll<ArtifactEquipDialogUIController>();
        services.BindScreen<ArtifactUpgradeDialogView, ArtifactUpgradePayload>(ArtifactUpgradeDialogScene.Name);
        services.BindScreen<ArtifactEnchantDialogView, ArtifactEnchantPayload>(ArtifactEnchantDialogScene.Name);
        services.BindScreen<ArtifactSetsDialogView, VoidPayload>(ArtifactSetsDialogView.SceneName);
        services.BindScreen<ArtifactSellingFilterDialogView, ArtifactSellingFilterPayload>(ArtifactSellingFilterDialogScene.Name);
    }
}
