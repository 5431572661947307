namespace Game.Chat;

/// What the player does in a channel.
public interface IChatViewModel
{
    /// Called before the player begins to write. False if he has to read the chat's rules first.
    bool OnStartingToSendMessage();

    /// The message appears at once, with a mark that tells whether it is on its way or has failed.
    Task SendMessage(string text);
    Task RetrySendMessage(ChatMessage message);
    Task DeleteMessage(ChatMessage message, CancellationToken cancellationToken);

    /// To be called when a message has changed, or whose messages the player may see.
    void Refresh();

    /// An open chat listens to more than the last few messages.
    void SetChatScreenVisible(bool isVisible);
}
