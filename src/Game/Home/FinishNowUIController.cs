/*
 * Ties FinishNowPopup to the scene FinishNowPopupScene, with VoidPayload as its payload type.
 */
using Game.Screens.Controllers;

namespace Game.Home;

public sealed class FinishNowUIController(UIControllerInjectedDependencies deps) : AbstractUIController<FinishNowPopup, VoidPayload>(deps)
{
    public override string SceneName => "FinishNowPopupScene";
}
