/*
 * Registers the chat's services and views. ChatMessagePlayersHolder is transient because it holds
 * the players and subscriptions of a single message, so its users must not share one.
 */
using Game.Home;
using Game.Installers;
using Infrastructure.Wiring;

namespace Game.Chat;

sealed class ChatPreviewInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<ChatMessagePlayersHolder>().Transient();
        services.Bind<MiniChatViewModel>();
    }
}

sealed class ChatScreensInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<ChatScreenUIController>();
        services.Bind<IHomeHudPart, MiniChatView.Part>();
    }
}
