/*
 * Works on the channel's messages, sorted by time, and on filteredMessages, the ones that are
 * shown. Loading history starts from the oldest confirmed message and puts the page in front of
 * the list, unless the list has changed too much meanwhile. Unread messages are counted back from
 * the newest one to ReadMark.
 */
using static Game.Wording.GameConsts.System;

namespace Game.Chat;

/// The part that manages reading a chat: unread messages, older ones, and reports to customer support.
partial class ChatViewModel
{
    const int REPORTED_MESSAGES_BEFORE = 20, REPORTED_MESSAGES_AFTER = 10;

    /// <summary>
    /// hasMoreHistory ends with a short page or a full cache. Enter and DropOlderMessages set it
    /// again.
    /// </summary>
    bool hasMoreHistory = true, isLoadingHistory;

    public bool CanLoadOlderMessages => hasMoreHistory && !isLoadingHistory && channel != null;

    public async Task<int> LoadOlderMessages(CancellationToken cancellationToken)
    {
        // A message without a key can't be the anchor, because the query needs the key to find its
        // place.
        if (!CanLoadOlderMessages || channel is not { } requestedChannel || requestedChannel.messages.Find(IsConfirmed) is not { } anchor) return 0;
        var generation = cacheGeneration;
        isLoadingHistory = true;
        try
        {
            var page = await backend.LoadOlderChatMessages(requestedChannel, anchor.time, anchor.key, cancellationToken);
            // The page is discarded if the channel was switched or DropOlderMessages has removed
            // messages meanwhile, since it might no longer adjoin the list.
            return page.IsOk && !cancellationToken.IsCancellationRequested && requestedChannel == channel
                && generation == cacheGeneration ? Prepend(page.Value, requestedChannel.messages) : 0;
        }
        finally { isLoadingHistory = false; }
    }

    public void MarkLastMessageAsRead()
    {
        if (filteredMessages is [.., var newest] && Player != null && ReadMark != newest.time) ReadMark = newest.time;
    }

    /// The number of unread messages in this chat. If maybeMore is true, older messages that aren't loaded yet may be unread, too.
    public (int count, bool maybeMore) UnreadMessagesCount()
    {
        var count = 0;
        for (var i = filteredMessages.Count - 1; i >= 0; i--)
        {
            var message = filteredMessages[i];
            // All messages before this one are at least as old, so they are read, too. With
            // ReadMark 100 and standard messages from others at 90, 110 and 120, the count is 2.
            if (message.time <= ReadMark) return (count, false);
            if (message.type == ChatMessage.Types.Standard && !message.IsLocalUserMsg(firebase.UserId)) count++;
        }
        return (count, hasMoreHistory && filteredMessages.Count > 0);
    }

    public List<string> GetMessagesToReport(ChatMessage messageToReport)
    {
        var said = channel?.messages.FindAll(message => message.type == ChatMessage.Types.Standard && !IsFromMutedPlayer(message)) ?? [];
        var index = said.FindIndex(message => message.key == messageToReport.key);
        if (index < 0) return [];
        // Near the start, the excerpt is shorter: index 5 gives 0, not -15.
        var first = Math.Max(0, index - REPORTED_MESSAGES_BEFORE);
        return [.. said[first..Math.Min(said.Count, index + REPORTED_MESSAGES_AFTER)]
            .Select((message, i) => first + i == index ? $"==> REPORTED MESSAGE: {message.text}" : message.text ?? "")];
    }

    int Prepend(List<ChatMessage> page, List<ChatMessage> messages)
    {
        if (page.Count < CHAT_HISTORY_PAGE_SIZE) hasMoreHistory = false;
        var shown = filteredMessages.Count;
        var older = page.FindAll(message => !messages.Exists(known => known.key == message.key));
        messages.InsertRange(0, older);
        // Add trims the oldest messages above this limit, so more history wouldn't last.
        if (messages.Count >= CHAT_MAX_CACHED_MESSAGES) hasMoreHistory = false;
        if (older.Count > 0) Refresh();
        // Counts shown messages, which can be fewer than those loaded, for example if a sender is
        // muted.
        return filteredMessages.Count - shown;
    }
}
