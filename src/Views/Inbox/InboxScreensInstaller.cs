using Game.Home;
using Game.Installers;
using Infrastructure.Wiring;

namespace Game.Inbox;

sealed class InboxScreensInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.Bind<InboxMessageViewModel.Factory>();
        services.BindAll<InboxScreenUIController>();
        services.BindAll<InboxDetailedMessageUIController>();
        services.Bind<IHomeHudPart, InboxBubble.Part>();
    }
}
