/*
 * Gathers up to two recent messages for the preview and tells its listeners when they may have
 * changed. Initialize subscribes to both chats, the player names, the guild read time and the
 * settings, and each of these leads to RefreshPreview. That method rebuilds the list from the
 * channel given by ChatStartChannel and raises OnDataChanged. The unread count is computed on
 * request, so its listeners rely on the same event.
 */
using Game.Identity;
using Game.Players;
using Game.Settings;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Chat;

/// The latest chat messages for the small preview outside of the chat, from the channel that the player has opened last.
public sealed class MiniChatViewModel(
    GlobalChatViewModel globalChat, GuildChatViewModel guildChat, ChatMessagePlayersHolder players,
    ILocalPlayerProvider localPlayers, ILocalArenaPlayerProvider arenaPlayers,
    IProjectContextSignalBus signals) : IInitializable, IDisposable
{
    const int MAX_PREVIEW_MESSAGES = 2;

    readonly SubscriptionSet subscriptionSet = new();
    readonly List<ChatMessagePreview> previewMessages = [];        // the oldest message first

    public event Action? OnDataChanged;

    public enum DefaultChatSetting { LastViewed = 0, Global = 1, Guild = 2 }

    public readonly record struct ChatMessagePreview(string SenderName, string Text);

    public int PreviewCount => previewMessages.Count;
    public bool ShouldShowPreview => PlayerSettings.ShowChatPreview.Value == 1;

    /// The number of unread guild messages. maybeMore is true if there can be more.
    public (int count, bool maybeMore) GuildUnreadCount => HasGuild ? guildChat.UnreadMessagesCount() : (0, false);

    /// <summary>
    /// Without a guild, every setting leads to the global chat. LastViewed uses the stored channel
    /// number, or 0 as long as there is no local player.
    /// </summary>
    public ChatTab ChatStartChannel => (DefaultChatSetting)PlayerSettings.DefaultChat.Value switch
    {
        DefaultChatSetting.Guild when HasGuild => ChatTab.Guild,
        DefaultChatSetting.LastViewed when HasGuild => (ChatTab)(localPlayers.LocalPlayer?.data.lastSelectedChatChannel ?? 0),
        _ => ChatTab.Global,
    };

    bool HasGuild => arenaPlayers.LocalArenaPlayer is { HasGuild: true };

    /// <summary>
    /// The index must be from 0 to PreviewCount - 1, where the last one is the newest message.
    /// </summary>
    public ChatMessagePreview GetPreview(int index) => previewMessages[index];

    public void Initialize()
    {
        foreach (var chat in (ChatViewModel[])[globalChat, guildChat])
            subscriptionSet.To(() => chat.OnDataChanged += RefreshPreview, () => chat.OnDataChanged -= RefreshPreview);
        players.RegisterForPlayerUpdates();
        subscriptionSet.To(() => players.OnPlayerInfoUpdated += RefreshPreview, () => players.OnPlayerInfoUpdated -= RefreshPreview);
        // The player may not be ready yet, so this subscription is added once he is.
        localPlayers.RunWhenLocalPlayerReady(player =>
            subscriptionSet.To(() => player.OnGuildMessageLastReadTimeChanged += RefreshPreview,
                () => player.OnGuildMessageLastReadTimeChanged -= RefreshPreview));
        subscriptionSet.To<PlayerSettingChangedSignal>(signals, changed =>
        {
            if (changed.Key == PlayerSettings.ShowChatPreview.Key || changed.Key == PlayerSettings.DefaultChat.Key) RefreshPreview();
        });
        RefreshPreview();
    }

    /// Updates the preview of the latest chat messages. Messages whose sender's name isn't known yet are omitted.
    public void RefreshPreview()
    {
        previewMessages.Clear();
        IChatMessageDisplayViewModel chat = ChatStartChannel == ChatTab.Guild ? guildChat : globalChat;
        // Walks back from the newest message. If 4 has an unknown sender, 3 and 1 are usable and 2
        // isn't a standard message, the result is 1, 3.
        for (var i = chat.ItemCount - 1; i >= 0 && previewMessages.Count < MAX_PREVIEW_MESSAGES; i--)
        {
            var message = chat.GetMessage(i);
            if (message is not { type: ChatMessage.Types.Standard, key: not null }) continue;
            // Must also happen for unknown names: when player information arrives,
            // OnPlayerInfoUpdated runs this method again and the message can appear.
            players.EnsurePlayerRegistered(message.userId);
            if (players.IsPlayerNameKnown(message.userId)) previewMessages.Insert(0, new(players.GetPlayerName(message.userId), message.text ?? ""));
        }
        // Raised even if the list stays the same, because the unread count or the visibility may
        // have changed.
        OnDataChanged?.Invoke();
    }

    public void Dispose()
    {
        players.ClearPlayers();
        subscriptionSet.Dispose();
    }
}
