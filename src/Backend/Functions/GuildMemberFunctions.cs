/*
 * Handles how players enter and leave guilds and how ranks change. The entry points check the
 * caller's rights and the state of the guild, then leave the change itself to GuildRepository or
 * GuildMembershipService. JoinableGuild, GuildToManage and Target hold the checks that several of
 * them share. Since a client may repeat a call whose answer was lost, many methods first look
 * whether the change has already happened and then return null as on success; these tests must
 * stay ahead of the checks that would refuse the repeated call.
 */
using Backend.Guilds;
using Backend.Store;
using Backend.Users;
using static Backend.Guilds.GuildFunctionErrorCodes;

namespace Backend.Functions;

/// Backend functions for joining and leaving a guild, requests to join, invitations and ranks.
sealed class GuildMemberFunctions(GuildRepository guilds, GuildMembershipService membership, SimulatedPlayerRepository simulatedPlayers, BackendStore store)
{
    const long Minute = 60_000, Day = 24 * 60 * Minute;
    const long RequestLife = 3 * Day;

    /// Joins an open guild. Calling it again as a member is no error, since the first answer may have been lost.
    [Function("guilds-join")]
    public object? Join(Call call)
    {
        // The rank is tested first because JoinableGuild throws for somebody who is already a
        // member.
        if (guilds.Get(call.Key("guildId")).RankOf(call.UserId) == null) guilds.Enter(JoinableGuild(call, Guild.Open), call.UserId, call.Now);
        return null;
    }

    /// Sends the player's request to join a guild, and returns null. An older request is replaced if he has changed his own guild since then, because nobody
    /// could accept it any more.
    [Function("guilds-addJoinRequest")]
    public object? AddJoinRequest(Call call)
    {
        var (guild, ownGuildId) = (JoinableGuild(call, Guild.InviteOnly), guilds.GuildIdOf(call.UserId));
        // A request still pending from the same guild, or from no guild in both cases, is kept
        // with its old expiration date. Otherwise a new one takes its place below.
        if (guilds.RequestOf(guild.guildId, call.UserId, call.Now) is { } known && known.from == ownGuildId) return null;
        var request = new JoinRequest { expirationDate = call.Now + RequestLife, from = ownGuildId };
        // If no real player in the guild may lead, nobody could answer, so the request gets a time
        // for an automatic answer. A chance of 0 gives 1 minute, 0.5 gives 5.5 minutes and 1 would
        // give 10. The key contains the guild and the number of the day, so a request repeated on
        // the same day draws with the same key.
        if (!guild.members.Any(member => GuildRankPermissions.MayLead(member.Value.rank) && !SimulatedPlayerRepository.IsSimulated(member.Key)))
            request.answerAt = call.Now + (long)((1 + 9 * simulatedPlayers.Chance(call.UserId, "answer", $"{guild.guildId}{call.Now / Day}")) * Minute);
        guilds.AddRequest(guild, call.UserId, request);
        return null;
    }

    [Function("guilds-getGuildJoinRequests")]
    public object GetRequests(Call call) => new
    {
        requests = guilds.RequestsTo(GuildToManage(call).guildId, call.Now).Select(entry => new { userId = entry.UserId, entry.Request.expirationDate }),
    };

    [Function("guilds-acceptJoinRequest")]
    public object? Accept(Call call)
    {
        // GuildToManage throws before anything is answered if the caller's rank doesn't allow it.
        // Decline works in the same way.
        membership.Answer(GuildToManage(call), call.Key("targetUserId"), isAccepted: true, call.UserId, call.Now);
        return null;
    }

    [Function("guilds-declineJoinRequest")]
    public object? Decline(Call call)
    {
        membership.Answer(GuildToManage(call), call.Key("targetUserId"), isAccepted: false, call.UserId, call.Now);
        return null;
    }

    [Function("guilds-sendInvite")]
    public object? Invite(Call call)
    {
        // The guild is the caller's own, not one named in the call, so nobody can invite players
        // into another guild.
        var guild = guilds.GuildOf(call.UserId) ?? throw FunctionException.NotPermitted("The player has no guild");
        if (!GuildRankPermissions.MayLead(guild.RankOf(call.UserId))) throw FunctionException.NotPermitted("Members can't do this");
        var target = RequireUser(call.Key("targetUserId"));
        if (guild.IsFull) throw new FunctionException(Full, "The guild is full");
        if (guilds.GuildIdOf(target) != null) throw new FunctionException(TargetHasGuild, "The player is already in a guild");
        // Unlike a repeated join, a second invitation is an error as long as the first one is
        // valid.
        if (guilds.IsInvited(guild.guildId, target, call.Now)) throw new FunctionException(Invited, "The player is already invited");
        membership.Invite(guild, target, call.UserId, call.Now);
        return null;
    }

    [Function("guilds-joinViaInvite")]
    public object? JoinViaInvite(Call call)
    {
        var guild = guilds.Get(call.Key("guildId"));
        // Has to precede the test for the invitation and the one for an existing guild, since a
        // repeated call after joining would fail the latter.
        if (guild.RankOf(call.UserId) != null) return null;
        // The invitation stands in for the join type and the required power, neither of which is
        // checked here.
        if (!guilds.IsInvited(guild.guildId, call.UserId, call.Now)) throw FunctionException.NotPermitted("The player isn't invited");
        if (guilds.GuildIdOf(call.UserId) != null) throw new FunctionException(HasGuild, "The player is already in a guild");
        guilds.Enter(guild, call.UserId, call.Now);
        return null;
    }

