namespace Game.Chat;

/// As the player's record remembers it.
public enum ChatTab { Global, Guild }

public interface IChatScreenUIController
{
    Task ShowChatScreen(ChatTab selectedTab);
}
