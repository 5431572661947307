using Game.Identity;

namespace Game.LiveEvents.Online;

public sealed record LiveEventsDto
{
    public IReadOnlyList<LiveEventDataDto> events { get; init; } = [];
}

/// Points for a tournament. The total is the player's own, with these.
public sealed record ActivityDataDto(string eventId, string? groupId, string origin, int pointsToAdd, int pointsTotal);

/// The score that the server holds now.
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

/// A member's place among those who have given. Who has left the guild stays.
public sealed record GuildEventProgressMemberDto(string userId, int rank, int score, bool isFormer, int guildRank = 0);

/// Those of the asked goals whose rewards the player may take.
public sealed record GuildEventCheckTiersResultDto(IReadOnlyList<int>? eligible);
