using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.GetMore;

public sealed class GetMoreArmySizeCapUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<GetMoreArmySizeCapScreen, VoidPayload>(deps), IRoute<ArmyCapRequestedSignal>
{
    public override string SceneName => GetMoreArmySizeCapScene.Name;

    protected override LoadingOverlayMode LoadingOverlayMode => LoadingOverlayMode.None;

    public Task Open(ArmyCapRequestedSignal signal) => Show(new());
}
