using Backend.Store;
using Backend.Users;
using static Backend.Guilds.GuildFunctionErrorCodes;

namespace Backend.Guilds;

/// Accepts, invites and removes guild members, and sends them the inbox messages about it.
sealed class GuildMembershipService(GuildRepository guilds, SimulatedPlayerRepository simulatedPlayers, BackendStore store)
{
    const long InvitationLife = 7 * 24 * 60 * 60 * 1000L;
    const int Announcement = 5, AcceptedLetter = 6, DeclinedLetter = 7, InvitationLetter = 11;

    /// Accepts or refuses a request to join. Does nothing if it was already answered: another officer may have been faster, or the first answer was lost.
    public void Answer(Guild guild, string target, bool isAccepted, string approvingUserId, long now)
    {
        var request = guilds.RequestOf(guild.guildId, target, now);
        if (request == null && isAccepted == (guild.RankOf(target) != null)) return;
        if (isAccepted && guilds.GuildIdOf(target) is { } ownGuildId && ownGuildId != request?.from)
            throw new FunctionException(HasGuild, "The player has joined a guild since");
        if (request == null) throw new FunctionException(NoRequest, "There is no such request");
        if (isAccepted)
        {
            if (guild.IsFull) throw new FunctionException(Full, "The guild is full");
            guilds.Enter(guild, target, now);
        }
        else guilds.DropRequest(guild, target);
        Send(target, isAccepted ? AcceptedLetter : DeclinedLetter, guild, approvingUserId, now);
    }

    public void Invite(Guild guild, string target, string invitingUserId, long now)
    {
        guilds.Invite(guild.guildId, target, now + InvitationLife);
        Send(target, InvitationLetter, guild, invitingUserId, now);
    }

    /// Removes a member from the guild. Does nothing if he has already left.
    public void Remove(Guild guild, string target, long now)
    {
        if (guild.RankOf(target) == null) return;
        guilds.Remove(guild, target, now);
        if (SimulatedPlayerRepository.IsSimulated(target)) return;
        store.SendInboxMessage(target, $"guild-removed-{guild.guildId}-{now}", new()
        {
            ["type"] = Announcement,
            ["displayText"] = guild.displayName,
            ["infoPath"] = "Guilds.Removed",
        }, now);
    }

    /// Sends a player a letter about the guild: an invitation, or the answer to his request to join. Replaces the sender's last letter of the same type, so
    /// that nobody fills inboxes by founding one guild after another.
    void Send(string target, int type, Guild guild, string from, long now)
    {
        if (SimulatedPlayerRepository.IsSimulated(target)) return;
        var (inbox, kind) = ($"{PlayerInboxExtensions.Node}/{target}", $"guild-{type}-{from}-");
        foreach (var (earlier, _) in store.Children(inbox).Where(inboxMessage => inboxMessage.Key.StartsWith(kind, StringComparison.Ordinal)))
            store.Delete($"{inbox}/{earlier}");
        store.SendInboxMessage(target, $"{kind}{now}", new()
        {
            ["type"] = type,
            ["displayText"] = guild.displayName,
            ["guildId"] = guild.guildId,
            ["guildName"] = guild.displayName,
            ["approvingUserId"] = from,
            ["approvingUserName"] = simulatedPlayers.NameOf(from),
        }, now);
    }
}
