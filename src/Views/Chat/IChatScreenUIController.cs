namespace Game.Chat;

/// The tab that was opened last. The values are saved.
public enum ChatTab { Global, Guild }

public interface IChatScreenUIController
{
    Task ShowChatScreen(ChatTab selectedTab);
}
