namespace Game.Chat;

/// The tabs of the chat. The one that was opened last is saved.
public enum ChatTab { Global, Guild }

public interface IChatScreenUIController
{
    Task ShowChatScreen(ChatTab selectedTab);
}
