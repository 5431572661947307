/*
 * Registers the chat's backend service and the global and guild chat view models with the
 * container.
 */
using Infrastructure.Wiring;

namespace Game.Chat;

sealed class ChatInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<IChatBackendServices, ChatBackendServices>();
        services.Bind<GlobalChatViewModel>();
        services.Bind<GuildChatViewModel>();
    }
}
