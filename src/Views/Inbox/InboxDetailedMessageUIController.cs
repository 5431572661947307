/*
 * Ties the popup with a message's full text, and its InboxMessageViewModel payload, to its scene.
 */
using Game.Screens.Controllers;

namespace Game.Inbox;

public sealed class InboxDetailedMessageUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<InboxDetailedMessageView, InboxMessageViewModel>(deps)
{
    public override string SceneName => InboxDetailedMessageScene.Name;
}
