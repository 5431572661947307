using Infrastructure.Wiring;

namespace Game.Inbox;

sealed class InboxInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<AutomatedInboxMessagesManager>();
        services.Bind<IMessagesBackendServices, MessagesBackendServices>();
    }
}
