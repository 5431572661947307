using Game.Identity;

namespace Game.LiveEvents.Online;

public sealed record LiveEventsDto
{
    public IReadOnlyList<LiveEventDataDto> events { get; init; } = [];
}

/// The points that a player has earned in a tournament by one action, which `origin` names. groupId identifies the group of players with whom he competes.
/// pointsTotal is his own total, including these points.
public sealed record ActivityDataDto(string eventId, string? groupId, string origin, int pointsToAdd, int pointsTotal);

/// The player's current score in a tournament on the server.
public sealed record PostActivityResultDto(int score);

public sealed record LiveEventLeaderboardDto
{
    public IReadOnlyList<LiveEventLeaderboardRecordDto> leaderboard { get; init; } = [];
}

public sealed record LiveEventLeaderboardRecordDto
{
    public string userId { get; init; } = "";
    public int rank { get; init; }
    public string? name { get; init; }
    public string? guildTag { get; init; }
    public int score { get; init; }
    public AvatarDto? avatar { get; init; }
}

public sealed record GuildEventReportPointsResultDto(int guildTotal, int myContribution);

public sealed record GuildEventProgressDto(string? guildId, int guildTotal, int myContribution, IReadOnlyList<GuildEventProgressMemberDto>? members);

/// A guild member's contribution to a guild event. `rank` is his place among the members, guildRank his role in the guild. Members who have left the guild
/// are still included.
public sealed record GuildEventProgressMemberDto(string userId, int rank, int score, bool isFormer, int guildRank = 0);

/// The requested tiers whose rewards the player can claim.
public sealed record GuildEventCheckTiersResultDto(IReadOnlyList<int>? eligible);
