using Game.QuickGo;
using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.Chat;

public sealed class ChatScreenUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<ChatScreenView, VoidPayload>(deps), IChatScreenUIController, IRoute<ShowGuildChatSignal>
{
    public override string SceneName => ChatScreenScene.Name;

    public Task ShowChatScreen(ChatTab selectedTab) => Show(default, state: new ChatScreenState(selectedTab));

    public Task Open(ShowGuildChatSignal signal) => ShowChatScreen(ChatTab.Guild);
}
