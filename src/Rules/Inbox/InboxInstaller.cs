/*
 * Registers the inbox's message manager, reward claimer, text downloader and server calls for the
 * whole project.
 */
using Infrastructure.Wiring;

namespace Game.Inbox;

sealed class InboxInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<AutomatedInboxMessagesManager>();
        services.Bind<InboxRewardClaimer>();
        services.Bind<IMessageTextDownloader, MessageTextDownloader>();
        services.Bind<IMessagesBackendServices, MessagesBackendServices>();
    }
}
