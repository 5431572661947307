using Game.Screens.Controllers;
using Game.Shell;

namespace Game.Campaign;

public sealed class CampaignSceneUIController(UIControllerInjectedDependencies deps) : AbstractUIController<CampaignSceneView, CampaignPayload>(deps), IMostUsedScreen
{
    public override string SceneName => CampaignScene.Name;
    public int PreloadPlace => 30;

    protected override bool ShouldReleaseUnusedScreens => true;
}
