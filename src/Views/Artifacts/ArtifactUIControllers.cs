/*
 * Ties the view and payload type of each artifact dialog to a scene name, which the shared base
 * class asks for through SceneName. The equip controller is also a route: it passes the signal it
 * receives on to Show as the payload. The other controllers declare no route here.
 */
using Game.Artifacts.Dressing;
using Game.Artifacts.Selling;
using Game.Artifacts.Smithy;
using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.Artifacts;

public sealed class ArtifactEquipDialogUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<ArtifactEquipDialogView, ArtifactEquipRequestedSignal>(deps), IRoute<ArtifactEquipRequestedSignal>
{
    public override string SceneName => ArtifactEquipDialogScene.Name;

    public Task Open(ArtifactEquipRequestedSignal signal) => Show(signal);
}

public sealed class ArtifactUpgradeUIController(UIControllerInjectedDependencies deps) : AbstractUIController<ArtifactUpgradeDialogView, ArtifactUpgradePayload>(deps)
{
    public override string SceneName => ArtifactUpgradeDialogScene.Name;
}

public sealed class ArtifactEnchantUIController(UIControllerInjectedDependencies deps) : AbstractUIController<ArtifactEnchantDialogView, ArtifactEnchantPayload>(deps)
{
    public override string SceneName => ArtifactEnchantDialogScene.Name;
}

/// <summary>
/// VoidPayload stands for a dialog that needs no data. The scene name comes from the view here, not
/// from a separate scene class.
/// </summary>
public sealed class ArtifactSetsUIController(UIControllerInjectedDependencies deps) : AbstractUIController<ArtifactSetsDialogView, VoidPayload>(deps)
{
    public override string SceneName => ArtifactSetsDialogView.SceneName;
}

public sealed class ArtifactSellingFilterUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<ArtifactSellingFilterDialogView, ArtifactSellingFilterPayload>(deps)
{
    public override string SceneName => ArtifactSellingFilterDialogScene.Name;
}
