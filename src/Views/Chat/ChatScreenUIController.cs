/*
 * Opens the chat screen on a given tab, which travels as the screen's state since the payload is
 * void; a ShowGuildChatSignal leads to the guild's tab.
 */
using Game.QuickGo;
using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.Chat;

public sealed class ChatScreenUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<ChatScreenView, VoidPayload>(deps, ChatScreenScene.Name), IChatScreenUIController, IRoute<ShowGuildChatSignal>
{
    public Task ShowChatScreen(ChatTab selectedTab) => Show(default, state: new ChatScreenState(selectedTab));

    public Task Open(ShowGuildChatSignal signal) => ShowChatScreen(ChatTab.Guild);
}
