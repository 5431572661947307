namespace Game.Chat;

/// Provides the messages of a chat for display, the oldest first.
public interface IChatMessageDisplayViewModel
{
    event Action? OnDataChanged;

    int ItemCount { get; }
    bool ShouldShowGuildTags { get; }
    /// The name of the chat channel for reports to customer support, in English.
    string ReportSource { get; }
    bool CanLoadOlderMessages { get; }

    ChatMessage GetMessage(int index);
    void MarkLastMessageAsRead();
    /// The messages around the reported one. Empty if it is gone.
    List<string> GetMessagesToReport(ChatMessage messageToReport);
    /// Loads older messages. Returns how many were added.
    Task<int> LoadOlderMessages(CancellationToken cancellationToken);
}
