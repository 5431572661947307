/*
 * Builds the row of a leaderboard and fills it with an item. Build lays out all the parts once,
 * with the medal over the rank and the guild banner over the avatar, and Init then decides which
 * of them are visible. Init may be called again for another item, so it sets each part both ways
 * instead of relying on its former state. Clicks are connected once in OnCreate and read the item
 * that was passed to Init last.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Guilds;
using Game.Guilds.Banners;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Profiles;
using Game.Rewards;
using Game.StaticData;
using Infrastructure.Wiring;

namespace Game.Leaderboards;

/// A row of a leaderboard: rank, avatar or guild banner, name, rewards and score.
public sealed class LiveEventLeaderboardItemView : Component
{
    /// <summary>
    /// Used by Build for the layout and by LeaderboardView for the height of the list's rows, so
    /// both agree.
    /// </summary>
    public const float Height = 92;
    /// <summary>
    /// The rewards stand between the name and the points, one each 64 units (58 and a gap of 6).
    /// PointsWidth is what they leave free at the right for the score, and NameStart is where name
    /// and guild tag begin.
    /// </summary>
    const float CellSize = 58, CellStep = CellSize + 6, PointsWidth = 160, NameStart = 166, TagWidth = 220;
    const int MaxRewards = 3;

    [Inject] readonly IGameStaticDataContainer content = null!;
    /// <summary>
    /// Null until the first Init. NotifyClicked ignores clicks until then.
    /// </summary>
    LiveEventLeaderboardItemViewModel? shown;
    Action<string, string, int, string>? onClicked;

    public required SpriteGraphic background { get; init; }
    public required SpriteGraphic rankImage { get; init; }
    public required Label rank { get; init; }
    public required Label playerName { get; init; }
    public required Label guildTag { get; init; }
    public required Label score { get; init; }
    public required SpriteGraphic scoreIcon { get; init; }
    public required string defaultScoreIcon { get; init; }
    /// <summary>
    /// The first cell is the rightmost: the three are placed at -160, -224 and -288 from the right
    /// edge.
    /// </summary>
    public required IReadOnlyList<RewardCell> rewardCells { get; init; }
    public required PlayerAvatarCell playerAvatar { get; init; }
    public required GuildBanner guildBanner { get; init; }
    public required Button actionButton { get; init; }

    /// Creates the template for the rows of a live event's leaderboard. This icon is shown beside the score.
    public static TemplateInstantiator<Component> Template(string scoreIcon) => new(root => Build(root, scoreIcon));

    /// <summary>
    /// Serves both as the list's template and for the player's own row below the list, so the two
    /// look alike.
    /// </summary>
    public static LiveEventLeaderboardItemView Build(SceneObject root, string scoreIcon)
    {
        var row = root.DockTop(Height).Child("Row").Fill(sides: 8, ends: 0).Paint(new RowBackground(RowState.Open)).Fill();
        var button = row.Clickable();
        var points = row.Child("Points").Right(150, 50, x: -14, y: 2);
        var name = row.Child("Name").Fill(sides: 0, ends: 0);
        return root.Add(new LiveEventLeaderboardItemView
        {
            background = row,
            actionButton = button,
            rankImage = row.Icon("medal-1", 60).Left(x: 6, y: 2),
            rank = row.Text("", TextStyles.Strong(30)).AutoSize(16).Left(54, 60, x: 8, y: 2),
            playerAvatar = row.PlayerAvatar(AvatarShapeKind.Disc, 70).Left(x: 74, y: 2),
            guildBanner = row.GuildBanner(width: 50).Left(x: 84, y: 2).Hidden(),
            playerName = name.Text("", TextStyles.Strong(27)).Aligned(Align.Start).AutoSize(17).Shortened(),
            guildTag = name.Text("", TextStyles.Quiet(21)).Aligned(Align.Start).Left(TagWidth, 30, NameStart, y: -16),
            rewardCells = [.. Enumerable.Range(0, MaxRewards).Select(index => row.EmptyRewardCell(CellSize).Right(x: -PointsWidth - index * CellStep, y: 2))],
            scoreIcon = points.Icon(scoreIcon, 40).Right(),
            defaultScoreIcon = scoreIcon,
            score = points.Text("", TextStyles.Strong(27)).Aligned(Align.End).AutoSize(17).Right(104, 44, x: -46),
        });
    }

    /// Shows a row of the leaderboard. A click calls onClicked with the player's id, his name, the character id of his avatar (0 for guilds) and the
    /// displayed score.
    public void Init(LiveEventLeaderboardItemViewModel item, Action<string, string, int, string> onClicked)
    {
        (shown, this.onClicked) = (item, onClicked);
        (rank.Text, score.Text) = (item.RankText, item.Score);
        playerName.Says(item.PlayerName);
        // The tag must be set before the name is placed, because the name's height in the row
        // depends on whether the tag is empty.
        guildTag.Says(GuildDisplayFormatter.FormatTag(item.GuildTag));
        // The space to keep free at the right of the name. Two rewards give 160 + 2 * 64 + 4 =
        // 292. Rewards beyond MaxRewards have no cell and take no space.
        var end = PointsWidth + Math.Min(item.Rewards.Count, MaxRewards) * CellStep + 4;
        // Fill takes one margin for both sides, so the name gets the mean of the two margins and
        // is then moved by half their difference. With 166 and 292 that is 229 on each side and a
        // move of -63, which leaves 166 at the left and 292 at the right. With a guild tag the
        // name moves up to make room for it.
        playerName.Fill(sides: (NameStart + end) / 2, ends: 28).Move((NameStart - end) / 2, y: guildTag.Object.SetActiveState(guildTag.Text != "") ? 16 : 2);
        ShowAvatar(item);
        foreach (var (index, cell) in rewardCells.Index())
        {
            if (index < item.Rewards.Count) cell.LoadReward(item.Rewards[index]);
            // Cells without a reward are hidden, as they may still show one from the row's
            // previous item.
            cell.Object.SetActive(index < item.Rewards.Count);
        }
        rankImage.Object.SetActive(item.ShouldShowRankImage);
        rank.Object.SetActive(!item.ShouldShowRankImage);
        // RankImageIndex counts from 0 and the icons from 1, so index 0 shows medal-1.
        if (item.ShouldShowRankImage) rankImage.ShowIcon($"medal-{item.RankImageIndex + 1}");
        background.Show(new RowBackground(item.ShouldHighlight ? RowState.Mine : RowState.Open));
        playerName.Style = item.IsFormerMember ? TextStyles.Quiet(27) : TextStyles.Strong(27);
        // An item without its own icon gets the one given to Build, which also replaces an icon
        // left by a previous item.
        scoreIcon.ShowIcon(item.ScoreIcon ?? defaultScoreIcon);
    }

    protected override void OnCreate()
    {
        actionButton.Clicked += NotifyClicked;
        playerAvatar.OnSelected += _ => NotifyClicked();
    }

    /// <summary>
    /// A guild banner takes precedence over an avatar. With neither, both places stay hidden.
    /// </summary>
    void ShowAvatar(LiveEventLeaderboardItemViewModel item)
    {
        guildBanner.DisplayBanner(item.GuildBanner);
        guildBanner.Object.SetActive(item.GuildBanner != null);
        playerAvatar.Object.SetActive(item is { GuildBanner: null, Avatar: not null });
        if (!playerAvatar.Object.ActiveSelf || item.Avatar is not { } avatar) return;
        playerAvatar.Init(content.CharactersBaseData.GetCharacterBaseById(avatar.CharacterId));
        playerAvatar.SetPrestige(avatar.Prestige);
    }

    void NotifyClicked()
    {
        // Passes 0 as the character id for a row with a guild banner, and also for a player
        // without an avatar.
        if (shown is { } item) onClicked?.Invoke(item.UserId, item.PlayerName, item.GuildBanner == null ? item.Avatar?.CharacterId ?? 0 : 0, score.Text);
    }
}
