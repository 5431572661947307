namespace Game.Guilds;

/// The data of a guild that are only needed on its own page, such as the members.
public sealed class GuildExtendedData
{
    public int daysToAutoKick;
    public long nextRecruitMessageTimestamp;
    public List<Member> members = [];

    public int DaysToAutoKick => daysToAutoKick;
    public long NextRecruitMessageTimestamp => nextRecruitMessageTimestamp;

    public Member? GetLeader() => members.Find(member => member.rank == GuildRank.Leader);

    public bool IsOfficer(string? userId) => members.Exists(member => member.rank == GuildRank.Officer && member.userId == userId);

    public sealed class Member
    {
        public string? userId, name;
        /// When the member joined the guild, as Unix time in seconds.
        public int joinDate;
        public int power;
        public GuildRank rank;
        public bool isAboutToBeKicked;
    }
}

public sealed class GetGuildJoinRequestsResponseDTO
{
    public List<GuildJoinRequest>? requests;
}

public sealed class GuildJoinRequest
{
    public string? userId;
    public long expirationDate;
}

public sealed class GuildListResponseDTO
{
    public GuildItemData[]? items;
}
