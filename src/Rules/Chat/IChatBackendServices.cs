using Game.Cloud;

namespace Game.Chat;

public enum ChatChannelListenerMode { None, Preview, Open }

/// The server's reasons for rejecting a message.
public static class ChatErrorCodes
{
    public const int OffensiveMessage = 402, Banned = 403, RecruitingCooldown = 404, ModeratedMessage = 405;
}

public interface IChatBackendServices
{
    /// Raised with the channel's group and the message. A new listener first receives the latest messages, oldest first.
    event Action<string, ChatMessage>? OnChatMessageReceived;
    event Action<string, ChatMessage>? OnChatMessageDeleted;

    /// Sets how many of the latest messages are received: 5 for Preview, 50 for Open. True if a new listener was attached.
    bool SetChatChannelListenerMode(ChatChannel? channel, ChatChannelListenerMode mode);

    /// Loads up to 50 chat messages that are older than the oldest loaded one, which is identified by its time and key. The oldest comes first.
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
