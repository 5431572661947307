using System.Text.Json.Serialization;
using Backend.Chats;
using Backend.Store;
using Backend.Users;
using Infrastructure.Cloud;
using static Backend.Guilds.GuildFunctionErrorCodes;

namespace Backend.Guilds;

/// Stores guilds and their members. Players join and leave here, so that guild and user records always agree.
sealed class GuildRepository(BackendStore store, ChatRepository chats, SimulatedPlayerRepository simulatedPlayers)
{
    public const string News = "guild-news";
    const string Node = "guilds", Requests = "guild-requests", Invitations = "guild-invitations";
    const long PastKept = 14 * 24 * 60 * 60 * 1000L, LongestBattle = 60 * 60 * 1000L;

    public Guild? Find(string? id) => id != null ? store.Read<Guild>($"{Node}/{id}") : null;

    public Guild Get(string id) => Find(id) ?? throw new FunctionException(NoGuild, "There is no such guild");

    public List<Guild> All() => store.Children(Node).ConvertAll(child => child.Parse<Guild>());

    /// Stores the whole guild: a change made elsewhere since it was read is lost.
    public void Save(Guild guild) => store.Write($"{Node}/{guild.guildId}", guild);

    public string? GuildIdOf(string userId) => store.FindUser(userId)?.guild?.guildId;

    public Guild? GuildOf(string userId) => Find(GuildIdOf(userId));

    /// The guild for which a battle counts that ended at this time within the last two weeks. A player who has been removed since then has still fought for
    /// his former guild.
    public string? GuildIdAtBattle(string userId, long end)
    {
        var ownGuild = GuildOf(userId);
        if (ownGuild != null && end >= ownGuild.members[userId].since) return ownGuild.guildId;
        var overtime = ownGuild == null ? LongestBattle : 0;
        return (All().Where(guild => guild.past.TryGetValue(userId, out var membership) && membership.since <= end && end < membership.until + overtime)
            .MaxBy(guild => guild.past[userId].until) ?? ownGuild)?.guildId;
    }

    /// Makes the user a member of the guild, after removing him from his former one.
    public void Enter(Guild guild, string userId, long now, int rank = Guild.Member)
    {
        if (guild.IsFull) throw new FunctionException(Full, "The guild is full");
        Leave(userId, now);
        guild.members[userId] = new() { rank = rank, since = now };
        guild.past.Remove(userId);
        Save(guild);
        SetGuild(userId, guild);
        simulatedPlayers.RecordActivity(userId, now);
        // removes his requests to all other guilds
        foreach (var other in GuildsWithRequests().Where(other => RequestOf(other, userId, now) != null)) DropRequest(Get(other), userId);
        store.Delete($"{Invitations}/{guild.guildId}/{userId}");
        PublishNews(guild, GuildNewsTopic.Members, GuildNewsTopic.Door);
        chats.PostNotice(guild.guildId, ChatNoticeKind.Joined, userId, now);
    }

    public void Leave(string userId, long now)
    {
        if (GuildOf(userId) is { } guild) Remove(guild, userId, now);
    }

    public void Remove(Guild guild, string userId, long now)
    {
        if (!guild.members.Remove(userId, out var membership)) return;
        SetGuild(userId, null);
        if (guild.members.Count == 0)
        {
            Disband(guild);
            return;
        }
        foreach (var old in guild.past.Where(entry => now - entry.Value.until > PastKept).Select(entry => entry.Key).ToList()) guild.past.Remove(old);
        guild.past[userId] = new() { since = membership.since, until = now };
        PublishNews(guild, GuildNewsTopic.Members);
        chats.PostNotice(guild.guildId, ChatNoticeKind.Left, userId, now);
        if (membership.rank == Guild.Leader) SetRank(guild, guild.FindNextLeader()!, Guild.Leader, now);
        else Save(guild);
    }

    public void SetRank(Guild guild, string userId, int rank, long now)
    {
        guild.members[userId].rank = rank;
        Save(guild);
        SetGuild(userId, guild);
        PublishNews(guild, GuildNewsTopic.Members);
        if (rank != Guild.Member) chats.PostNotice(guild.guildId, rank == Guild.Leader ? ChatNoticeKind.NewLeader : ChatNoticeKind.NewOfficer, userId, now);
    }

    /// Counts changes of a guild, so that clients with an open guild page load them. Skipped for guilds without real players.
    public void PublishNews(Guild guild, params ReadOnlySpan<GuildNewsTopic> topics)
    {
        if (guild.members.Keys.All(SimulatedPlayerRepository.IsSimulated)) return;
        var news = store.Read<Dictionary<string, int>>($"{News}/{guild.guildId}") ?? [];
        foreach (var topic in topics) news[$"{topic}"] = 1 + news.GetValueOrDefault($"{topic}");
        store.Write($"{News}/{guild.guildId}", news);
    }

