using System.Text.Json.Nodes;
using Backend.Store;
using Backend.Users;
using Infrastructure.Cloud;
using Infrastructure.Localization;

namespace Backend.Chats;

/// Stores the messages of the chat channels. A message's key is its time in milliseconds, which is unique within its channel.
sealed class ChatRepository(BackendStore store, SimulatedPlayerRepository simulatedPlayers, ISimulatedPlayersContent content)
{
    public const string World = "chats/global/main";
    const int MaxKept = 1000, TrimEvery = 50;

    /// Chat messages of the same millisecond get keys one apart. So a message's key may lie up to Moment milliseconds ahead of the clock.
    const long Moment = 1000, Hour = 60 * 60 * 1000;

    public static string OfGuild(string guildId) => $"chats/guilds/{guildId}";

    string Post(string channel, ChatMessage message, long now) => PostAt(channel, message, Math.Max(now, Newest(channel) + 1));

    public string Say(string channel, string userId, string text, long now)
    {
        simulatedPlayers.RecordActivity(userId, now);
        return Post(channel, Line(userId, text), now);
    }

    /// Adds a line that a simulated player said while nobody listened, at its own time among the others.
    /// If a clock that stood ahead has left lines in the future, it goes behind them, or nobody would see it.
    public void AddPastMessage(string channel, string userId, string text, long time, long now)
    {
        if (store.ReadText($"{channel}/{time}") != null) return;          // this line was already stored before the clock was set back
        simulatedPlayers.RecordActivity(userId, time);
        PostAt(channel, Line(userId, text), Newest(channel) is var newest && newest > now + Moment ? newest + 1 : time);
    }

    /// Adds a notice, such as that somebody joined the guild. Of several notices about the same player within an hour only the last one stays, so that they
    /// don't push out all other messages.
    public void PostNotice(string guildId, ChatNoticeKind notice, string userId, long now)
    {
        var (channel, text) = (OfGuild(guildId), content.Notice(notice, LanguageOf(OfGuild(guildId)), simulatedPlayers.NameOf(userId)));
        if (!SimulatedPlayerRepository.IsSimulated(userId))
            foreach (var line in store.ChildrenBy(channel, "userId", JsonValue.Create(userId).ToJsonString()).ConvertAll(child => child.Parse<ChatMessage>()))
                if ((line.type, line.text) == (ChatMessage.Notice, text) && line.time > now - Hour) store.Delete($"{channel}/{line.time}");
        Post(channel, new() { text = text, type = ChatMessage.Notice, userId = userId }, now);
    }

    /// Writes into the chat of all players that a guild has room for new members. joinType is 0 if anybody can join, or 1 if the guild must accept new
    /// members. Returns the message's key.
    public string Recruit(string guildId, string name, int joinType, string userId, long now)
    {
        simulatedPlayers.RecordActivity(userId, now);
        return Post(World, new()
        {
            text = content.Notice(ChatNoticeKind.Recruiting, LanguageOf(World), name),
            type = ChatMessage.Recruiting,
            userId = userId,
            guildId = guildId,
            guildName = name,
            joinType = joinType,
        }, now);
    }

    /// The language for system messages in a chat channel: that of the last real player who wrote there, and in the global channel also of who was last
    /// online. If there is none, that of the global channel, otherwise the game's language.
    public string LanguageOf(string channel) => LanguageOf(store, channel) ?? LanguageOf(store, World) ?? Texts.Language.GetLanguageCode();

    public static void RememberLanguage(BackendStore store, string channel, string? language)
    {
        if (language is { Length: > 0 and < 12 } && LanguageOf(store, channel) != language)
            Change(store, channel, facts => facts.language = language);
    }

    /// The last time at which a simulated player wrote in this chat channel without answering anybody. 0 if never.
    public long LastSimulatedMessage(string channel) => FactsOf(store, channel).chatter;

    public void RememberSimulatedMessage(string channel, long time) => Change(store, channel, facts => facts.chatter = time);

    long Newest(string channel) => store.LastChildren(channel, 1) is [var newest] ? long.Parse(newest.Key) : 0;

    string PostAt(string channel, ChatMessage message, long time)
    {
        while (store.ReadText($"{channel}/{time}") != null) time++;
        message.time = time;
        store.Write($"{channel}/{time}", message);
        if (time % TrimEvery == 0) store.KeepLastChildren(channel, MaxKept);
        return $"{time}";
    }

    static ChatMessage Line(string userId, string text) => new() { text = text, userId = userId };

    static string? LanguageOf(BackendStore store, string channel) => FactsOf(store, channel).language;

    static ChannelFacts FactsOf(BackendStore store, string channel) => store.Read<ChannelFacts>(PathOf(channel)) ?? new();

    static void Change(BackendStore store, string channel, Action<ChannelFacts> change)
    {
        var facts = FactsOf(store, channel);
        change(facts);
        store.Write(PathOf(channel), facts);
    }

    static string PathOf(string channel) => $"chat-facts/{channel.Replace('/', '-')}";

    sealed class ChannelFacts : StoredRecord
    {
        public string? language;
        public long chatter;
    }
}

/// A line in a chat: what a player has written, or a notice.
sealed class ChatMessage : StoredRecord
{
    public const int Written = 0, Notice = 1, Recruiting = 2;

    public string text = "", userId = "";
    public int type;
    public long time;
    public string? guildId, guildName;
    public int? joinType;
}
