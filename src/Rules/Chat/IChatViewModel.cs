namespace Game.Chat;

/// Sends the player's messages in a chat channel, repeats those that have failed, and deletes them.
public interface IChatViewModel
{
    /// The message that the player has begun to write in this chat.
    string Draft { get; set; }

    /// Called before the player begins to write. False if he has to read the chat's rules first.
    bool OnStartingToSendMessage();

    /// Sends a chat message. It appears in the chat immediately, and is marked while it is being sent or if that has failed.
    Task SendMessage(string text);
    Task RetrySendMessage(ChatMessage message);
    Task DeleteMessage(ChatMessage message, CancellationToken cancellationToken);

    /// Updates the messages that the chat displays. Call it when a message has changed, or when the player has muted or unmuted somebody.
    void Refresh();

    /// Sets whether the chat is open. An open chat receives more messages.
    void SetChatScreenVisible(bool isVisible);
}
