/*
 * Links the inbox view, which needs no payload, to its scene.
 */
using Game.Screens.Controllers;

namespace Game.Inbox;

public sealed class InboxScreenUIController(UIControllerInjectedDependencies deps) : UIController<InboxScreenView, VoidPayload>(deps, InboxScreenScene.Name);
