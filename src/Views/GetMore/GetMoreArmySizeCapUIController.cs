/*
 * Shows the army size cap screen with an empty payload and no loading overlay when an
 * ArmyCapRequestedSignal is routed here; the signal's contents are not read.
 */
using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.GetMore;

public sealed class GetMoreArmySizeCapUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<GetMoreArmySizeCapScreen, VoidPayload>(deps, GetMoreArmySizeCapScene.Name), IRoute<ArmyCapRequestedSignal>
{
    protected override LoadingOverlayMode LoadingOverlayMode => LoadingOverlayMode.None;

    public Task Open(ArmyCapRequestedSignal signal) => Show(new());
}
