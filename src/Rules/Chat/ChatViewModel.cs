using Game.Cloud;
using Game.Players;
using Infrastructure.Clocks;
using Infrastructure.Signals;
using Infrastructure.Wiring;
using static Game.Wording.GameConsts.System;

namespace Game.Chat;

/// Base class for the global and the guild chat. Receives messages even while the chat isn't open.
public abstract partial class ChatViewModel(IChatBackendServices backend, IFirebaseManager firebase, ILocalPlayerProvider players, ITimeProvider clock)
    : IChatViewModel, IChatMessageDisplayViewModel, IInitializable, IDisposable
{
    readonly CancellationTokenSource sendLifetimeCts = new();
    readonly List<ChatMessage> filteredMessages = [];
    ChatChannel? channel;
    int cacheGeneration;
    bool isChatScreenVisible, isAwaitingFreshWindow;

    public event Action? OnDataChanged;
    /// Raised when a new chat message arrives that the player hasn't seen.
    public event Action? OnNewUnreadMessageAdded;

    public string Draft { get; set; } = "";
    public int ItemCount => filteredMessages.Count;
    public abstract bool ShouldShowGuildTags { get; }
    public abstract string ReportSource { get; }

    protected SubscriptionSet Listening { get; } = new();
    protected IPlayer? Player => players.LocalPlayer;

    /// The time up to which the player has read the chat, in Unix milliseconds. Newer messages are unread.
    protected abstract long ReadMark { get; set; }

    public ChatMessage GetMessage(int index) => filteredMessages[index];

    public virtual void Initialize()
    {
        Listening.To(() => backend.OnChatMessageReceived += Receive, () => backend.OnChatMessageReceived -= Receive);
        Listening.To(() => backend.OnChatMessageDeleted += Lose, () => backend.OnChatMessageDeleted -= Lose);
        Listening.To(() => firebase.OnFirebaseStateUpdated += ListenAgain, () => firebase.OnFirebaseStateUpdated -= ListenAgain);
        players.RunWhenLocalPlayerReady(
            player => Listening.To(() => player.onOnlinePlayerMuteChanged += Refresh, () => player.onOnlinePlayerMuteChanged -= Refresh));
    }

    public virtual void SetChatScreenVisible(bool isVisible)
    {
        if (isChatScreenVisible == isVisible) return;
        isChatScreenVisible = isVisible;
        ApplyListenerMode();
    }

    public void Refresh()
    {
        filteredMessages.Clear();
        if (channel != null) filteredMessages.AddRange(channel.messages.Where(IsShown));
        OnDataChanged?.Invoke();
    }

    public virtual void Dispose()
    {
        sendLifetimeCts.Cancel();
        Listening.Dispose();
        TrySetListenerMode(ChatChannelListenerMode.None);
    }

    /// Switches to another channel. Null leaves the current one.
    protected void Enter(ChatChannel? next)
    {
        TrySetListenerMode(ChatChannelListenerMode.None);
        (channel, hasMoreHistory, Draft) = (next, true, "");
        ApplyListenerMode();
        Refresh();
    }

    protected virtual bool IsShown(ChatMessage message) => !IsFromMutedPlayer(message);

    void ApplyListenerMode()
    {
        if (TrySetListenerMode(isChatScreenVisible ? ChatChannelListenerMode.Open : ChatChannelListenerMode.Preview)) isAwaitingFreshWindow = true;
    }

    /// Sets how many of the chat's latest messages are received. True if they will now be received again from the start. False if nothing was started, for
    /// example because the player hasn't signed in yet.
    bool TrySetListenerMode(ChatChannelListenerMode mode)
        => channel != null && firebase.InternalDatabaseRef != null && backend.SetChatChannelListenerMode(channel, mode);

    void ListenAgain(FirebaseStates state, string? userId) => ApplyListenerMode();

    bool IsFromMutedPlayer(ChatMessage message) =>
        message.type != ChatMessage.Types.System && message.userId is { Length: > 0 } sender && Player?.WasOnlinePlayerMuted(sender) == true;

    void Receive(string group, ChatMessage message)
    {
        if (channel?.group != group) return;
        if (isAwaitingFreshWindow) DropOlderMessages(message);
        isAwaitingFreshWindow = false;
        var messages = channel.messages;
        if (messages.Exists(known => known.key == message.key)) return;
        if (message.IsLocalUserMsg(firebase.UserId)
            && messages.Find(own => own is { key: null, didHaveErrorSending: false } && own.text == message.text) is { } pending)
            messages.Remove(pending);
        Add(message);
    }

    void Lose(string group, ChatMessage message)
    {
        if (channel?.group == group && channel.messages.RemoveAll(known => known.key == message.key) > 0) Refresh();
    }

    /// Removes all older messages if the oldest of the latest ones isn't known yet, since others between them may be missing. They are loaded again. Keeps
    /// unsent messages.
    void DropOlderMessages(ChatMessage oldestOfWindow)
    {
        var messages = channel!.messages;
        if (messages.Exists(known => known.key == oldestOfWindow.key)) return;
        if (messages.RemoveAll(known => IsConfirmed(known) && known.time < oldestOfWindow.time) == 0) return;
        hasMoreHistory = true;
        cacheGeneration++;
        Refresh();
    }

    void Add(ChatMessage message)
    {
        if (channel == null) return;
        var messages = channel.messages;
        var index = messages.FindLastIndex(known => known.time <= message.time) + 1;
        var isNewest = index == messages.Count;
        messages.Insert(index, message);
        if (messages.Count > CHAT_MAX_CACHED_MESSAGES) messages.RemoveRange(0, messages.Count - CHAT_MAX_CACHED_MESSAGES);
        Refresh();
        if (isNewest && !IsFromMutedPlayer(message) && ReadMark < message.time) OnNewUnreadMessageAdded?.Invoke();
    }

    static bool IsConfirmed(ChatMessage message) => !string.IsNullOrEmpty(message.key);
}
