/*
 * Ties the reminder popup to its scene by name and leaves the rest to the base class.
 */
using Game.Screens.Controllers;

namespace Game.Notifications;

public sealed class AskForPushPermissionsUIController(UIControllerInjectedDependencies deps) : AbstractUIController<AskForPushPermissionsPopup, VoidPayload>(deps)
{
    public override string SceneName => AskForPushPermissionsScene.Name;
}
