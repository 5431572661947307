/*
 * Opens the artifact equip screen when its signal is routed here; the signal itself serves as the
 * view's payload.
 */
using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.Artifacts.Dressing;

public sealed class ArtifactEquipDialogUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<ArtifactEquipDialogView, ShowArtifactEquipDialogSignal>(deps, ArtifactEquipDialogScene.Name), IRoute<ShowArtifactEquipDialogSignal>
{
    public Task Open(ShowArtifactEquipDialogSignal signal) => Show(signal);
}
