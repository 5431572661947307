using Game.Guilds;
using Game.Identity;
using Game.Rewards;
using Infrastructure.Formatting;

namespace Game.Leaderboards;

/// A row of any board: a player, or a guild with its banner. Places count from 1; who the row is about stands out.
public sealed class LiveEventLeaderboardItemViewModel(
    string userId, int rank, string playerName, string? guildTag, int score, bool isLocalPlayer, AvatarModel? avatar)
{
    const int Medals = 3;

    /// Of a guild's board it is the guild's id.
    public string UserId => userId;
    public int Rank => rank;
    public string PlayerName => playerName;
    public string? GuildTag => guildTag;
    public int ScoreInt => score;
    public bool ShouldHighlight => isLocalPlayer;
    public AvatarModel? Avatar => avatar;
    public List<PlayerReward> Rewards { get; } = [];

    /// Shown in place of a face.
    public GuildBannerData? GuildBanner { get; set; }

    /// Has left the guild whose board this is.
    public bool IsFormerMember { get; set; }

    /// In place of the board's own icon.
    public string? ScoreIcon { get; set; }

    public bool ShouldShowRankImage => rank is >= 1 and <= Medals;
    public int RankImageIndex => ShouldShowRankImage ? rank - 1 : 0;
    public string RankText => field ??= rank.ToGameString();
    public string Score => field ??= score.ToGameString();
}
