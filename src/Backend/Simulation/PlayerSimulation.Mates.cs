using Backend.Chats;
using Backend.Guilds;
using Backend.Users;
using Infrastructure.Cloud;

namespace Backend.Simulation;

/// The part that lets simulated guild members answer real ones in the chat and send them gifts.
sealed partial class PlayerSimulation
{
    const long UntilGreeted = 60_000, UntilAnswered = 20_000, DaysPerFewCoins = 7 * Day / 2, DaysPerPack = 30 * Day;
    const int MinMembers = 10, LinesRead = 10;

    static readonly ChatNoticeKind[] cheers = [ChatNoticeKind.ChestFull, ChatNoticeKind.ChestFullAgain, ChatNoticeKind.ChestFullAtLast];

    void SimulateGuildmates(Guild guild, long now)
    {
        List<string> memberIds = [.. guild.members.Keys.Where(SimulatedPlayerRepository.IsSimulated)];
        if (memberIds.Count == 0 || memberIds.Count == guild.members.Count) return;
        CommentOnChest(guild, memberIds, now);
        Answer(guild, memberIds, now);
        foreach (var (userId, member) in guild.members.Where(member => !SimulatedPlayerRepository.IsSimulated(member.Key)))
        {
            var greeterIds = memberIds.FindAll(memberId => guild.members[memberId].since < member.since);
            if (greeterIds.Count > 0 && now - member.since is > UntilGreeted and < Hour && store.MarkSeen("greeted", $"{userId}/{guild.guildId}"))
                chats.Say(ChatRepository.OfGuild(guild.guildId), greeterIds[(int)(greeterIds.Count * simulatedPlayers.Chance(userId, "host", guild.guildId))],
                    content.Notice(ChatNoticeKind.Welcome, chats.LanguageOf(ChatRepository.OfGuild(guild.guildId)), simulatedPlayers.NameOf(userId)), now);
            if (memberIds.Count < MinMembers) continue;
            SendGuildGift(userId, member.since, DaysPerFewCoins, isPack: false, now);
            SendGuildGift(userId, member.since, DaysPerPack, isPack: true, now);
        }
    }

    /// Lets a simulated guild member write a comment in the guild's chat when the guild chest is full, if it was filled after a real player had joined.
    void CommentOnChest(Guild guild, List<string> memberIds, long now)
    {
        guildTaskTracker.Count(guild, now);
        guilds.Save(guild);
        var newcomer = guild.members.Where(member => !SimulatedPlayerRepository.IsSimulated(member.Key)).Min(member => member.Value.since);
        if (guild.chestStart <= newcomer || now - guild.chestStart > Day || !MarkChestSeen(guild)) return;
        var chest = $"{guild.chestStart}";
        chats.Say(ChatRepository.OfGuild(guild.guildId), memberIds[(int)(memberIds.Count * simulatedPlayers.Chance(guild.guildId, "cheers", chest))],
            content.Notice(cheers[(int)(cheers.Length * simulatedPlayers.Chance(guild.guildId, "words", chest))],
                chats.LanguageOf(ChatRepository.OfGuild(guild.guildId)), ""), now);
    }

    /// Lets a simulated guild member answer the questions that real members have asked in the guild's chat within the last day. Questions without a prepared
    /// answer are ignored.
    void Answer(Guild guild, List<string> members, long now)
    {
        var channel = ChatRepository.OfGuild(guild.guildId);
        foreach (var message in store.LastChildren(channel, LinesRead))
        {
            if (now - long.Parse(message.Key) is < UntilAnswered or > Day || message.Parse<ChatMessage>() is not { type: ChatMessage.Written } line) continue;
            if (SimulatedPlayerRepository.IsSimulated(line.userId) || !store.MarkSeen("heard", $"{guild.guildId}/{message.Key}")) continue;
            if (content.AnswerTo(line.text, chats.LanguageOf(channel)) is { } answer)
                chats.Say(channel, members[(int)(members.Count * simulatedPlayers.Chance(guild.guildId, "answers", message.Key))], answer, now);
        }
    }

    /// Remembers that a simulated guild member has commented on the guild's current chest. True only the first time for each chest.
    bool MarkChestSeen(Guild guild) => store.MarkSeen("cheered", $"{guild.guildId}/{guild.chestStart}");

    /// Sends the player a gift from another guild member, one in each interval of the length `interval`: a pack of guild coins if isPack is true, otherwise a
    /// few coins. Only sends the latest gift, and none from before `since`, when the player joined the guild.
    void SendGuildGift(string userId, long since, long interval, bool isPack, long now)
    {
        var turn = now / interval;
        var kind = isPack ? "pack" : "coins";
        var moment = turn * interval + (long)(interval * simulatedPlayers.Chance(userId, kind, $"{turn}"));
        if (moment < now && moment > since && store.MarkSeen("gift", $"{userId}/{kind}/{turn}")) store.SendGuildGift(userId, $"{kind}-{turn}", isPack, now);
    }
}
