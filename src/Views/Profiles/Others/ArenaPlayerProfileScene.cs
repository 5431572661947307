/*
 * Builds the screen with another player's profile. The sheet is a column of texts, statistics and
 * action buttons; parts marked Free, such as the avatar and the frame, are placed on it without
 * taking up room in the column. The controls are handed to ArenaPlayerProfileView with their texts
 * still empty, except for the note on simulated players.
 */
using Engine;
using Engine.Building;
using Engine.Layout;
using Engine.Typography;
using Game.Guilds.Banners;
using Game.Kit;
using Game.Widgets.Timers;

namespace Game.Profiles.Others;

public static class ArenaPlayerProfileScene
{
    public const string Name = "ArenaPlayerProfileScene";
    /// <summary>
    /// The avatar keeps a ratio of 115 to 127, so a width of 232 gives a height of about 256.
    /// </summary>
    const float Width = 640, InnerWidth = 572, Shield = 232, ShieldHeight = Shield * 127 / 115;

    /// The icons of the statistics in a player's profile, indexed by ArenaPlayerProfileViewModel.StatType.
    static readonly string[] icons = ["xp-player", "clock", "army", "dragon-egg-featured", "attack", "league-gold", "trophy"];

    [SceneBuilder(Name)]
    public static ArenaPlayerProfileView Build(SceneObject root)
    {
        var backdrop = root.BlurBehind().Touchable();
        // The avatar rises about 256 - 60 = 196 above the sheet. Moving the sheet down by half of
        // that, 98, centers the two together.
        var sheet = root.Child("Profile").Add(new Column { Spacing = 12, Padding = new(Top: 62, Bottom: 36) })
            .Center(Width, 0, y: -(ShieldHeight - 60) / 2).Pops();
        var banner = sheet.GuildBanner(width: 100).Free().TopLeft(x: 78, y: -112).Hidden();
        sheet.Frame().BlockTouches().Free().Fill();
        // The lowest 60 units of the avatar overlap the sheet, within its top padding of 62, so
        // the name below stays uncovered.
        var shield = sheet.PlayerAvatar(AvatarShapeKind.Shield, Shield).IgnoresTouches().Free().Top(y: 60 - ShieldHeight);
        var name = Line(sheet, TextStyles.Title(52) with { Color = Palette.Reading, OutlineWidth = 0, Drop = 0 }, height: 66);
        var guild = Line(sheet, TextStyles.Strong(27), height: 36);
        var simulated = Line(sheet, TextStyles.Quiet(22), height: 30, "PlayerProfile.Simulated");
        var figures = sheet.Column(spacing: 7).Top(InnerWidth, 0);
        // There is one row for each icon, in the same order, so a row's index is its StatType too.
        // A new statistic needs an icon at the matching place, or the lookup of LastActive below
        // may hit the wrong row.
        ArenaPlayerProfileListItem[] rows = [.. icons.Select(_ => ArenaPlayerProfileListItem.Build(figures, InnerWidth))];
        var actions = sheet.Row(spacing: 12).Top(InnerWidth, 88);
        return root.Add(new ArenaPlayerProfileView
        {
            background = backdrop,
            closeButton = sheet.CloseButton().Free(),
            playerAvatarCell = shield,
            playerNameText = name,
            guildNameText = guild,
            simulatedText = simulated,
            guildBanner = banner,
            rows = rows,
            lastActive = rows[(int)ArenaPlayerProfileViewModel.StatType.LastActive].Value.ShowTimeAgo(),
            playerStatIcons = icons,
            reportButton = sheet.IconButton("alert", Palette.Slate, iconSize: 38).Free().TopLeft(56, 56, x: 22, y: 15),
            negativeButton = AddActionButton(actions, "Negative", Palette.Red),
            positiveButton = AddActionButton(actions, "Positive", Palette.Green).AsDefault(),
            inviteToGuildButton = AddActionButton(actions, "Invite", Palette.Green).AsDefault(),
            muteButton = AddActionButton(actions, "Mute", Palette.Red),
            actionButtonsContainer = actions.Object,
        });
    }

    /// Creates a line of text in a player's profile. Long texts use a smaller font.
    static Label Line(ISceneElement sheet, TextStyle style, float height, string text = "")
        => sheet.Child("Line").Top(InnerWidth, height).Text(text, style).AutoSize(15).Fill();

    /// <summary>
    /// The width starts at 0 and grows, so the buttons share the row's width between them. The name
    /// only identifies the object; the text is still empty.
    /// </summary>
    static ActionButton AddActionButton(Row row, string name, Game.Art.RgbColor rgbColor)
    {
        var button = row.ActionButton("", rgbColor, textSize: 30).Center(0, 88).Grows();
        button.Object.Name = name;
        return button;
    }
}
