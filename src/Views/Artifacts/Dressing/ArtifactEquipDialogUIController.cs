using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.Artifacts.Dressing;

public sealed class ArtifactEquipDialogUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<ArtifactEquipDialogView, ArtifactEquipRequestedSignal>(deps), IRoute<ArtifactEquipRequestedSignal>
{
    public override string SceneName => ArtifactEquipDialogScene.Name;

    public Task Open(ArtifactEquipRequestedSignal signal) => Show(signal);
}
