using Game.Cloud;

namespace Game.Chat;

public enum ChatChannelListenerMode { None, Preview, Open }

/// Why the server takes no message.
public static class ChatErrorCodes
{
    public const int OffensiveMessage = 402, Banned = 403, RecruitingCooldown = 404, ModeratedMessage = 405;
}

/// Brings messages and takes them.
public interface IChatBackendServices
{
    /// With the channel's group. A new listener first gets the messages of its window, beginning with the oldest.
    event Action<string, ChatMessage>? OnChatMessageReceived;
    event Action<string, ChatMessage>? OnChatMessageDeleted;

    /// Preview hears the last 5 messages, Open the last 50. True when a new listener was attached.
    bool SetChatChannelListenerMode(ChatChannel? channel, ChatChannelListenerMode mode);

    /// Loads up to 50 messages that are older than this one, the oldest first.
    Task<Result<List<ChatMessage>>> LoadOlderChatMessages(ChatChannel? channel, long oldestLoadedTime,
        string? oldestLoadedKey, CancellationToken cancellationToken = default);
    Task<Result<AddChatMessageResponseDTO>> SendChatMessage(string msg, ChatChannel channel, CancellationToken cancellationToken = default);
    Task<Result<EmptyResult>> DeleteChatMessage(ChatChannel channel, ChatMessage message, CancellationToken cancellationToken = default);
    Task<Result<AddChatMessageResponseDTO>> PostRecruitingMessage(CancellationToken cancellationToken = default);
}

public sealed class AddChatMessageResponseDTO
{
    public string? key;
}
