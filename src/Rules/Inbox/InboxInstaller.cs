using Infrastructure.Wiring;

namespace Game.Inbox;

sealed class InboxInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<AutomatedInboxMessagesManager>();
        services.Bind<InboxClaims>();
        services.Bind<ILetterDownloads, LetterDownloads>();
        services.Bind<IMessagesBackendServices, MessagesBackendServices>();
    }
}
