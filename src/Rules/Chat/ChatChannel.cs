namespace Game.Chat;

/// A chat channel with its messages, and how far the player has read them.
public sealed class ChatChannel(ChatChannel.Types type, string channel, string group)
{
    public enum Types { Guild, Global }

    public Types type { get; } = type;
    public string channel { get; } = channel;
    /// The id of the guild to which the chat channel belongs, or "main" for the global chat. Sent along with each message.
    public string group { get; } = group;
    /// The loaded messages, the oldest first.
    public List<ChatMessage> messages { get; } = [];

    public string ListenPath => type is Types.Guild or Types.Global
        ? $"chats/{channel}/{group}" : throw new ArgumentOutOfRangeException(nameof(type), type, null);

    public static ChatChannel Global() => new(Types.Global, "global", "main");

    public static ChatChannel OfGuild(string guildId) => new(Types.Guild, "guilds", guildId);
}
