/*
 * Connects the chat to the database and to the server's functions. A listened channel has one live
 * query over its latest messages; arriving children are parsed, noted in that listener's window
 * and raised as received messages, and those that leave are raised as deleted unless they were
 * only pushed out. Changing the mode replaces the query. Older pages are read once and returned to
 * the caller. Sending, deleting and recruiting go through server functions.
 */
using System.Text.Json;
using Game.Cloud;
using Infrastructure.Cloud;
using Infrastructure.Logging;
using Infrastructure.Values;
using static Game.Wording.GameConsts.System;

namespace Game.Chat;

public sealed class ChatBackendServices(IBackendServices backend, IFirebaseManager firebase) : IChatBackendServices, IDisposable
{
    /// <summary>
    /// Holds at most one listener for each ListenPath. An entry leaves when its mode changes or its
    /// query fails.
    /// </summary>
    readonly Dictionary<string, ChannelListener> channelListeners = [];

    public event Action<string, ChatMessage>? OnChatMessageReceived;
    public event Action<string, ChatMessage>? OnChatMessageDeleted;

    public bool SetChatChannelListenerMode(ChatChannel? channel, ChatChannelListenerMode mode)
    {
        if (channel == null)
        {
            VududuzLogger.LogError("Trying to set a listener mode on a null channel, aborting");
            return false;
        }
        if (firebase.InternalDatabaseRef is not { } database)
        {
            VududuzLogger.LogError("Trying to listen to a chat channel but the db is null");
            return false;
        }

        var path = channel.ListenPath;
        if (channelListeners.TryGetValue(path, out var present))
        {
            // False tells ChatViewModel that no fresh window is coming. After true, it takes the
            // next message for the oldest of a new window and may drop loaded messages before it.
            if (present.Mode == mode) return false;
            present.Query?.Dispose();
            channelListeners.Remove(path);
        }
        if (mode == ChatChannelListenerMode.None) return false;

        // Stored before the query starts, so that an error raised during ListenToChildren already
        // finds the entry to remove.
        var listener = channelListeners[path] = new(mode, mode == ChatChannelListenerMode.Preview ? CHAT_PREVIEW_MESSAGES_TO_LOAD : CHAT_OPEN_MESSAGES_TO_LOAD);
        listener.Query = database.ListenToChildren(new(path, "time", LimitToLast: listener.WindowLimit),
            onAdded: child => Receive(listener, channel, child),
            onRemoved: child => Lose(listener, channel, child),
            onError: error =>
            {
                VududuzLogger.LogWarning($"The chat {path} has fallen silent: {error.Message}");
                // Without the entry, a later call with the same mode can listen again. The
                // comparison keeps a late error of a replaced listener from removing its
                // successor.
                if (channelListeners.GetValueOrDefault(path) == listener) channelListeners.Remove(path);
            });
        return true;
    }

    public async Task<Result<List<ChatMessage>>> LoadOlderChatMessages(
        ChatChannel? channel, long oldestLoadedTime, string? oldestLoadedKey, CancellationToken cancellationToken)
    {
        if (channel == null || string.IsNullOrEmpty(oldestLoadedKey) || firebase.InternalDatabaseRef is not { } database)
            return Failed("Chat history requested without a valid channel, anchor or db");
        DataSnapshot page;
        try
        {
            // The range includes the anchor message itself, so one more is requested and the
            // anchor is filtered out below. A page of 50 means reading up to 51.
            page = await database.Read(new(channel.ListenPath, "time", EndAt: $"{oldestLoadedTime}",
                EndAtKey: oldestLoadedKey, LimitToLast: CHAT_HISTORY_PAGE_SIZE + 1));
        }
        catch (Exception e)
        {
            VududuzLogger.LogWarning($"Failed to load chat history for {channel.ListenPath}: {e.Message}");
            return Failed(e.Message);
        }
        return cancellationToken.IsCancellationRequested
            ? Failed("Chat history request canceled")
            : new([.. page.Children().Where(child => child.Key != oldestLoadedKey).Select(MessageOf)
                .OfType<ChatMessage>().Where(message => ChatMessage.IsKnownType(message.type))]);

        static Result<List<ChatMessage>> Failed(string reason) => new(new(reason), ResultErrorReportMode.None);
    }

