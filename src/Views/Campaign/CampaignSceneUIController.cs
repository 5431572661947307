using Game.Screens.Controllers;

namespace Game.Campaign;

public sealed class CampaignSceneUIController(UIControllerInjectedDependencies deps) : AbstractUIController<CampaignSceneView, CampaignPayload>(deps)
{
    public override string SceneName => CampaignScene.Name;

    protected override bool ShouldReleaseUnusedScreens => true;
}
