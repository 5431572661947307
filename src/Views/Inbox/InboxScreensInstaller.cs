/*
 * Registers the view model factory, the inbox screen, the detail popup with InboxMessageViewModel
 * as its payload, and the inbox's part of the home HUD.
 */
using Game.Home;
using Game.Installers;
using Game.Screens.Controllers;
using Infrastructure.Wiring;

namespace Game.Inbox;

sealed class InboxScreensInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.Bind<InboxMessageViewModel.Factory>();
        services.BindAll<InboxScreenUIController>();
        services.BindScreen<InboxDetailedMessageView, InboxMessageViewModel>(InboxDetailedMessageScene.Name);
        services.Bind<IHomeHudPart, InboxBubble.Part>();
    }
}
