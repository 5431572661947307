using Game.Guilds;
using Game.Identity;
using Game.Rewards;
using Infrastructure.Formatting;

namespace Game.Leaderboards;

/// A row of a leaderboard, for a player or a guild. Ranks are counted from 1, and the local player's row is highlighted.
public sealed class LiveEventLeaderboardItemViewModel(
    string userId, int rank, string playerName, string? guildTag, int score, bool isLocalPlayer, AvatarModel? avatar)
{
    const int Medals = 3;

    /// The player's id, or the guild's id in a leaderboard of guilds.
    public string UserId => userId;
    public int Rank => rank;
    public string PlayerName => playerName;
    public string? GuildTag => guildTag;
    public int ScoreInt => score;
    public bool ShouldHighlight => isLocalPlayer;
    public AvatarModel? Avatar => avatar;
    public List<PlayerReward> Rewards { get; } = [];

    /// The guild's banner, shown in the leaderboard instead of a player's portrait.
    public GuildBannerData? GuildBanner { get; set; }

    /// True if the player has left the guild to which the leaderboard belongs.
    public bool IsFormerMember { get; set; }

    /// The icon beside the score. Null for the leaderboard's default icon.
    public string? ScoreIcon { get; set; }

    public bool ShouldShowRankImage => rank is >= 1 and <= Medals;
    public int RankImageIndex => ShouldShowRankImage ? rank - 1 : 0;
    public string RankText => field ??= rank.ToGameString();
    public string Score => field ??= score.ToGameString();
}
