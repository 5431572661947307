using Game.Artifacts.Dressing;
using Game.Artifacts.Picking;
using Game.Artifacts.Pieces;
using Game.Artifacts.Smithy;
using Infrastructure.Wiring;

namespace Game.Artifacts;

sealed class ArtifactScreensInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<ArtifactPickerViewModel>();
        services.Bind<ArtifactEquipDialogViewModel.Factory>();
        services.Bind<ArtifactUpgradeDialogViewModel.Factory>();
        services.Bind<ArtifactEnchantDialogViewModel.Factory>();
        services.Bind<ArtifactStatTooltips>();
        services.Bind<ArtifactQuestions>();
        services.BindAll<ArtifactEquipDialogUIController>();
        services.BindAll<ArtifactUpgradeUIController>();
        services.BindAll<ArtifactEnchantUIController>();
        services.BindAll<ArtifactSetsUIController>();
        services.BindAll<ArtifactSellingFilterUIController>();
    }
}
