namespace Game.Chat;

/// What the player does in a channel.
public interface IChatViewModel
{
    /// Asked before the player begins to write. False when the rules of the house have to be read first.
    bool OnStartingToSendMessage();

    /// The message is seen at once, and bears the mark of what becomes of it.
    Task SendMessage(string text);
    Task RetrySendMessage(ChatMessage message);
    Task DeleteMessage(ChatMessage message, CancellationToken cancellationToken);

    /// A message has changed, or who may be heard.
    void Refresh();

    /// As long as it is read, it hears more than the last few messages.
    void SetChatScreenVisible(bool isVisible);
}
