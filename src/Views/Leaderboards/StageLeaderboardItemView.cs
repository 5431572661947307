/*
 * Builds and fills a row of the stage leaderboard. Init stores the item, listens to its changes
 * and draws it, and Redraw runs again whenever the item reports that the player's details have
 * changed. Clicks are connected once in OnCreate and use the item stored last, so a row can be
 * filled again. The avatar's click goes to the item itself, those on the party to the callback
 * given to Init.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Kit;
using Game.Profiles;

namespace Game.Leaderboards;

/// A completed battle on the leaderboard: rank, avatar, name, power, time and party.
public sealed class StageLeaderboardItemView : Component
{
    /// <summary>
    /// Also returned by StageLeaderboardView.GetHeight, so the list reserves just the height that
    /// Build uses.
    /// </summary>
    public const float Height = 204;
    const int Medals = 3;

    /// <summary>
    /// Null until Init, which is why the click handlers check it.
    /// </summary>
    StageLeaderboardItemViewModel? viewModel;
    Action<StageLeaderboardItemViewModel, int>? onCharacterPressed;

    public required PlayerAvatarCell playerAvatarCell { get; init; }
    public required Label playerName { get; init; }
    public required Label guildTag { get; init; }
    public required Label rankText { get; init; }
    public required SpriteGraphic rankImage { get; init; }
    public required Label powerText { get; init; }
    public required Label timeText { get; init; }
    /// <summary>
    /// Six cells of 86 with gaps of 8 between them, 556 wide.
    /// </summary>
    public required PartyPreviewRow party { get; init; }

    public static Component Build(SceneObject root)
    {
        var row = root.DockTop(Height).Child("Row").Fill(sides: 8, ends: 0).ListRow(Height).Fill();
        // The texts for time and power are 112 wide and end 14 from the right edge. They reach to
        // 126, so these icons at 128 stand just beside them.
        row.Icon("clock", 34).TopRight(x: -128, y: 14);
        row.Icon("attack", 34).TopRight(x: -128, y: 52);
        return root.Add(new StageLeaderboardItemView
        {
            rankImage = row.Icon("medal-1", 64).TopLeft(x: 10, y: 16),
            rankText = row.Text("", TextStyles.Strong(31)).AutoSize(16).TopLeft(64, 64, x: 10, y: 16),
            playerAvatarCell = row.PlayerAvatar(AvatarShapeKind.Disc, 74).TopLeft(x: 84, y: 12),
            playerName = row.Text("", TextStyles.Strong(27)).Aligned(Align.Start).AutoSize(17).TopLeft(270, 38, x: 172, y: 14),
            guildTag = row.Text("", TextStyles.Quiet(22)).Aligned(Align.Start).TopLeft(270, 30, x: 172, y: 52),
            timeText = row.Text("", TextStyles.Strong(27)).Aligned(Align.End).AutoSize(17).TopRight(112, 36, x: -14, y: 13),
            powerText = row.Text("", TextStyles.Quiet(24)).Aligned(Align.End).AutoSize(17).TopRight(112, 34, x: -14, y: 52),
            party = PartyPreviewRow.Build(row, cellWidth: 86).Bottom(y: 10),
        });
    }

    /// <summary>
    /// The fields are set first because Redraw reads the item from them and not from a parameter.
    /// </summary>
    public void Init(StageLeaderboardItemViewModel viewModel, Action<StageLeaderboardItemViewModel, int> onCharacterPressed)
    {
        (this.viewModel, this.onCharacterPressed) = (viewModel, onCharacterPressed);
        ListenUntilNext(() => viewModel.OnRefreshRequired += Redraw, () => viewModel.OnRefreshRequired -= Redraw);
        Redraw();
    }

    protected override void OnCreate()
    {
        playerAvatarCell.OnSelected += avatarId => viewModel?.OnPlayerAvatarClicked(avatarId, playerName.Text);
        // The index is the hero's position, or PartyPreviewRow.Dragon for the dragon. It is passed
        // on unchanged.
        party.Pressed += index =>
        {
            if (viewModel != null) onCharacterPressed?.Invoke(viewModel, index);
        };
    }

    /// <summary>
    /// Draws the whole row again, even if only the name or the avatar has changed. Needs the item
    /// set by Init.
    /// </summary>
    void Redraw()
    {
        var shown = viewModel!;
        playerAvatarCell.Init(shown.PlayerProfileViewModel.CharacterData);
        playerAvatarCell.SetPrestige(shown.PlayerProfileViewModel.Prestige);
        playerName.Says(shown.PlayerProfileViewModel.PlayerName);
        guildTag.Says(shown.GuildTagText);
        // A medal replaces the number for the first three: rank 2 shows medal-2, rank 4 shows its
        // number.
        rankImage.Object.SetActive(shown.Rank <= Medals);
        rankText.Object.SetActive(shown.Rank > Medals);
        rankText.Text = shown.RankText;
        if (shown.Rank is >= 1 and <= Medals) rankImage.ShowIcon($"medal-{shown.Rank}");
        (timeText.Text, powerText.Text) = (shown.TimeText, shown.PowerText);
        party.Show(shown.Party, shown.Dragon);
    }
}
