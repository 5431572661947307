using Game.Screens.Controllers;

namespace Game.Inbox;

public sealed class InboxScreenUIController(UIControllerInjectedDependencies deps) : AbstractUIController<InboxScreenView, VoidPayload>(deps)
{
    public override string SceneName => InboxScreenScene.Name;
}