    /// Removes a member from the guild. Succeeds also if he has already left.
    [Function("guilds-kickMember")]
    public object? Remove(Call call)
    {
        var (guild, target) = (GuildToManage(call), call.Key("userId"));
        // The ranks are compared only if the target is still a member. Otherwise the call goes on
        // to Remove without an error.
        if (guild.RankOf(target) is { } rank && !GuildRankPermissions.MayRemove(guild.RankOf(call.UserId), rank))
            throw FunctionException.NotPermitted("Officers and the leader can't be removed");
        membership.Remove(guild, target, call.Now);
        return null;
    }

    /// Promotes a guild member by one rank, counted from the rank that the leader saw. If the game repeats a call whose answer was lost, nobody rises twice.
    /// The answer is always empty.
    [Function("guilds-promoteMember")]
    public object? Promote(Call call)
    {
        var (guild, target, rank) = Target(call);
        // Comes before RequireLeader because the first call made the caller an officer, so his
        // repeated call would be refused there.
        if (rank == Guild.Leader && WasSeenAs(Guild.Officer, call)) return null;          // a repeated call: the target has already become the leader
        RequireLeader(guild, call);
        // The leader saw a plain member who is an officer by now, so the promotion is done.
        // Without this test the repeated call would make the target the leader.
        if (rank == Guild.Officer && WasSeenAs(Guild.Member, call)) return null;
        if (rank == Guild.Leader) throw new FunctionException(WrongRank, "The leader can't be promoted");
        // Promoting an officer hands over the leadership. The old leader steps down first, so the
        // guild doesn't have two leaders between the two changes.
        if (rank == Guild.Officer) guilds.SetRank(guild, call.UserId, Guild.Officer, call.Now);
        guilds.SetRank(guild, target, rank == Guild.Officer ? Guild.Leader : Guild.Officer, call.Now);
        return null;
    }

    [Function("guilds-demoteMember")]
    public object? Demote(Call call)
    {
        var (guild, target, rank) = Target(call);
        // Can come first here, unlike in Promote, because a demotion doesn't change the caller's
        // own rank.
        RequireLeader(guild, call);
        // Must precede the next test, which would answer a repeated call with WrongRank.
        if (rank == Guild.Member && WasSeenAs(Guild.Officer, call)) return null;
        if (rank != Guild.Officer) throw new FunctionException(WrongRank, "Only officers can be demoted");
        guilds.SetRank(guild, target, Guild.Member, call.Now);
        return null;
    }

    [Function("guilds-leave")]
    public object? Leave(Call call)
    {
        guilds.Leave(call.UserId, call.Now);
        return null;
    }

    /// <summary>
    /// Returns the guild named in the call if the caller may enter it in the given way. Throws if
    /// he is already in it, if its join type differs, if his power is too low or if it is full, in
    /// this order.
    /// </summary>
    Guild JoinableGuild(Call call, int joinType)
    {
        var guild = guilds.Get(call.Key("guildId"));
        if (guild.RankOf(call.UserId) != null) throw new FunctionException(HasGuild, "The player is already in this guild");
        if (guild.joinType != joinType) throw FunctionException.NotPermitted("The guild doesn't accept this kind of joining");
        if (guild.requiredPower > simulatedPlayers.PowerOf(call.UserId)) throw new FunctionException(TooWeak, "The player's power is too low");
        return guild.IsFull ? throw new FunctionException(Full, "The guild is full") : guild;
    }

    /// <summary>
    /// Looks at the caller's rank in the guild that the call names, so a rank in another guild
    /// doesn't help.
    /// </summary>
    Guild GuildToManage(Call call)
    {
        var guild = guilds.Get(call.Key("guildId"));
        return GuildRankPermissions.MayLead(guild.RankOf(call.UserId)) ? guild : throw FunctionException.NotPermitted("Members can't do this");
    }

    (Guild Guild, string UserId, int Rank) Target(Call call)
    {
        // Requires only that the caller is a member, not the leader, so that Promote can still
        // recognize a repeated call from a former leader.
        var (guild, target) = (guilds.Get(call.Key("guildId")), call.Key("userId"));
        if (guild.RankOf(call.UserId) == null) throw FunctionException.NotPermitted("The player isn't in this guild");
        return (guild, target, guild.RankOf(target) ?? throw new FunctionException(NotAMember, "The target isn't a member of this guild"));
    }

    /// <summary>
    /// Compares with the rank that the client sent. If it sent none, the result is false for every
    /// rank, and a repeated call isn't recognized.
    /// </summary>
    static bool WasSeenAs(int rank, Call call) => Call.Optional<int?>(call.Data, "rank") == rank;

    static void RequireLeader(Guild guild, Call call)
    {
        if (guild.RankOf(call.UserId) != Guild.Leader) throw FunctionException.NotPermitted("Only the leader can do this");
    }

    /// <summary>
    /// Returns the id unchanged if a full user record exists for it, so that no invitation goes to
    /// an unknown id.
    /// </summary>
    string RequireUser(string userId) => store.ReadText($"{UserRecords.Full}/{userId}") != null ? userId
        : throw FunctionException.InvalidParameter("targetUserId");
}
