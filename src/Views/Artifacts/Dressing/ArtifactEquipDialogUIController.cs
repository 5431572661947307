using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.Artifacts.Dressing;

public sealed class ArtifactEquipDialogUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<ArtifactEquipDialogView, ShowArtifactEquipDialogSignal>(deps), IRoute<ShowArtifactEquipDialogSignal>
{
    public override string SceneName => ArtifactEquipDialogScene.Name;

    public Task Open(ShowArtifactEquipDialogSignal signal) => Show(signal);
}