    /// Writes into the world's chat that the guild has room for new members, and returns the message's key. The next such message can come after an hour.
    public string Recruit(Guild guild, string userId, long now)
    {
        guild.nextRecruitMessageTimestamp = now + Guild.PauseBetweenCalls;
        Save(guild);
        return chats.Recruit(guild.guildId, guild.displayName, guild.joinType, userId, now);
    }

    /// Writes the guild's name and tag into the records of all members.
    public void UpdateMemberRecords(Guild guild)
    {
        foreach (var member in guild.members.Keys) SetGuild(member, guild);
    }

    /// The guild as its page and lists show it.
    public object BaseData(Guild guild) => new
    {
        guild.guildId,
        guild.displayName,
        guild.description,
        guild.tag,
        guild.regionId,
        guild.joinType,
        guild.requiredPower,
        guild.totalDaysToAutoKick,
        guild.difficulty,
        guild.banner,
        guild.isSimulated,
        memberCount = guild.members.Count,
        totalPower = (int)Math.Min(int.MaxValue, PowerOf(guild)),
        lastLeaderActivityTimestamp = simulatedPlayers.LastSeen(guild.LeaderId),
    };

    /// True if the leader hasn't played for a week. Such a guild is listed after all lively open ones, and invites nobody.
    public bool HasInactiveLeader(Guild guild, long now) => now - simulatedPlayers.LastSeen(guild.LeaderId) >= Guild.LeaderInactivityLimit;

    public long PowerOf(Guild guild) => guild.members.Keys.Sum(member => (long)simulatedPlayers.PowerOf(member));

    // Stores a user's request to join the guild. It expires by itself, like an invitation.
    public void AddRequest(Guild guild, string userId, JoinRequest request)
    {
        store.Write($"{Requests}/{guild.guildId}/{userId}", request);
        PublishNews(guild, GuildNewsTopic.Door);
    }
    public JoinRequest? RequestOf(string guildId, string userId, long now) => FindUnexpired($"{Requests}/{guildId}/{userId}", now);
    public void DropRequest(Guild guild, string userId)
    {
        store.Delete($"{Requests}/{guild.guildId}/{userId}");
        PublishNews(guild, GuildNewsTopic.Door);
    }
    public List<(string UserId, JoinRequest Request)> RequestsTo(string guildId, long now) =>
        [.. store.Children($"{Requests}/{guildId}").Select(child => (child.Key, Request: child.Parse<JoinRequest>()))
            .Where(entry => entry.Request.expirationDate > now)];
    public void DropExpiredRequests(string guildId, long now)
    {
        foreach (var child in store.Children($"{Requests}/{guildId}").Where(child => child.Parse<JoinRequest>().expirationDate <= now))
            store.Delete($"{Requests}/{guildId}/{child.Key}");
    }
    public HashSet<string> GuildsWithRequests() => [.. store.ParentsIn(Requests)];
    public void Invite(string guildId, string userId, long until)
        => store.Write($"{Invitations}/{guildId}/{userId}", new JoinRequest { expirationDate = until });
    public List<string> InvitedTo(string guildId, long now) =>
        [.. store.Children($"{Invitations}/{guildId}").Where(child => child.Parse<JoinRequest>().expirationDate > now).Select(child => child.Key)];
    public bool IsInvited(string guildId, string userId, long now) => FindUnexpired($"{Invitations}/{guildId}/{userId}", now) != null;

    JoinRequest? FindUnexpired(string path, long now) => store.Read<JoinRequest>(path) is { } entry && entry.expirationDate > now ? entry : null;

    void Disband(Guild guild)
    {
        store.Delete($"{Node}/{guild.guildId}");
        store.Delete($"{News}/{guild.guildId}");
        foreach (var list in (string[])[$"{Requests}/{guild.guildId}", $"{Invitations}/{guild.guildId}", $"chats/guilds/{guild.guildId}"])
            foreach (var child in store.Children(list)) store.Delete($"{list}/{child.Key}");
    }

    void SetGuild(string userId, Guild? guild) => store.ChangeUser(userId, record =>
    {
        record.guild = guild == null ? null : new() { guildId = guild.guildId, rank = guild.members[userId].rank };
        record.guildTag = guild?.tag;
    });
}

/// A player's request to join a guild, or a guild's invitation to a player.
sealed class JoinRequest : StoredRecord
{
    [JsonRequired] public long expirationDate;
    /// The guild that the player would leave. A request from a player who has changed his guild since can't be accepted.
    public string? from;
    /// When a guild of simulated players answers.
    public long? answerAt;
}
