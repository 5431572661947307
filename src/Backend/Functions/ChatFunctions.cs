/*
 * Lets players write and delete chat messages and call for guild recruits. Writing and deleting
 * first turn the requested channel and group into a store path that is open to the player. Writing
 * and recruiting share one check of name, ban, wording and pace, which must pass before the
 * message is stored.
 */
using System.Text.RegularExpressions;
using Backend.Chats;
using Backend.Guilds;
using Backend.Store;
using Backend.Users;
using Infrastructure.Cloud;
using static Backend.Guilds.GuildFunctionErrorCodes;

namespace Backend.Functions;

sealed partial class ChatFunctions(ChatRepository chats, GuildRepository guilds, SimulatedPlayerRepository simulatedPlayers, BackendStore store,
    ISimulatedPlayersContent content)
{
    const int Longest = 140, MessagesPerWindow = 5;
    const long WindowMilliseconds = 10_000;
    const int Offensive = 402, Banned = 403, RecruitedRecently = 404, TooMany = 405;

    [Function("chats-addChatMessage")]
    public object Add(Call call)
    {
        var (channel, text) = (ChannelOf(call), call.Text("text"));
        // Text over the limit skips the cleaning with its store lookups and is refused below. The
        // length is tested afterwards because cleaning can leave nothing.
        if (text.Length <= Longest) text = PlayerTextSanitizer.OneLine(WithoutForeignBraces(text));
        if (text.Length is 0 or > Longest) throw FunctionException.InvalidParameter("text");
        CheckMayPost(call, text);
        ChatRepository.RememberLanguage(store, channel, Call.Optional<string>(call.Data, "langCode"));
        return new { key = chats.Say(channel, call.UserId, text, call.Now) };
    }

    [Function("chats-deleteChatMessage")]
    public object? Delete(Call call)
    {
        var path = $"{ChannelOf(call)}/{call.Key("key")}";
        // A message that is already gone counts as deleted, so a repeated call succeeds.
        if (store.Read<ChatMessage>(path) is not { } message) return null;
        if (message.userId != call.UserId || message.type != ChatMessage.Written)
            throw FunctionException.NotPermitted("Only one's own messages can be deleted");
        store.Delete(path);
        return null;
    }

    [Function("chats-postRecruitingMessage")]
    public object Recruit(Call call)
    {
        var guild = guilds.GuildOf(call.UserId) ?? throw FunctionException.NotPermitted("The player has no guild");
        if (guild.IsFull) throw new FunctionException(Full, "The guild is full");
        if (guild.nextRecruitMessageTimestamp > call.Now) throw new FunctionException(RecruitedRecently, "The guild has called within the hour");
        // Comes after the guild checks, so that a call they refuse uses up none of the player's
        // message allowance.
        CheckMayPost(call, "");
        return new { key = guilds.Recruit(guild, call.UserId, call.Now) };
    }

    /// <summary>
    /// A guild's id must match the caller's present guild, so someone who has left it can neither
    /// write nor delete there.
    /// </summary>
    string ChannelOf(Call call) => (call.Text("channel"), call.Key("group")) switch
    {
        ("global", "main") => ChatRepository.World,
        ("guilds", var id) when guilds.GuildIdOf(call.UserId) == id => ChatRepository.OfGuild(id),
        _ => throw FunctionException.NotPermitted("The player cannot write here"),
    };

    void CheckMayPost(Call call, string text)
    {
        if (simulatedPlayers.NameOf(call.UserId) == "") throw FunctionException.NotPermitted("The player has no name");
        var moderation = store.ModerationOf(call.UserId);
        if (moderation.bannedUntil > call.Now) throw new FunctionException(Banned, "The player is banned from the chat");
        // Also judges the text without braces, so that ab{cd} is tested as abcd.
        if (content.IsOffensive(text) || content.IsOffensive(text.Replace("{", "").Replace("}", "")))
            throw new FunctionException(Offensive, "The message is offensive");
        // The window is asked first: a sixth message within 10 seconds is refused without touching
        // the chat quota.
        if (!ActionRateLimiter.TryAcquire(moderation.last, call.Now, WindowMilliseconds, MessagesPerWindow) || !call.TryUseChatQuota())
            throw new FunctionException(TooMany, "Too many messages");
        store.SaveModeration(call.UserId, moderation);
    }

    /// Removes braces around ids that no player has. In chat messages, braces mark a player: {name} is the sender, and an id somebody else. All other text
    /// stays as it was typed.
    string WithoutForeignBraces(string text)
    {
        // If x is a foreign id, {{x}} becomes {x} in the first pass and x in the second. A pass
        // that changes the text shortens it, so the recursion ends.
        var bare = Braces().Replace(text, match => match.Groups[1].Value is var key && IsForeign(key) ? key : match.Value);
        return bare == text ? text : WithoutForeignBraces(bare);   // removing braces may have brought others together, so check again
    }

    /// <summary>
    /// Text that isn't in the form of a user id is not foreign and keeps its braces.
    /// </summary>
    bool IsForeign(string key) => UserIdFormat.IsUserId(key) && store.ReadText($"{UserRecords.Full}/{key}") == null;

    [GeneratedRegex(@"\{([^{}]*)\}")]
    private static partial Regex Braces();
}
