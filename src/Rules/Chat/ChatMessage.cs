using System.Text.Json.Serialization;
using Infrastructure.Clocks;

namespace Game.Chat;

/// A chat message as stored on the server, and the sending state of an own message. In the text, "{name}" stands for the sender and "{id}" for another
/// player.
public sealed class ChatMessage
{
    public string? text;
    public Types type;
    public string? userId;
    /// When the message was written, in Unix milliseconds.
    public long time;
    /// The guild that is looking for members with this message. joinType tells whether they can join freely or must apply.
    public string? guildId, guildName;
    public int joinType;

    /// The message's key on the server. Null until the server has accepted the message.
    [JsonIgnore] public string? key;
    [JsonIgnore] public bool didHaveErrorSending, isSending, shouldShowDelete;
    [JsonIgnore] public string? errorText;

    [JsonConstructor]
    public ChatMessage() { }

    public ChatMessage(string text, string? userId, ITimeProvider clock) => (this.text, this.userId, time) = (text, userId, clock.Now.toTimestamp());

    public enum Types { Standard, System, GuildRecruiting }

    public static bool IsKnownType(Types type) => Enum.IsDefined(type);

    public bool IsLocalUserMsg(string? localUserId) => userId != null && userId == localUserId;
}
