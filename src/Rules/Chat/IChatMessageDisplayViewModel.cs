namespace Game.Chat;

/// The messages that the player sees, the oldest first.
public interface IChatMessageDisplayViewModel
{
    event Action? OnDataChanged;

    int ItemCount { get; }
    bool ShouldShowGuildTags { get; }
    /// Tells the support where somebody was reported. In English, for them to read.
    string ReportSource { get; }
    bool CanLoadOlderMessages { get; }

    ChatMessage GetMessage(int index);
    void MarkLastMessageAsRead();
    /// What was said around a message; nothing when it is gone.
    List<string> GetMessagesToReport(ChatMessage messageToReport);
    /// How many more are seen.
    Task<int> LoadOlderMessages(CancellationToken cancellationToken);
}
