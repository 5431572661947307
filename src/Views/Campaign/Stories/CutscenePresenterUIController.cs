using Game.Screens.Controllers;

namespace Game.Campaign.Stories;

public sealed class CutscenePresenterUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<CutscenePresenterView, CutscenePresenterSceneMessage>(deps)
{
    public override string SceneName => CutscenePresenterScene.Name;

    protected override bool UnloadOnClose => true;
    protected override LoadingOverlayMode LoadingOverlayMode => LoadingOverlayMode.None;
}