    public Task<Result<AddChatMessageResponseDTO>> SendChatMessage(string msg, ChatChannel channel, CancellationToken cancellationToken) =>
        Ask<AddChatMessageResponseDTO>("chats-addChatMessage", cancellationToken, ("text", msg), ("channel", channel.channel), ("group", channel.group));

    public Task<Result<EmptyResult>> DeleteChatMessage(ChatChannel channel, ChatMessage message, CancellationToken cancellationToken) =>
        Ask<EmptyResult>("chats-deleteChatMessage", cancellationToken, ("channel", channel.channel), ("group", channel.group), ("key", message.key));

    public Task<Result<AddChatMessageResponseDTO>> PostRecruitingMessage(CancellationToken cancellationToken) =>
        Ask<AddChatMessageResponseDTO>("chats-postRecruitingMessage", cancellationToken);

    public void Dispose()
    {
        foreach (var listener in channelListeners.Values) listener.Query?.Dispose();
    }

    void Receive(ChannelListener listener, ChatChannel channel, DataSnapshot child)
    {
        if (MessageOf(child) is not { } message) return;
        // Entered before the type check, because messages of unknown types take up places in the
        // query's window, too.
        listener.Enter(message);
        if (ChatMessage.IsKnownType(message.type)) OnChatMessageReceived?.Invoke(channel.group, message);
    }

    /// Handles a chat message that is no longer among the channel's latest ones. Reports it as deleted, unless it only had to make room for a newer one.
    void Lose(ChannelListener listener, ChatChannel channel, DataSnapshot child)
    {
        // IsEviction comes first because it also removes the entry from the window, even if the
        // message isn't reported.
        if (!listener.IsEviction(child.Key) && MessageOf(child) is { } message && ChatMessage.IsKnownType(message.type))
            OnChatMessageDeleted?.Invoke(channel.group, message);
    }

    Task<Result<T>> Ask<T>(string function, CancellationToken cancellationToken, params (string, object?)[] parameters) =>
        backend.ExecuteRemoteFunctionWithData<T>(function, backend.Parameters(parameters), cancellationToken);

    static ChatMessage? MessageOf(DataSnapshot child)
    {
        try
        {
            if (child.Json == null || BackendJsonSerializer.Read<ChatMessage>(child.Json) is not { } message) return null;
            // The key isn't read from the message's JSON, so it is taken from the child.
            message.key = child.Key;
            return message;
        }
        catch (JsonException e)
        {
            VududuzLogger.LogWarning($"The chat message {child.Path} cannot be read: {e.Message}");
            return null;
        }
    }

    sealed class ChannelListener(ChatChannelListenerMode mode, int windowLimit)
    {
        readonly List<(long Time, string Key)> windowEntries = [];        // time and key of the latest messages, oldest first

        public ChatChannelListenerMode Mode => mode;
        public int WindowLimit => windowLimit;
        public IDisposable? Query { get; set; }

        /// <summary>
        /// Inserts behind the last entry that isn't newer, or at the front if FindLastIndex gives
        /// -1. With times 10, 20 and 30, another 20 goes to index 2.
        /// </summary>
        public void Enter(ChatMessage message) =>
            windowEntries.Insert(windowEntries.FindLastIndex(entry => entry.Time <= message.time) + 1, (message.time, message.key!));

        /// <summary>
        /// Forgets the entry and tells whether it was the oldest of a full window. With a limit of
        /// 5 and five entries, losing the first is an eviction, losing the third a deletion. An
        /// unknown key is no eviction.
        /// </summary>
        public bool IsEviction(string key)
        {
            var index = windowEntries.FindIndex(entry => entry.Key == key);
            var isEviction = index == 0 && windowEntries.Count >= windowLimit;
            if (index >= 0) windowEntries.RemoveAt(index);
            return isEviction;
        }
    }
}
